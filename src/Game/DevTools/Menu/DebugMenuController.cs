namespace Mirelo;

/// <summary>The developers' menu over every screen: a button, and behind it one section for each page, of which one is open at a time.</summary>
public class DebugMenuController : Component
{
    /// <summary>Receives the root section.</summary>
    public SceneObject m_container = null!;
    public DefaultContainerRegistry m_registry = null!;
    public UiRect m_debugButton = null!;

    /// <summary>Lies behind the open menu; a click on it closes the menu.</summary>
    public SceneObject? m_background;

    private readonly List<ADebugMenu> m_menus = [];
    private SceneObject? m_selectionSection;

    public void OnDebugButtonPressed() => SetDebugMenuShown(!IsDebugMenuShown());

    public bool IsDebugMenuShown() => m_selectionSection is { ActiveSelf: true };

    public void SetDebugMenuShown(bool shown)
    {
        m_selectionSection?.SetActive(shown);
        m_background?.SetActive(shown);
    }

    public SceneObject DebugButton() => m_debugButton.Object;

    /// <param name="value">0 the screen's lower edge, 1 the upper one.</param>
    public void SetDebugButtonVerticalAnchor(float value)
    {
        m_debugButton.AnchorMin = m_debugButton.AnchorMin with { Y = value };
        m_debugButton.AnchorMax = m_debugButton.AnchorMax with { Y = value };
        m_debugButton.Pivot = m_debugButton.Pivot with { Y = value };
    }

    protected override void OnCreated()
    {
        m_menus.AddRange(FindPages());
        m_menus.Sort((one, other) => string.CompareOrdinal(one.Name(), other.Name()));
        var root = m_registry.debugMenuSection.Instantiate(m_container);
        var container = new DefaultContainer(root, m_registry);
        foreach (var menu in m_menus)
            container.Section(menu);
        if (m_background != null)
            m_background.Add<Button>(button => (button.Squashes, button.Glows) = (false, false)).Clicked += () => SetDebugMenuShown(false);
        m_selectionSection = root.Object;
        SetDebugMenuShown(false);
    }

    private static IEnumerable<ADebugMenu> FindPages() =>
        from type in typeof(ADebugMenu).Assembly.GetExportedTypes()
        where !type.IsNested && !type.IsAbstract && type.IsSubclassOf(typeof(ADebugMenu))
        select (ADebugMenu)Activator.CreateInstance(type)!;
}
