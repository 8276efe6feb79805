namespace Engine;

/// <summary>
/// Something that the player uses: it reacts while it is enabled, <see cref="Interactable"/>, and no canvas group above
/// forbids it, nor somebody who leads the player. While it isn't interactable or is held back, it is greyed.
/// </summary>
public abstract class Control : UiElement, IWrapsDrawing
{
    // A control that is blocked for a moment, like a button during its own press clip, shall not flicker.
    private const float GreyAfter = 0.25f;
    private const float GreyTime = 0.15f;

    // On a new screen, and between two who lead the player, nothing shall light up only to be greyed.
    private const float JustOn = 0.1f;

    private static readonly ColorEffect s_grey = new(Color.FromHex("#A9A3B8"), 0.62f, Color.White, 0);

    private float m_secondsOff;
    private float m_secondsOn;

    static Control() => App.OnReset(() => (Used, Guard) = (null, null));

    /// <summary>Hears of every use by the player, before the control's own listeners; the game plays its sounds from here.</summary>
    public static event Action<Control>? Used;

    /// <summary>Set by whoever leads the player by the hand: asked at every use whether what lies on this object may be used now.</summary>
    public static Func<SceneObject, bool>? Guard { get; set; }

    /// <summary>Names the sound of its use, for <see cref="Used"/>.</summary>
    public string Sound { get; set; } = "Click";

    public bool Interactable { get; set; } = true;

    /// <summary>Whether it is greyed while it isn't interactable.</summary>
    public bool GreysWhenOff { get; set; } = true;

    public bool CanBeUsed => IsActiveAndEnabled && Interactable && CanvasGroup.Allows(Object) && !IsHeldBack(Object);

    private bool IsOff => !Interactable || IsHeldBack(Object);

    /// <summary>Whether the player is led elsewhere.</summary>
    public static bool IsHeldBack(SceneObject thing) => Guard?.Invoke(thing) == false;

    protected override void OnFrame()
    {
        if (IsOff)
        {
            m_secondsOff += Time.SteadyDelta;
            if (m_secondsOff >= GreyAfter + GreyTime)
                m_secondsOn = 0;
            return;
        }
        if (m_secondsOn > 0)
            m_secondsOff = 0;
        m_secondsOn += Time.SteadyDelta;
    }

    bool IWrapsDrawing.Begin(Painter painter)
    {
        var grey = !GreysWhenOff ? 0 : m_secondsOn < JustOn && IsOff ? 1 : Math.Clamp((m_secondsOff - GreyAfter) / GreyTime, 0, 1);
        if (grey > 0)
            painter.SetEffect(s_grey.Faded(grey));
        else
            BeginDrawing(painter);
        return true;
    }

    private protected void RaiseUsed() => Used?.Invoke(this);

    private protected virtual void BeginDrawing(Painter painter) { }
}
