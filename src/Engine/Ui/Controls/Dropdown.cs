using System.Numerics;

namespace Engine;

/// <summary>
/// One choice out of a list, which opens below it (or above, near the screen's end) and closes on a press elsewhere.
/// <see cref="Changed"/> is raised only when the index becomes another one.
/// </summary>
public sealed class Dropdown : Control, IPointerClick
{
    private const int ListOrder = 30000;

    private IReadOnlyList<string> m_options = [];
    private int m_index;
    private SceneObject? m_list;

    public event Action<int>? Changed;

    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }

    public DropdownStyle Style { get; set; } = new();

    public bool IsOpen => m_list.IsAlive() && !m_list.IsDoomed;

    public IReadOnlyList<string> Options
    {
        get => m_options;
        set
        {
            m_options = value;
            SetWithoutNotify(m_index);
        }
    }

    public int Index
    {
        get => m_index;
        set
        {
            var before = m_index;
            SetWithoutNotify(value);
            if (m_index != before)
                Changed?.Invoke(m_index);
        }
    }

    /// <summary>Before the popup it stands on, so that the back key closes the list alone.</summary>
    public override int FrameOrder => -1;

    public void SetWithoutNotify(int index)
    {
        m_index = Math.Clamp(index, 0, Math.Max(0, m_options.Count - 1));
        Caption?.Say(m_options.Count == 0 ? "" : m_options[m_index]);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        RaiseUsed();
        Open();
    }

    public void Open()
    {
        if (IsOpen || m_options.Count == 0 || Canvas == null)
            return;
        // On a canvas of its own, so that neither masks nor later siblings cover it.
        var layer = Canvas.Root.AddCanvas("Dropdown list", ListOrder);
        layer.Fill();
        m_list = layer.Object;
        layer.AddChild<ClickArea>(area => area.Clicked += Close, "Close").Fill();
        PlaceList(layer);
    }

    public void Close()
    {
        m_list?.Destroy();
        m_list = null;
    }

    protected override void OnDisabled() => Close();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsOpen || !Input.Back)
            return;
        Input.UseUpBack();
        Close();
    }

    private void PlaceList(Canvas layer)
    {
        var corner = layer.Object.ToLocal(Object.ToWorld(UiRect.Rect.Min));
        var size = layer.Object.ToLocal(Object.ToWorld(UiRect.Rect.Max)) - corner;
        var height = MathF.Min(m_options.Count, Style.MostRows) * Style.RowHeight + 2 * Style.Margin;
        var opensUp = corner.Y - height < layer.UiRect.Rect.Min.Y;
        var plate = layer.AddPlate(Style.List).Size(size.X, height);
        plate.UiRect.Pivot = opensUp ? Anchor.Bottom : Anchor.Top;
        plate.UiRect.AnchoredPosition = new Vector2(corner.X + size.X / 2, opensUp ? corner.Y + size.Y + Style.Margin / 2 : corner.Y - Style.Margin / 2);
        var scroll = plate.AddScrollView(vertical: true).Fill(Style.Margin);
        var column = scroll.AddContentColumn();
        for (var i = 0; i < m_options.Count; i++)
            AddRow(column, i);
        scroll.ShowInMiddle(column.Object.Children[m_index]);
    }

    private void AddRow(ColumnLayout column, int index)
    {
        var row = column.AddPlate(index == m_index ? Style.ChosenRow : Style.Row).Height(Style.RowHeight).Named(m_options[index]);
        row.AddLabel(m_options[index], Style.Text).Fill(Style.Margin, 0, Style.Margin, 0).With(label => label.Align = Anchor.Left);
        row.Object.Add<ClickArea>().Clicked += () =>
        {
            RaiseUsed();
            Close();
            Index = index;
        };
    }
}

/// <summary>The looks of a dropdown's open list.</summary>
public sealed record DropdownStyle
{
    public PlateStyle List { get; init; } = new();
    public PlateStyle Row { get; init; } = new();
    public PlateStyle ChosenRow { get; init; } = new();
    public TextStyle Text { get; init; } = new();
    public float RowHeight { get; init; } = 64;
    public float Margin { get; init; } = 14;

    /// <summary>More than these are scrolled.</summary>
    public int MostRows { get; init; } = 6;
}
