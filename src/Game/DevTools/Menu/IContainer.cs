namespace Mirelo;

/// <summary>
/// Describes the widgets of a page, from top to bottom. What gets a getter follows it in each frame in which it is displayed;
/// what changes in a widget goes to its OnValueChanged.
/// <code>
/// container.LabelValue("Balance", () => wallet.GetStoredAmount(CurrencyType.Soft));
/// container.Button("Add 100").OnClick(() => Add(100));
/// container.ShowIf(() => IsInBattle, battle => battle.Label("Fight!"));
/// </code>
/// </summary>
public interface IContainer
{
    ILabel Label(string text);

    ILabelWithValue<T> LabelValue<T>(string key, T value);

    ILabelWithValue<T> LabelValue<T>(string key, Func<T> value);

    IFloatSlider FloatSlider(float currentValue);

    IFloatSlider FloatSlider(Func<float> valueGetter);

    IIntSlider IntSlider(int currentValue);

    IIntSlider IntSlider(Func<int> valueGetter);

    IButton Button(string title);

    ICheckBox ToggleButton(string title, bool value);

    ICheckBox ToggleButton(string title, Func<bool> valueGetter);

    ICheckBox CheckBox(string title, bool value);

    ICheckBox CheckBox(string title, Func<bool> valueGetter);

    /// <summary>All values of an enumeration.</summary>
    IDropdown<T> Dropdown<T>(T value);

    IDropdown<T> Dropdown<T>(Func<T> valueGetter);

    /// <summary>The list may change later; the widget notices.</summary>
    IDropdown<T> Dropdown<T>(T value, IList<T> options);

    IDropdown<T> Dropdown<T>(Func<T> valueGetter, IList<T> options);

    /// <summary>A page: a toggle here and a panel that it opens.</summary>
    void Section(ADebugMenu section);

    /// <summary>A toggle here and a panel that it opens; within one section only one of them is open.</summary>
    void Section(string name, Action<IContainer> sectionConstructor);

    /// <summary>A block for each item of a list that may change later. Items are distinct.</summary>
    IShowForEach<T> ShowForEach<T>(IList<T> values, Action<IContainer, T> sectionConstructor, bool withBackground) where T : notnull;

    /// <summary>A block that is built now and shown while the condition holds.</summary>
    void ShowIf(Func<bool> condition, Action<IContainer> sectionConstructor);

    void Horizontal(Action<IContainer> sectionConstructor);

    void WithBackground(Action<IContainer> sectionConstructor);

    void Separator();

    void HideMenu();
}
