using System.Numerics;

namespace Engine;

/// <summary>
/// Plays the application in tests and tools, with a clock driven by hand: waits, taps, drags and types like a player. Things
/// are called by their object's name or tag. It fails with a plain message where a player could not have done it.
/// <code>
/// var player = new ScriptedPlayer();
/// player.Load("StageSelectScene");
/// player.Tap("Play");
/// player.WaitFor(() => Scenes.Current.Name == "GameplayScene");
/// </code>
/// </summary>
public sealed class ScriptedPlayer
{
    public const float FrameTime = 1 / 60f;

    public ScriptedPlayer(int width = 1920, int height = 1080) => Screen.Resize(width, height);

    /// <summary>Called after each frame, for instance to draw it.</summary>
    public event Action? AfterFrame;

    public void Frame()
    {
        GameLoop.FrameUndrawn(FrameTime);
        AfterFrame?.Invoke();
    }

    /// <summary>Lets so much time pass.</summary>
    public void Run(float seconds)
    {
        for (var left = seconds; left > 1e-4f; left -= FrameTime)
            Frame();
    }

    /// <summary>Lets time pass until something holds.</summary>
    public void WaitFor(Func<bool> condition, float atMost = 10, string what = "the condition")
    {
        for (var left = atMost; !condition(); left -= FrameTime)
        {
            if (left <= 0)
                throw new TimeoutException($"Waited {atMost} s in vain for {what}");
            Frame();
        }
    }

    /// <summary>Loads a scene and lets its first frame pass.</summary>
    public void Load(string scene)
    {
        var load = Scenes.Load(scene);
        WaitFor(() => load.IsDone, what: $"scene '{scene}'");
        Frame();
    }

    /// <summary>The first active object of this name, else of this tag.</summary>
    public static SceneObject Find(string nameOrTag) =>
        Search(nameOrTag) ?? throw new InvalidOperationException($"There is no active '{nameOrTag}'");

    public static bool Sees(string nameOrTag) => Search(nameOrTag) != null;

    /// <summary>The first text on or below an object.</summary>
    public static string TextOf(string nameOrTag) =>
        Find(nameOrTag).GetInChildren<Label>()?.Text ?? throw new InvalidOperationException($"'{nameOrTag}' has no text");

    public void Tap(string nameOrTag) => Tap(Find(nameOrTag));

    public void Tap(SceneObject target)
    {
        var point = PointOn(target);
        if (target.UiRect != null)
            ComplainIfCovered(target, point);
        TapAt(point);
    }

    /// <summary>A point of the screen, in pixels from the bottom left.</summary>
    public void TapAt(Vector2 point)
    {
        Press(point);
        Frame();
        Release(point);
    }

    public void Press(Vector2 point)
    {
        Input.FeedPointerDown(point);
        Frame();
    }

    public void MoveTo(Vector2 point)
    {
        Input.FeedPointerMove(point);
        Frame();
    }

    public void Release(Vector2 point)
    {
        Input.FeedPointerUp(point);
        Frame();
    }

    /// <summary>Pulls a thing over a distance in pixels, evenly over some time.</summary>
    public void Drag(string nameOrTag, Vector2 distance, float seconds = 0.3f)
    {
        var from = PointOn(Find(nameOrTag));
        Drag(from, from + distance, seconds);
    }

    /// <summary>Pulls a thing onto another one.</summary>
    public void DragOnto(string nameOrTag, string targetNameOrTag, float seconds = 0.3f) =>
        Drag(PointOn(Find(nameOrTag)), PointOn(Find(targetNameOrTag)), seconds);

    public void Drag(Vector2 from, Vector2 to, float seconds = 0.3f)
    {
        Press(from);
        var steps = Math.Max(1, (int)MathF.Round(seconds / FrameTime));
        for (var step = 1; step <= steps; step++)
            MoveTo(Vector2.Lerp(from, to, step / (float)steps));
        Release(to);
    }

    /// <summary>Types into whatever has the keyboard.</summary>
    public void Type(string text)
    {
        Input.FeedText(text);
        Frame();
    }

    public void PressKey(Key key)
    {
        Input.FeedKey(key);
        Frame();
    }

    /// <summary>Where a thing shows on the screen.</summary>
    public static Vector2 PointOn(SceneObject target)
    {
        var world = target.ToWorld(target.UiRect?.Rect.Center ?? Vector2.Zero);
        var canvas = target.GetInParents<Canvas>();
        return canvas?.WorldToScreen(world) ?? Camera.Main?.WorldToScreen(world) ?? world;
    }

    /// <summary>Whether a press in its middle would reach it: it lies on the screen and under nothing else.</summary>
    public static bool CanReach(SceneObject target)
    {
        var point = PointOn(target);
        return new Rect(Vector2.Zero, Screen.Size).Contains(point) && Hits(Pointers.Find(point), target);
    }

    private static SceneObject? Search(string nameOrTag) => Scenes.FindObject(nameOrTag) ?? Scenes.FindByTag(nameOrTag);

    private static void ComplainIfCovered(SceneObject target, Vector2 point)
    {
        var hit = Pointers.Find(point);
        if (Hits(hit, target))
            return;
        throw new InvalidOperationException(hit == null
            ? $"'{target.FullName}' doesn't react at {point}: it is off, outside of the screen or cut off by a mask"
            : $"'{target.FullName}' lies under '{hit.FullName}'");
    }

    private static bool Hits(SceneObject? hit, SceneObject target)
    {
        for (var at = hit; at != null; at = at.Parent)
            if (at == target)
                return true;
        return false;
    }
}
