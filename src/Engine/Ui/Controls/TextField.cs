using System.Numerics;

namespace Engine;

/// <summary>
/// One line of text that the player types. Code may set <see cref="Text"/> within <see cref="Changed"/>; that raises no
/// further event.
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
    public event Action? Deselected;

    /// <summary>Shows the text; it stands in the field's inner area, to which it is cut off.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>0 is no limit.</summary>
    public int MaxLength
    {
        get => m_editor.MaxLength;
        set => m_editor.MaxLength = value;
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

    public void OnBeginDrag(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer)
    {
        if (HasFocus)
            m_editor.MoveTo(IndexAt(pointer), select: true);
    }

    public void OnEndDrag(PointerEvent pointer) { }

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
        Deselected?.Invoke();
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
        else if (happened.Kind == InputKind.KeyDown && happened.Key == Key.Enter)
            Submitted?.Invoke(Text);
        else if (happened.Kind == InputKind.KeyDown)
            AfterEdit(m_editor.Press(happened.Key, Input.IsKeyHeld(Key.Shift), Input.IsKeyHeld(Key.Control)));
    }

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

    private int IndexAt(PointerEvent pointer)
    {
        if (Label == null)
            return 0;
        var x = pointer.PositionIn(Label.Object).X - Label.UiRect.Rect.Min.X;
        var index = 0;
        while (index < Text.Length && (WidthOf(index) + WidthOf(index + 1)) / 2 < x)
            index++;
        return index;
    }

    private float WidthOf(int letters) => Label?.WidthOf(Text[..letters]) ?? 0;

    private void Show()
    {
        if (Label == null)
            return;
        Label.Text = Text;
        Placeholder?.Object.SetActive(Text.Length == 0);
        var caret = Label.Object.GetOrAdd<Caret>();
        caret.IsShown = HasFocus && m_blink % 1 < 0.6f;
        caret.At = WidthOf(m_editor.Caret);
        caret.SelectedFrom = HasFocus ? WidthOf(m_editor.SelectionStart) : 0;
        caret.SelectedTo = HasFocus ? WidthOf(m_editor.SelectionEnd) : 0;
        KeepInView(caret.At);
    }

    /// <summary>A text longer than its room slides so that the caret stays visible.</summary>
    private void KeepInView(float caret)
    {
        var room = Label!.Object.Parent?.UiRect?.Size.X ?? 0;
        var slide = Math.Clamp(Label.UiRect.AnchoredPosition.X, MathF.Min(0, room - WidthOf(Text.Length) - Caret.Width), 0);
        slide = MathF.Min(slide, room - caret - Caret.Width);
        Label.UiRect.AnchoredPosition = new Vector2(MathF.Min(0, MathF.Max(slide, -caret)), 0);
    }
}
