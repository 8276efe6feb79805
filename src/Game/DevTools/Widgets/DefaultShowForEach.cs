/*
 * Builds a block of widgets per item and shows either all of them or the one picked in a dropdown.
 * Both sides share m_selectedItem: Choose writes it, and the blocks' conditions read it. The
 * visual's frame event compares the list with its last copy, and Rebuild then removes, adds and
 * reorders blocks. SetContainer has to come before Init, which uses the container at once.
 */
namespace Mirelo;

public interface IShowForEach<T>
{
    IShowForEach<T> ProvideNewOptions(IList<T> options);

    /// <summary>How the items are called in the dropdown.</summary>
    IShowForEach<T> CustomNaming(Func<T, string> namingFunction);

    /// <summary>Another item was chosen.</summary>
    IShowForEach<T> OnValueChanged(Action<T> action);

    /// <summary>All blocks below one another, instead of the chosen one with a dropdown.</summary>
    IShowForEach<T> ShowEverything(bool everything);
}

/// <summary>Keeps one block of widgets for each item of a list. Blocks of items that stay keep their state.</summary>
public class DefaultShowForEach<T> : IShowForEach<T> where T : notnull
{
    /// <summary>
    /// Keyed by item equality, so an item listed twice has one block, and a block is kept as long
    /// as an equal item is in the list.
    /// </summary>
    private readonly Dictionary<T, EmptyContainerIf> m_itemContainers = [];
    private Action<T>? m_onChanged;
    private Action<IContainer, T> m_sectionConstructor = null!;
    private bool m_showEverything;
    private bool m_withBackground;
    private DefaultContainer m_parentContainer = null!;
    private DefaultContainer m_itemsContainer = null!;
    private IDropdown<T> m_dropdown = null!;
    private T m_selectedItem = default!;
    private IList<T> m_items = [];
    private List<T>? m_cachedItems;

    public DefaultShowForEach<T> SetVisualElement(CustomCallbacksComponent visual)
    {
        visual.Updated += OnUpdate;
        return this;
    }

    public DefaultShowForEach<T> SetContainer(DefaultContainer container)
    {
        m_parentContainer = container;
        return this;
    }

    public DefaultShowForEach<T> Init(IList<T> items, Action<IContainer, T> sectionConstructor, bool withBackground)
    {
        (m_items, m_sectionConstructor, m_withBackground) = (items, sectionConstructor, withBackground);
        // The lambdas read the fields when they are called, so ShowEverything can still be set
        // after Init.
        m_parentContainer.ShowIf(() => !m_showEverything, container => m_dropdown = container.Dropdown(() => m_selectedItem, m_items).OnValueChanged(Choose));
        // The blocks get a container of their own, since Rebuild numbers their sibling indices
        // from 0 and would otherwise push them in front of the dropdown.
        m_itemsContainer = m_parentContainer.WithContent(m_parentContainer.EmptyContainerVertical().content);
        Rebuild();
        return this;
    }

    public IShowForEach<T> ProvideNewOptions(IList<T> options)
    {
        m_items = options;
        // The dropdown was given its own reference to the list and would go on offering the old
        // items.
        m_dropdown.ProvideNewOptions(options);
        Rebuild();
        return this;
    }

    public IShowForEach<T> CustomNaming(Func<T, string> namingFunction)
    {
        m_dropdown.CustomNaming(namingFunction);
        return this;
    }

    public IShowForEach<T> OnValueChanged(Action<T> action)
    {
        m_onChanged = action;
        return this;
    }

    public IShowForEach<T> ShowEverything(bool everything)
    {
        m_showEverything = everything;
        return this;
    }

    private void OnUpdate()
    {
        if (m_items.HasChangedSince(m_cachedItems))
            Rebuild();
    }

    private void Choose(T item)
    {
        m_selectedItem = item;
        m_onChanged?.Invoke(item);
    }

    private void Rebuild()
    {
        m_cachedItems = [.. m_items];
        // ToArray finishes the query before the loop removes entries from the dictionary it reads.
        foreach (var stale in m_itemContainers.Keys.Except(m_items).ToArray())
        {
            m_itemContainers[stale].Object.Destroy();
            m_itemContainers.Remove(stale);
        }
        foreach (var item in m_cachedItems)
            if (!m_itemContainers.ContainsKey(item))
                m_itemContainers[item] = Build(item);
        // Kept blocks were placed for the old list, so each index is set again: when a, b becomes
        // c, a, b, the block of c gets 0 and that of a moves from 0 to 1.
        for (var i = 0; i < m_cachedItems.Count; i++)
            m_itemContainers[m_cachedItems[i]].Object.SiblingIndex = i;
    }

    private EmptyContainerIf Build(T item) => m_itemsContainer.ShowIfEx(() => m_showEverything || Equals(m_selectedItem, item), container =>
    {
        if (m_withBackground)
            container.WithBackground(background => m_sectionConstructor(background, item));
        else
            m_sectionConstructor(container, item);
    });
}
