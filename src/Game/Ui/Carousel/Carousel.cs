namespace Mirelo;

/// <summary>
/// Items side by side, the selected one large in the middle. It is dragged, flung, turned with the wheel or tapped, and always
/// comes to rest on an item. Stands on a scroll view without limits, whose content hangs in its middle by the left edge.
/// While the tutorial runs, it goes one item at a time.
/// </summary>
public partial class Carousel : Component
{
    public enum State { Idle, Animate, Drag }

    public UiRect m_content = null!;
    public Template m_itemHolder = null!;

    /// <summary>A frame as wide as one item.</summary>
    public UiRect? m_carouselHolder;
    public UiRect m_viewport = null!;
    public Template m_itemTemplate = null!;
    public Vector2 m_originItemSize;
    public float m_padding;
    public float m_baseItemScale = 1;
    public float m_selectedItemScale = 1;

    /// <summary>A fling goes on until it is as slow as this, in units a second.</summary>
    public float m_minSpeedToSnapIndex = 1000;

    public float m_baseSnapSpeed = 150;

    protected int[]? m_sorter;

    private Action<int, bool>? m_onItemSelectedAction;
    private ScrollView m_scrollView = null!;
    private int m_selectedIndex = -1;
    private float m_adaptiveScale = 1;
    private float m_itemWidth;
    private float m_adaptivePadding;
    private bool m_hasComingSoon;

    /// <summary>With the announcement of what is coming, if there is one.</summary>
    public int itemsCount { get; private set; }

    /// <summary>Null for the announcement.</summary>
    public List<CarouselItem?> items { get; } = [];

    public List<CarouselItemContainer> itemContainers { get; } = [];

    protected int RealItems => itemsCount - (m_hasComingSoon ? 1 : 0);

    public void Setup(int count, Template? comingSoon, int selected) => Setup(count, () => selected, comingSoon);

    /// <param name="chooseIndex">Asked when all items stand in their places.</param>
    public void Setup(int count, Func<int> chooseIndex, Template? comingSoon)
    {
        m_hasComingSoon = comingSoon != null;
        itemsCount = count + (m_hasComingSoon ? 1 : 0);
        Measure();
        Listen();
        for (var i = 0; i < itemsCount; i++)
            AddItem(i, i == count ? comingSoon! : m_itemTemplate);
        InitElementSort();
        SetupElements();
        SelectItem(chooseIndex(), animated: false);
    }

    /// <summary>Hears each new selection, and whether it is the announcement.</summary>
    public void Subscribe(Action<int, bool> selected) => m_onItemSelectedAction += selected;

    public int GetSelectedIndex() => m_selectedIndex;

    public int GetSorterIdByIndex(int index) => m_sorter![index];

    /// <summary>Where the content stands when it shows this item.</summary>
    public float GetPosForIndex(int index) => -(m_itemWidth + m_adaptivePadding) * index - m_itemWidth / 2;

    public void OnUnselect(int index) => itemContainers[index].Object.LocalScale = new Vector2(m_baseItemScale * m_adaptiveScale);

    protected virtual void SetupElements()
    {
        for (var i = 0; i < RealItems; i++)
        {
            if (items[i] is not { } item)
                continue;
            item.index = i;
            item.OnAddedToCarousel(this);
        }
    }

    /// <summary>The order in which the items show what there is.</summary>
    protected virtual void InitElementSort() => m_sorter = [.. Enumerable.Range(0, RealItems)];

    private void Measure()
    {
        m_adaptiveScale = m_content.Size.Y / m_originItemSize.Y;
        m_itemWidth = m_originItemSize.X * m_adaptiveScale;
        m_adaptivePadding = m_padding * m_adaptiveScale;
        if (m_carouselHolder != null)
            m_carouselHolder.Size = m_carouselHolder.Size with { X = m_itemWidth };
        m_content.Size = m_content.Size with { X = m_itemWidth * itemsCount + m_adaptivePadding * (itemsCount - 1) };
        m_content.Object.LocalPosition = Vector2.Zero;
    }

    private void AddItem(int index, Template template)
    {
        var holder = m_itemHolder.Instantiate(m_content.Object);
        var container = holder.Get<CarouselItemContainer>()!;
        container.Rect.Place(Anchor.Left, Vector2.Zero, m_originItemSize);
        container.Rect.Pivot = Anchor.Center;
        container.Rect.AnchoredPosition = new Vector2(m_itemWidth / 2 + (m_itemWidth + m_adaptivePadding) * index, 0);
        itemContainers.Add(container);
        items.Add(template.Instantiate(holder).Get<CarouselItem>());
        OnUnselect(index);
        holder.Get<Button>()!.Clicked += () => SelectItem(index, animated: true);
    }

    private void UpdateSelectedIndex()
    {
        var place = -0.5f - (m_content.Object.LocalPosition.X - m_adaptivePadding / 2) / (m_adaptivePadding + m_itemWidth);
        var index = Math.Clamp((int)MathF.Round(place), 0, itemsCount - 1);
        if (index == m_selectedIndex)
            return;
        var before = m_selectedIndex;
        m_selectedIndex = index;
        m_onItemSelectedAction?.Invoke(index, m_hasComingSoon && index == itemsCount - 1);
        if (before >= 0)
            OnUnselect(before);
    }
}
