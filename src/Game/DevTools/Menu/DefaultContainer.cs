/*
 * Builds the widgets of the developers' menu by instantiating registry templates under one parent,
 * in the order in which the methods are called. An instance remembers the section it writes for,
 * the object that receives the widgets, and the registry. Blocks such as Horizontal or ShowIf run
 * their constructor on a new instance with the same section but another parent, so a section
 * declared inside a block still puts its panel among those of the surrounding section. Section
 * splits its work between two places, a toggle in the current parent and a panel in the section's
 * subSections, and joins them by callbacks.
 */
namespace Mirelo;

/// <summary>Appends widgets, made from the registry's templates, to one parent within a section.</summary>
public class DefaultContainer(MenuSection section, SceneObject content, DefaultContainerRegistry registry) : IContainer
{
    private readonly SceneObject m_parent = content;
    private readonly MenuSection m_section = section;
    private readonly DefaultContainerRegistry m_registry = registry;

    public DefaultContainer(MenuSection section, DefaultContainerRegistry registry) : this(section, section.content, registry) { }

    /// <summary>
    /// Changes only the parent. The section stays, because Section and Open need it to find the
    /// sibling panels.
    /// </summary>
    public DefaultContainer WithContent(SceneObject content) => new(m_section, content, m_registry);

    public ILabel Label(string text) => m_registry.label.Instantiate(m_parent).SetText(text);

    public ILabelWithValue<T> LabelValue<T>(string key, T value) => NewLabelValue<T>().Init(key, value);

    public ILabelWithValue<T> LabelValue<T>(string key, Func<T> value) => NewLabelValue<T>().Init(key, value);

    public IFloatSlider FloatSlider(float currentValue) => m_registry.floatSlider.Instantiate(m_parent).SetValue(currentValue);

    public IFloatSlider FloatSlider(Func<float> valueGetter) => m_registry.floatSlider.Instantiate(m_parent).SetValue(valueGetter);

    public IIntSlider IntSlider(int currentValue) => m_registry.intSlider.Instantiate(m_parent).SetValue(currentValue);

    public IIntSlider IntSlider(Func<int> valueGetter) => m_registry.intSlider.Instantiate(m_parent).SetValue(valueGetter);

    public IButton Button(string title) => m_registry.button.Instantiate(m_parent).Title(title).SetHideMenuOnClickAction(HideMenu);

    public ICheckBox ToggleButton(string title, bool value) => m_registry.toggleButton.Instantiate(m_parent).SetTitle(title).SetValue(value);

    public ICheckBox ToggleButton(string title, Func<bool> valueGetter) => m_registry.toggleButton.Instantiate(m_parent).SetTitle(title).SetValue(valueGetter);

    public ICheckBox CheckBox(string title, bool value) => m_registry.checkBox.Instantiate(m_parent).SetTitle(title).SetValue(value);

    public ICheckBox CheckBox(string title, Func<bool> valueGetter) => m_registry.checkBox.Instantiate(m_parent).SetTitle(title).SetValue(valueGetter);

    /// <summary>
    /// Without a list of options T has to be an enumeration. No constraint says so, and the
    /// compiler accepts other types that then fail in ValuesOf.
    /// </summary>
    public IDropdown<T> Dropdown<T>(T value) => Dropdown(value, ValuesOf<T>());

    public IDropdown<T> Dropdown<T>(Func<T> valueGetter) => Dropdown(valueGetter, ValuesOf<T>());

    public IDropdown<T> Dropdown<T>(T value, IList<T> options) => NewDropdown<T>().Init(value, options);

    public IDropdown<T> Dropdown<T>(Func<T> valueGetter, IList<T> options) => NewDropdown<T>().Init(valueGetter, options);

    /// <summary>
    /// Passes the page object along with its name and Construct, so that the panel's callbacks can
    /// enable, step and disable it. The overload with a bare action passes null and its section
    /// gets no such calls.
    /// </summary>
    public void Section(ADebugMenu section) => Section(section.Name(), section.Construct, section);

    public void Section(string name, Action<IContainer> sectionConstructor) => Section(name, sectionConstructor, null);

    public IShowForEach<T> ShowForEach<T>(IList<T> values, Action<IContainer, T> sectionConstructor, bool withBackground) where T : notnull =>
        new DefaultShowForEach<T>()
            .SetVisualElement(m_registry.customCallbacks.Instantiate(m_parent))
            .SetContainer(this)
            .Init(values, sectionConstructor, withBackground);

