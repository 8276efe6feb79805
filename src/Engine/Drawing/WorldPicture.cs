/*
 * Holds the registered cameras and renderers in static lists and draws them for each frame. Draw
 * sorts both lists, then for each camera without a live image of its own it clips, fills the
 * background and enters world space. DrawView first prepares the still pictures the camera sees
 * and then draws all it sees, in list order. Each renderer is drawn in its own saved painter
 * state, and an exception from it is recorded without stopping the others.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps all cameras and renderers, and draws the world through each camera from back to front.</summary>
internal static class WorldPicture
{
    private static readonly List<Camera> s_cameras = [];
    private static readonly List<DrawnThing> s_things = [];

    private static long s_nextAge;

    public static Camera? MainCamera
    {
        get
        {
            foreach (var camera in s_cameras)
                if (camera.Object.Tag == "MainCamera")
                    return camera;
            // Without a tagged camera, the first one that doesn't draw into a live image serves;
            // null if there is none.
            return s_cameras.Find(camera => !camera.Image.IsAlive());
        }
    }

    public static void Add(Camera camera) => s_cameras.Add(camera);

    public static void Remove(Camera camera) => s_cameras.Remove(camera);

    public static void Add(Renderer renderer) => s_things.Add(new DrawnThing(renderer, NextAge()));

    /// <summary>Younger things lie in front of equal older ones.</summary>
    public static long NextAge() => s_nextAge++;

    public static void Remove(Renderer renderer)
    {
        // What goes is mostly young.
        for (var i = s_things.Count - 1; i >= 0; i--)
        {
            if (s_things[i].Renderer != renderer)
                continue;
            s_things.RemoveAt(i);
            return;
        }
    }

    public static void Draw(Painter painter)
    {
        // Once for all cameras, as the order of the things doesn't depend on the view.
        Sort();
        s_cameras.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var camera in s_cameras)
            if (!camera.Image.IsAlive())
                Draw(painter, camera);
    }

    private static void Draw(Painter painter, Camera camera)
    {
        painter.Save();
        painter.Clip(camera.PixelArea);
        if (camera.Background is { } background)
            painter.Fill(camera.PixelArea, background);
        // Only after the clip and the background, since PixelArea is in pixels and not in world
        // units.
        painter.Transform(camera.WorldToScreenMatrix);
        DrawView(painter, camera);
        painter.Restore();
    }

    /// <summary>The painter stands in the world, clipped to what the camera may fill.</summary>
    public static void DrawView(Painter painter, Camera camera)
    {
        // Doesn't sort, but relies on the order that the last Draw left.
        painter.SetRestScale(Painter.ToStep(camera.PixelsPerUnit), sharp: false);
        PrepareStill(painter, camera);
        // The span looks straight into the list, so no renderer may be added or removed while this
        // loop runs.
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(s_things))
            if (camera.Sees(thing.Renderer))
                Draw(painter, thing);
    }

    private static void PrepareStill(Painter painter, Camera camera)
    {
        // Must finish before the first thing is drawn. Ranks start at 1 and rise from back to
        // front, counting only the still pictures that this camera sees.
        HiddenSquares.Begin();
        var rank = 0;
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(s_things))
            if (thing.Renderer is StillPicture still && camera.Sees(still))
                still.Prepare(painter.Matrix, painter.VisiblePixels, ++rank);
        HiddenSquares.End(Screen.Size);
    }

    /// <summary>The painter stands in the world.</summary>
    public static void Draw(Painter painter, in DrawnThing thing)
    {
        var renderer = thing.Renderer;
        // Going back to this depth also undoes saves that a renderer left open when it threw.
        var depth = painter.Save();
        if (!renderer.DrawsInWorld)
            painter.Transform(renderer.Object.LocalToWorld);
        try
        {
            renderer.Draw(painter);
        }
        catch (Exception error)
        {
            FailedDrawings.Add(renderer, error);
        }
        painter.RestoreTo(depth);
    }

    /// <summary>The list keeps its order from frame to frame, so mostly there is nothing to do.</summary>
    private static void Sort()
    {
        var things = CollectionsMarshal.AsSpan(s_things);
        var isSorted = true;
        for (var i = 0; i < things.Length; i++)
        {
            // Refreshes in place and compares with the predecessor, which is already fresh. The
            // loop goes on after finding a wrong order, because sorting needs every entry
            // refreshed.
            things[i].Refresh();
            isSorted &= i == 0 || things[i - 1].CompareTo(things[i]) <= 0;
        }
        if (!isSorted)
            things.Sort();
    }
}
