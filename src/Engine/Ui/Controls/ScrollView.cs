using System.Numerics;

namespace Engine;

/// <summary>
/// Lets the player move a content that is larger than the view, by dragging (also from a button on it, which then isn't
/// clicked), flinging and the wheel. Put a <see cref="Mask"/> on the viewport.
/// </summary>
public sealed class ScrollView : UiElement, IDragChooser, IWheel
{
    private const float Slowdown = 0.135f; // what is left of the speed after one second
    private const float SpringTime = 0.1f;
    private const float WheelStep = 140;
    private const float WheelRate = 14;

    /// <summary>Units in a second. Nobody aims at what rushes by faster, so a press there only stops it.</summary>
    private const float FastestToAim = 200;

    private Vector2 m_velocity;
    private Vector2 m_lastPosition;
    private Vector2 m_contentAtPress;
    private Vector2 m_pointerAtPress;
    private Vector2 m_wheelLeft;
    private Vector2 m_lastNormalized = new(float.NaN);

    /// <summary>The pointer that drags it.</summary>
    private int? m_finger;

    public UiRect? Content { get; set; }

    /// <summary>The visible area; its own rectangle unless set.</summary>
    public UiRect? Viewport { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    public ScrollLimit Limit { get; set; }

    public ScrollBar? HorizontalBar => Bars.Find(bar => bar.IsHorizontal);

    public ScrollBar? VerticalBar => Bars.Find(bar => !bar.IsHorizontal);

    internal List<ScrollBar> Bars { get; } = [];

    /// <summary>Whether it goes on after a fling.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Units of the view for each second.</summary>
    public Vector2 Velocity
    {
        get => m_velocity;
        set => m_velocity = value;
    }

    /// <summary>The content has moved; brings the normalised position.</summary>
    public event Action<Vector2>? Changed;
    public event Action<PointerEvent>? DragBegan;
    public event Action<PointerEvent>? DragEnded;

    /// <summary>How far it is scrolled: 0 0 shows the lower left end of the content, 1 1 the upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            if (Content == null)
                return new Vector2(0, 1);
            var (view, content) = (View.Rect, ContentArea());
            return new Vector2(
                Normalize(view.Min.X - content.Min.X, content.Width - view.Width, 0),
                Normalize(view.Min.Y - content.Min.Y, content.Height - view.Height, 1));
        }
        set
        {
            if (Content == null)
                return;
            var (view, content) = (View.Rect, ContentArea());
            var hidden = Vector2.Max(Vector2.Zero, content.Size - view.Size);
            m_velocity = m_wheelLeft = Vector2.Zero;
            Move(view.Min - content.Min - hidden * value);
            Report();
        }
    }

    private UiRect View => Viewport ?? UiRect;

    public void StopMovement() => m_velocity = m_wheelLeft = Vector2.Zero;

    /// <summary>Scrolls at once so that an element on the content stands in the middle, as far as the ends allow.</summary>
    public void ShowInMiddle(SceneObject element)
    {
        if (Content == null)
            return;
        Layout.Rebuild(Object);
        StopMovement();
        Move(View.Rect.Center - View.Object.ToLocal(element.ToWorld(element.UiRect?.Rect.Center ?? Vector2.Zero)));
        Move(Overshoot());
        Report();
    }

    public bool WantsDrag(Vector2 movement) =>
        MathF.Abs(movement.X) > MathF.Abs(movement.Y) ? Horizontal : Vertical;

    public void OnDragPossible(PointerEvent pointer)
    {
        if (m_velocity.Length() > FastestToAim)
            Pointers.LetGo(pointer);
        StopMovement();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        // Between two fingers the content would jump to and fro.
        if (Content == null || m_finger != null)
            return;
        m_finger = pointer.Pointer;
        m_pointerAtPress = Canvas.ScreenToElement(pointer.DragStart, View.Object);
        m_contentAtPress = Content.LocalPosition;
        DragBegan?.Invoke(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (m_finger != pointer.Pointer || Content == null)
            return;
        var wanted = m_contentAtPress + pointer.PositionIn(View.Object) - m_pointerAtPress;
        Move(wanted - Content.LocalPosition);
        var over = Overshoot();
        if (Limit == ScrollLimit.Hard)
            Move(over);
        else if (Limit == ScrollLimit.Elastic)
            Move(new Vector2(over.X - Stretched(over.X, View.Size.X), over.Y - Stretched(over.Y, View.Size.Y)));
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (m_finger != pointer.Pointer)
            return;
        m_finger = null;
        DragEnded?.Invoke(pointer);
    }

    public void OnWheel(PointerEvent pointer)
    {
        m_velocity = Vector2.Zero;
        m_wheelLeft += Vertical ? new Vector2(0, -pointer.Wheel * WheelStep) : new Vector2(pointer.WheelSideways * WheelStep, 0);
    }

    protected override void OnDisabled()
    {
        m_finger = null;
        StopMovement();
    }

    protected override void OnLateFrame()
    {
        if (!Content.IsAlive())
            return;
        var seconds = Time.UnscaledDelta;
        if (seconds <= 0)
            return;
        if (m_finger != null)
        {
            var speed = (Content.LocalPosition - m_lastPosition) / seconds;
            m_velocity = Inertia ? Vector2.Lerp(m_velocity, speed, MathF.Min(1, seconds * 10)) : Vector2.Zero;
        }
        else
        {
            FollowWheel(seconds);
            Glide(seconds);
        }
        m_lastPosition = Content.LocalPosition;
        Report();
    }

    private void FollowWheel(float seconds)
    {
        if (m_wheelLeft == Vector2.Zero)
            return;
        var part = m_wheelLeft * MathF.Min(1, seconds * WheelRate);
        m_wheelLeft = m_wheelLeft.LengthSquared() < 1 ? Vector2.Zero : m_wheelLeft - part;
        Move(part);
        if (Limit == ScrollLimit.None || Overshoot() is var over && over == Vector2.Zero)
            return;
        Move(over);
        m_wheelLeft = Vector2.Zero;
    }

    private void Glide(float seconds)
    {
        var over = Limit == ScrollLimit.None ? Vector2.Zero : Overshoot();
        if (m_velocity == Vector2.Zero && over == Vector2.Zero)
            return;
        var step = new Vector2(Glide(ref m_velocity.X, over.X, seconds), Glide(ref m_velocity.Y, over.Y, seconds));
        Move(step);
        if (Limit == ScrollLimit.Hard)
            Move(Overshoot());
    }

    /// <summary>One axis: springs back beyond the end, else slows down.</summary>
    private float Glide(ref float velocity, float over, float seconds)
    {
        if (MathF.Abs(over) > 0.01f && Limit == ScrollLimit.Elastic)
        {
            var (distance, speed) = Spring(over, velocity, seconds);
            velocity = speed;
            return distance;
        }
        velocity = Inertia ? velocity * MathF.Pow(Slowdown, seconds) : 0;
        if (MathF.Abs(velocity) < 1)
            velocity = 0;
        return velocity * seconds + (Limit == ScrollLimit.Elastic ? over : 0);
    }

    /// <summary>A critically damped spring over a distance; gives the step and the new speed.</summary>
    private static (float Step, float Speed) Spring(float distance, float speed, float seconds)
    {
        const float Omega = 2 / SpringTime;
        var fade = MathF.Exp(-Omega * seconds);
        var change = (speed - Omega * distance) * seconds;
        var left = (-distance + change) * fade;
        var newSpeed = (speed - Omega * change) * fade;
        return MathF.Abs(left) < 0.05f ? (distance, 0) : (distance + left, newSpeed);
    }

    /// <summary>How far the content has to move to cover the view again.</summary>
    private Vector2 Overshoot()
    {
        var (view, content) = (View.Rect, ContentArea());
        return new Vector2(
            Horizontal ? Overshoot(view.Min.X, view.Max.X, content.Min.X, content.Max.X) : 0,
            Vertical ? Overshoot(view.Min.Y, view.Max.Y, content.Min.Y, content.Max.Y) : 0);
    }

    private static float Overshoot(float viewMin, float viewMax, float contentMin, float contentMax)
    {
        if (contentMin > viewMin + 0.001f)
            return viewMin - contentMin;
        return contentMax < viewMax - 0.001f ? viewMax - contentMax : 0;
    }

    /// <summary>The content in the view's space. A smaller one counts as large as the view, so it stays at its pivot.</summary>
    private Rect ContentArea()
    {
        var content = Content!;
        var corners = new Rect(
            View.Object.ToLocal(content.Object.ToWorld(content.Rect.Min)),
            View.Object.ToLocal(content.Object.ToWorld(content.Rect.Max)));
        var missing = Vector2.Max(Vector2.Zero, View.Size - corners.Size);
        return new Rect(corners.Min - missing * content.Pivot, corners.Max + missing * (Vector2.One - content.Pivot));
    }

    private void Move(Vector2 by)
    {
        by = new Vector2(Horizontal ? by.X : 0, Vertical ? by.Y : 0);
        if (by != Vector2.Zero)
            Content!.LocalPosition += by;
    }

    private void Report()
    {
        var now = NormalizedPosition;
        if (now == m_lastNormalized)
            return;
        var isFirst = float.IsNaN(m_lastNormalized.X);
        m_lastNormalized = now;
        if (!isFirst)
            Changed?.Invoke(now);
    }

    private static float Normalize(float hiddenBefore, float hidden, float whenAllShows) =>
        hidden <= 0.01f ? whenAllShows : hiddenBefore / hidden;

    /// <summary>The more the content is pulled away, the harder it gets.</summary>
    private static float Stretched(float over, float viewSize) =>
        (1 - 1 / (MathF.Abs(over) * 0.55f / MathF.Max(1, viewSize) + 1)) * viewSize * MathF.Sign(over);
}