    public void ShowIf(Func<bool> condition, Action<IContainer> sectionConstructor) => ShowIfEx(condition, sectionConstructor);

    /// <summary>
    /// The constructor runs before this returns, and what it adds goes into the row's content
    /// instead of this container's parent.
    /// </summary>
    public void Horizontal(Action<IContainer> sectionConstructor) => sectionConstructor(Within(m_registry.emptyContainerHorizontal));

    public void WithBackground(Action<IContainer> sectionConstructor) => sectionConstructor(Within(m_registry.emptyContainerBackground));

    public void Separator() => m_registry.separator.Instantiate(m_parent);

    public void HideMenu()
    {
        // A container holds no reference to its controller, so it looks for the controllers in the
        // scene and hides the menu of each one found.
        foreach (var menu in Scenes.FindComponents<DebugMenuController>())
            menu.SetDebugMenuShown(false);
    }

    public EmptyContainer EmptyContainerVertical() => m_registry.emptyContainerVertical.Instantiate(m_parent);

    /// <summary><see cref="ShowIf"/>, which gives its block.</summary>
    public EmptyContainerIf ShowIfEx(Func<bool> condition, Action<IContainer> sectionConstructor)
    {
        var block = m_registry.emptyContainerIf.Instantiate(m_parent);
        block.condition = condition;
        // Runs at once, whatever the condition says, since the block first evaluates it in
        // OnStart. Code that builds a block must therefore cope with a state in which the
        // condition is false; only getters and click handlers wait.
        sectionConstructor(WithContent(block.content));
        return block;
    }

    private void Section(string name, Action<IContainer> sectionConstructor, ADebugMenu? debugMenu)
    {
        // The panel hangs under the section, not under m_parent where the toggle goes, so hiding
        // or destroying a block around the toggle does not by itself reach the panel.
        var section = m_registry.debugMenuSection.Instantiate(m_section.subSections);
        section.contentCallbacks.debugMenu = debugMenu;
        sectionConstructor(new DefaultContainer(section, m_registry));
        var panel = section.Object;
        panel.SetActive(false);
        // The toggle reads the panel's own flag through a getter, so it also switches off when
        // Open closes this panel in favour of a sibling.
        var toggle = m_registry.toggleButton.Instantiate(m_parent).SetTitle(name).SetValue(() => panel.ActiveSelf);
        toggle.OnValueChanged(isOpen => Open(panel, isOpen));
        // It closes with its toggle, but not when all around it is hidden.
        toggle.onDisable += () =>
        {
            // Example: a ShowIf block around the toggle hides while the section is still
            // displayed, and the panel closes with it. When the whole menu hides, the section is
            // inactive too, the panel keeps its flag, and it is open again when the menu returns.
            if (m_section.Object.Active)
                panel.SetActive(false);
        };
        // Needed because the panel is no child of the toggle; without this, a removed block would
        // leave its panel behind.
        toggle.onDestroyed += panel.Destroy;
    }

    private void Open(SceneObject panel, bool isOpen)
    {
        // Closes the siblings first, so opening B while A is open turns A off and then B on.
        // Closing a panel leaves the others as they are.
        if (isOpen)
            foreach (var other in m_section.subSections.Children)
                if (other != panel)
                    other.SetActive(false);
        panel.SetActive(isOpen);
    }

    private DefaultContainer Within(Template<EmptyContainer> block) => WithContent(block.Instantiate(m_parent).content);

    /// <summary>
    /// The template holds a non-generic widget, and a generic wrapper made for T drives it, so one
    /// template serves each type of value.
    /// </summary>
    private DefaultLabelWithValue<T> NewLabelValue<T>() => new DefaultLabelWithValue<T>().SetRealLabel(m_registry.labelWithValue.Instantiate(m_parent));

    private DefaultDropdown<T> NewDropdown<T>() => new DefaultDropdown<T>().SetRealDropdown(m_registry.dropdown.Instantiate(m_parent));

    /// <summary>
    /// Enum.GetValues throws for a type that is not an enumeration. It sorts by the unsigned value
    /// of the constants, not by their order in the source.
    /// </summary>
    private static List<T> ValuesOf<T>() => [.. Enum.GetValues(typeof(T)).Cast<T>()];
}
