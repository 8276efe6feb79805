/*
 * Lays a row of plants along the view's lower edge and moves the whole row against the camera in
 * each late frame. Add spaces them evenly, with sines of the index for variety, so the same field
 * gets the same row each time.
 */
namespace Mirelo.Content;

/// <summary>Plants close to the eye, along the picture's lower edge. They pass by faster than the field, and sink as one looks higher.</summary>
internal sealed class Foreground : Component
{
    private const float Speed = 0.35f;
    private const float Sinking = 0.2f;
    private const float Step = 8.5f;
    private const float Size = 1.3f;

    private float m_bottom;

    /// <param name="left">The field's edges.</param>
    public static void Add(SceneObject root, Landscape land, float left, float right, float bottom)
    {
        var sprite = land.Picture("Foreground");
        var plants = new SceneObject("Foreground", root);
        plants.Add<Foreground>(foreground => foreground.m_bottom = bottom);
        // The row moves against the camera, so it must be longer than the field: for a width of
        // 44, 44 * 1.35 / 8.5 rounds up to 7, and the loop makes 8 plants.
        var count = (int)MathF.Ceiling((right - left) * (1 + Speed) / Step);
        for (var i = 0; i <= count; i++)
        {
            var size = Size * (0.85f + 0.15f * MathF.Sin(i * 2.4f));
            var plant = new SceneObject("Plant", plants)
            {
                LocalPosition = new Vector2((left + right) / 2 + (i - count / 2f) * Step + MathF.Sin(i * 1.7f), sprite.WorldSize.Y * size * 0.1f),
                LocalScale = new Vector2(i % 2 == 0 ? size : -size, size),
            };
            plant.AddPicture(sprite, "Effects", 20);
        }
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera)
            return;
        var lowerEdge = camera.View.Min.Y;
        // With the view's lower edge 5 above the field's bottom, the row sinks by 1. At the bottom
        // or below it, it doesn't sink.
        Object.Position = new Vector2(-Speed * camera.Position.X, lowerEdge - Sinking * MathF.Max(0, lowerEdge - m_bottom));
    }
}
