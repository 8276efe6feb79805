/*
 * Searches the stand-alone canvases from front to back and returns the first object that catches
 * the point, or null. Find sorts the canvases anew on each call, turns the screen point into each
 * one's world space and lets FindIn descend from there. Children are asked before their parent,
 * the last child first, so what is nested deeper wins.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds what lies under a point of the screen, in front of all else.</summary>
internal static class HitTest
{
    private static readonly List<Canvas> s_canvases = [];

    public static SceneObject? Find(Vector2 screenPoint)
    {
        CollectFromFrontToBack();
        foreach (var canvas in s_canvases)
        {
            if (BlocksInput(canvas.Object) && FindIn(canvas.Object, canvas.ScreenToWorld(screenPoint)) is { } found)
                return found;
        }
        return null;
    }

    private static void CollectFromFrontToBack()
    {
        s_canvases.Clear();
        var all = Canvases.All;
        for (var i = all.Count - 1; i >= 0; i--)
        {
            if (!all[i].StandsAlone)
                continue;
            // Goes behind all that are in front or equal: orders 0, 5, 5 end up as the last 5, the
            // first 5, then 0.
            var at = 0;
            while (at < s_canvases.Count && IsInFrontOf(s_canvases[at], all[i]))
                at++;
            s_canvases.Insert(at, all[i]);
        }
    }

    /// <summary>Of equal ones the younger lies in front, and those come first into the list.</summary>
    private static bool IsInFrontOf(Canvas a, Canvas b)
    {
        var aIsOverlay = a.Root.Mode == CanvasMode.Overlay;
        var bIsOverlay = b.Root.Mode == CanvasMode.Overlay;
        // An overlay beats other modes whatever the orders; Order decides only between two of a
        // kind, with null as 0.
        return aIsOverlay == bIsOverlay ? (a.Order ?? 0) >= (b.Order ?? 0) : aIsOverlay;
    }

    private static SceneObject? FindIn(SceneObject thing, Vector2 point)
    {
        if (thing.Get<CanvasGroup>() is { IsActiveAndEnabled: true, BlocksInput: false } || thing.Get<ScaleTween>() is { IsWaiting: true })
            return null;
        // What is shrunk to nothing has no points.
        if (thing.LocalScale.X == 0 || thing.LocalScale.Y == 0)
            return null;
        // The point stays in world space on the way down, and each object converts it for itself.
        var local = thing.ToLocal(point);
        // A mask cuts off only the children; its own object can still be hit outside the area.
        if (thing.Get<Mask>() is not { IsActiveAndEnabled: true } mask || mask.Area.Contains(local))
        {
            var children = thing.Children;
            for (var i = children.Count - 1; i >= 0; i--)
            {
                if (Canvas.Shows(children[i]) && FindIn(children[i], point) is { } found)
                    return found;
            }
        }
        return thing.UiRect != null && Catches(thing) && thing.UiRect.Rect.Contains(local) ? thing : null;
    }

    private static bool Catches(SceneObject thing)
    {
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsActiveAndEnabled && components[i] is IPointerHandler or Graphic { CatchesPointer: true })
                return true;
        return false;
    }

    /// <summary>
    /// FindIn looks from the canvas downward, so groups above a nested canvas are checked here.
    /// </summary>
    private static bool BlocksInput(SceneObject canvas)
    {
        for (var at = canvas.Parent; at != null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { IsActiveAndEnabled: true, BlocksInput: false })
                return false;
        return true;
    }
}
