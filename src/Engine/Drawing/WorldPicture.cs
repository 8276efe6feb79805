using SkiaSharp;

namespace Engine;

/// <summary>Keeps all cameras and renderers and draws the world through each camera.</summary>
internal static class WorldPicture
{
    private static readonly List<Camera> s_cameras = [];
    private static readonly List<Renderer> s_renderers = [];

    public static Camera? MainCamera => s_cameras.Find(camera => camera.Object.Tag == "MainCamera") ?? s_cameras.FirstOrDefault();

    public static void Add(Camera camera) => s_cameras.Add(camera);

    public static void Remove(Camera camera) => s_cameras.Remove(camera);

    public static void Add(Renderer renderer) => s_renderers.Add(renderer);

    public static void Remove(Renderer renderer) => s_renderers.Remove(renderer);

    public static void Draw(Painter painter)
    {
        foreach (var camera in s_cameras.OrderBy(camera => camera.Depth))
            Draw(painter, camera);
    }

    private static void Draw(Painter painter, Camera camera)
    {
        painter.Save();
        painter.Clip(camera.PixelArea);
        if (camera.Background is { } background)
            painter.Fill(camera.PixelArea, background);
        painter.Transform(camera.WorldToScreenMatrix);
        painter.SetRestScale(Painter.ToStep(camera.PixelsPerUnit), sharp: false);
        var view = camera.View;
        foreach (var renderer in s_renderers.OrderBy(r => r.LayerRank).ThenBy(r => r.Order).ThenByDescending(r => r.Object.Z))
        {
            if ((camera.LayerMask >> renderer.Object.Layer & 1) == 0 || !renderer.Bounds.Overlaps(view))
                continue;
            painter.Save();
            if (!renderer.DrawsInWorld)
                painter.Transform(renderer.Object.LocalToWorld);
            renderer.Draw(painter);
            painter.Restore();
        }
        painter.Restore();
    }
}
