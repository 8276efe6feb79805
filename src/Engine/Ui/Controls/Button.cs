using System.Numerics;

namespace Engine;

/// <summary>
/// Calls its listeners in order when it is clicked. Both <see cref="Component.Enabled"/> and <see cref="Control.Interactable"/>
/// must be on. Pressed, it sinks into the lip of its plate and gives a little.
/// </summary>
public sealed class Button : Control, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    private const float PressedSink = 0.7f;
    private const float GlowTime = 0.1f;
    private const float Stiffness = 900;
    private const float Damping = 26;

    private static readonly ColorEffect s_glow = new(Color.White, 0.14f, Color.White, 0);

    private readonly List<Action> m_listeners = [];
    private bool m_isPressed;
    private bool m_isHovered;
    private float m_glow;
    private float m_press;
    private float m_speed;

    /// <summary>The plate or image that stands for the button; by default the first one on its object.</summary>
    public Graphic? TargetGraphic { get; set; }

    /// <summary>Whether it moves when it is pressed.</summary>
    public bool Squashes { get; set; } = true;

    /// <summary>Whether it lights up under the pointer. The ground behind a popup shouldn't.</summary>
    public bool Glows { get; set; } = true;

    public event Action Clicked
    {
        add => m_listeners.Add(value);
        remove => m_listeners.Remove(value);
    }

    public void RemoveAllListeners() => m_listeners.Clear();

    /// <summary>Calls the listeners at once, whatever the button's state.</summary>
    public void Click()
    {
        foreach (var listener in m_listeners.ToArray())
            listener();
    }

    public void OnPointerDown(PointerEvent pointer) => m_isPressed = CanBeUsed;

    public void OnPointerUp(PointerEvent pointer) => m_isPressed = false;

    public void OnPointerEnter(PointerEvent pointer) => m_isHovered = true;

    public void OnPointerExit(PointerEvent pointer) => m_isHovered = false;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        RaiseUsed();
        Click();
    }

    protected override void OnDisabled()
    {
        m_isPressed = m_isHovered = false;
        m_press = m_speed = m_glow = 0;
        Show();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        m_glow = Math.Clamp(m_glow + (m_isHovered && Glows && CanBeUsed ? 1 : -1) * Time.UnscaledDelta / GlowTime, 0, 1);
        var target = m_isPressed && m_isHovered ? 1 : 0;
        if (m_press == target && m_speed == 0)
            return;
        Spring(target);
        Show();
    }

    private protected override void BeginDrawing(Painter painter)
    {
        if (m_glow > 0)
            painter.SetEffect(s_glow.Faded(m_glow));
        if (!Squashes || m_press == 0)
            return;
        var rect = UiRect.Rect;
        UiPicture.Scale(painter, Object, new Vector2(1 + m_press * 0.02f, 1 - m_press * 0.05f), new Vector2(rect.Center.X, rect.Min.Y));
    }

    /// <summary>A released button bounces a little. Short steps keep the spring from swinging up on a slow machine.</summary>
    private void Spring(float target)
    {
        const float longest = 0.004f;
        for (var left = MathF.Min(Time.UnscaledDelta, 0.05f); left > 0; left -= longest)
        {
            var step = MathF.Min(left, longest);
            m_speed += ((target - m_press) * Stiffness - m_speed * Damping) * step;
            m_press += m_speed * step;
        }
        if (MathF.Abs(m_press - target) < 0.002f && MathF.Abs(m_speed) < 0.05f)
            (m_press, m_speed) = (target, 0);
    }

    private void Show()
    {
        if ((TargetGraphic.OrNull() ?? Object.Get<Graphic>()) is Plate plate)
            plate.Sink = Math.Clamp(m_press, -0.3f, 1.1f) * plate.Style.Lip * PressedSink;
    }
}
