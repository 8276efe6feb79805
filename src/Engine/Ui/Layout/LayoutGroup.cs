using System.Numerics;

namespace Engine;

/// <summary>
/// Places the active children of its object one after another, by their own sizes. It acts when one of them, or its own
/// rectangle, changes; what others do to the places in between stays.
/// </summary>
public abstract class LayoutGroup : UiElement, ILayout
{
    private readonly List<UiRect> m_items = [];
    private int m_arranged;

    /// <summary>Room between the edge and the children.</summary>
    public Border Padding { get; set; }

    /// <summary>Where the children stand when there is more room than they need, see <see cref="Anchor"/>.</summary>
    public Vector2 Align { get; set; } = Anchor.Center;

    /// <summary>Makes its own rectangle as large as its content.</summary>
    public bool FitWidth { get; set; }
    public bool FitHeight { get; set; }

    protected Vector2 PaddingSize => new(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);

    /// <summary>The room within the padding.</summary>
    protected Vector2 Room => Vector2.Max(UiRect.Size - PaddingSize, Vector2.Zero);

    bool ILayout.Arrange()
    {
        CollectItems();
        var state = State();
        if (state == m_arranged)
            return false;
        FitTo(Measure(m_items));
        Place(m_items);
        m_arranged = State();
        return true;
    }

    /// <summary>The size of the content without padding.</summary>
    protected abstract Vector2 Measure(List<UiRect> items);

    protected abstract void Place(List<UiRect> items);

    /// <summary>Adds the settings on which the layout depends.</summary>
    protected abstract void AddSettings(ref HashCode state);

    /// <summary>Puts a child's lower left corner at a point, seen from that of the room.</summary>
    protected void PutAt(UiRect item, Vector2 corner)
    {
        var origin = UiRect.Rect.Min + new Vector2(Padding.Left, Padding.Bottom);
        item.LocalPosition = origin + corner + item.Pivot * item.Size;
    }

    protected static float StretchOf(UiRect item) => item.Object.Get<LayoutItem>()?.Stretch ?? 0;

    private void FitTo(Vector2 content)
    {
        var size = UiRect.Size;
        var wanted = content + PaddingSize;
        UiRect.Size = new Vector2(FitWidth ? wanted.X : size.X, FitHeight ? wanted.Y : size.Y);
    }

    private void CollectItems()
    {
        m_items.Clear();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child is { ActiveSelf: true, IsDoomed: false, UiRect: { } rect } && child.Get<LayoutItem>() is not { Ignored: true })
                m_items.Add(rect);
        }
    }

    private int State()
    {
        var state = new HashCode();
        state.Add(UiRect.Size);
        state.Add(UiRect.Pivot);
        state.Add(Padding);
        state.Add(Align);
        state.Add(FitWidth);
        state.Add(FitHeight);
        AddSettings(ref state);
        foreach (var item in m_items)
        {
            state.Add(item);
            state.Add(item.Size);
            state.Add(StretchOf(item));
        }
        return state.ToHashCode();
    }
}
