using System.Numerics;

namespace Engine;

public abstract partial class Tween
{
    /// <summary>Moves to a local position; an element of the user interface to an anchored one.</summary>
    public static Tween Position(SceneObject target, Vector2 to, float duration, Func<float, float>? ease = null) =>
        target.UiRect is { } rect
            ? Make(target, () => rect.AnchoredPosition, to, duration, Vector2.Lerp, position => rect.AnchoredPosition = position, ease)
            : Make(target, () => target.LocalPosition, to, duration, Vector2.Lerp, position => target.LocalPosition = position, ease);

    public static Tween Scale(SceneObject target, float to, float duration, Func<float, float>? ease = null) =>
        Scale(target, new Vector2(to), duration, ease);

    public static Tween Scale(SceneObject target, Vector2 to, float duration, Func<float, float>? ease = null) =>
        Make(target, () => target.LocalScale, to, duration, Vector2.Lerp, scale => target.LocalScale = scale, ease);

    /// <summary>Brings any number from one value to another; it dies with the object, if one is given.</summary>
    public static Tween Value(float from, float to, float duration, Action<float> set, Func<float, float>? ease = null, SceneObject? target = null) =>
        Make(target, () => from, to, duration, float.Lerp, set, ease);

    /// <summary>Calls something later; killed before, it never does.</summary>
    public static Tween After(float seconds, Action action, bool realTime = false, SceneObject? target = null) =>
        new TweenSequence(target) { UsesRealTime = realTime }.Call(seconds, action);

    /// <summary>
    /// Lets an object jump up in size and swing back, to draw the eye to it. However often it is called, the object keeps its
    /// size in the end.
    /// </summary>
    public static Tween Pop(SceneObject target, float strength = 0.25f, float duration = 0.4f)
    {
        TweenRunner.Find(tween => tween is PopTween && tween.Target == target && tween.IsAlive)?.Finish();
        return new PopTween(target, strength, duration);
    }

    private static ValueTween<T> Make<T>(
        SceneObject? target, Func<T> start, T to, float duration, Func<T, T, float, T> between, Action<T> set, Func<float, float>? ease) =>
        new(target, duration, ease, start, to, between, set);

    private sealed class PopTween(SceneObject target, float strength, float duration) : Tween(target, duration)
    {
        private readonly Vector2 m_size = target.LocalScale;

        internal override void ShowAt(float time)
        {
            // One and a half swings that die away.
            var share = time / Duration;
            var swing = MathF.Sin(share * MathF.PI * 3) * (1 - share) * (1 - share);
            Target!.LocalScale = m_size * (1 + strength * swing);
        }
    }
}
