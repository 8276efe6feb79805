using System.Numerics;

namespace Engine;

/// <summary>
/// Text that the player types, in one line unless told otherwise. Code may set <see cref="Text"/> within
/// <see cref="Changed"/>; that raises no further event.
/// </summary>
public sealed class TextField : Control, IPointerDown, IDrag, IFocusable
{
    private readonly TextEditor m_editor = new();
    private bool m_isRaising;
    private float m_blink;

    public event Action<string>? Changed;

    /// <summary>The Enter key, with the text.</summary>
    public event Action<string>? Submitted;
    public event Action? Selected;

    /// <summary>Shows the text as it was typed, tags and all; it stands in the field's inner area, to which it is cut off.</summary>
    public Label? Label
    {
        get;
        set
        {
            field = value;
            value?.IsPlain = true;
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>0 is no limit.</summary>
    public int MaxLength
    {
        get => m_editor.MaxLength;
        set => m_editor.MaxLength = value;
    }

    /// <summary>Wraps, and the Enter key begins a new line.</summary>
    public bool HasLines
    {
        get => m_editor.HasLines;
        set => m_editor.HasLines = value;
    }

    public bool HasFocus => Focus.Current == this;

    public string Text
    {
        get => m_editor.Text;
        set
        {
            if (!m_editor.SetText(value))
                return;
            Show();
            RaiseChanged();
        }
    }

    public void SetWithoutNotify(string text)
    {
        m_editor.SetText(text);
        Show();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        Focus.Set(this);
        m_editor.MoveTo(IndexAt(pointer), select: false);
        m_blink = 0;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (HasFocus)
            m_editor.MoveTo(IndexAt(pointer), select: true);
    }

    void IFocusable.OnFocused()
    {
        Input.WantsText = true;
        m_blink = 0;
        Selected?.Invoke();
    }

    void IFocusable.OnUnfocused()
    {
        Input.WantsText = false;
        Show();
    }

    protected override void OnCreated() => Show();

    protected override void OnDisabled() => Focus.Release(this);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!HasFocus)
            return;
        m_blink += Time.UnscaledDelta;
        foreach (var happened in Input.Events)
            Handle(happened);
        Show();
    }

    private void Handle(in InputEvent happened)
    {
        if (happened.Kind == InputKind.Text)
            AfterEdit(m_editor.Insert(happened.Text));
        else if (happened is { Kind: InputKind.KeyDown, Key: Key.Enter })
            PressEnter();
        else if (happened is { Kind: InputKind.KeyDown, Key: Key.Up or Key.Down })
            MoveLine(happened.Key == Key.Up ? 1 : -1);
        else if (happened.Kind == InputKind.KeyDown)
            AfterEdit(m_editor.Press(happened.Key, Input.WasKeyHeld(Key.Shift), IsCommand));
    }

    /// <summary>Together with Alt it is the key for further letters, which Windows reports as both.</summary>
    private static bool IsCommand => Input.WasKeyHeld(Key.Control) && !Input.WasKeyHeld(Key.Alt);

    private void AfterEdit(bool hasChanged)
    {
        m_blink = 0;
        if (hasChanged)
            RaiseChanged();
    }

    private void RaiseChanged()
    {
        if (m_isRaising)
            return;
        m_isRaising = true;
        try
        {
            Changed?.Invoke(Text);
        }
        finally
        {
            m_isRaising = false;
        }
    }

    private void PressEnter()
    {
        if (HasLines)
            AfterEdit(m_editor.Insert("\n"));
        else
            Submitted?.Invoke(Text);
    }

    private void MoveLine(int up)
    {
        if (Label != null && HasLines)
            m_editor.MoveTo(Label.IndexAt(Label.CaretAt(m_editor.Caret) + new Vector2(0, up * Label.LineHeight)), Input.WasKeyHeld(Key.Shift));
    }

    private int IndexAt(PointerEvent pointer) => Label?.IndexAt(pointer.PositionIn(Label.Object)) ?? 0;

    private void Show()
    {
        if (Label == null)
            return;
        Label.Text = Text;
        Placeholder?.Object.SetActive(Text.Length == 0);
        var caret = Label.Object.GetOrAdd<Caret>();
        caret.IsShown = HasFocus && m_blink % 1 < 0.6f;
        caret.Index = m_editor.Caret;
        caret.Selected = HasFocus ? m_editor.SelectionStart..m_editor.SelectionEnd : default;
        Layout.Rebuild(Label.Object);
        if (Label.Object.Parent?.UiRect is { } window)
            KeepInView(window, Label.CaretAt(m_editor.Caret));
    }

    /// <summary>A text larger than its window slides so that the caret stays visible.</summary>
    private void KeepInView(UiRect window, Vector2 caret)
    {
        var at = window.Object.ToLocal(Label!.Object.ToWorld(caret)) - window.Rect.Min;
        var half = Label.LineHeight / 2;
        var slide = new Vector2(Outside(at.X, at.X + Caret.Width, window.Size.X), HasLines ? Outside(at.Y - half, at.Y + half, window.Size.Y) : 0);
        Label.UiRect.AnchoredPosition -= slide;
        // Back again when letters at the end have gone.
        var position = Label.UiRect.AnchoredPosition;
        // A word longer than a line sticks out of the label.
        var hidden = Vector2.Max(Vector2.Zero, Vector2.Max(Label.UiRect.Size, Label.TextSize) + new Vector2(Caret.Width, 0) - window.Size);
        Label.UiRect.AnchoredPosition = new Vector2(Math.Clamp(position.X, -hidden.X, 0), Math.Clamp(position.Y, 0, hidden.Y));
    }

    private static float Outside(float from, float to, float size) => from < 0 ? from : MathF.Max(0, to - size);
}
