/*
 * Holds the templates that DefaultContainer instantiates for each widget, block and section, and
 * from which DebugMenuController makes the root.
 */
namespace Mirelo;

/// <summary>The templates of all widgets of the developers' menu.</summary>
public class DefaultContainerRegistry : SettingsAsset
{
    public required Template<DefaultButton> button;
    public required Template<DefaultCheckBox> checkBox;
    /// <summary>
    /// Has the same component type as checkBox, so only the template tells the two apart. It also
    /// opens each section.
    /// </summary>
    public required Template<DefaultCheckBox> toggleButton;
    public required Template<DefaultFloatSlider> floatSlider;
    public required Template<DefaultIntSlider> intSlider;
    public required Template<DefaultLabel> label;
    public required Template<DefaultLabelWithValue> labelWithValue;
    public required Template<DefaultDropdown> dropdown;
    public required Template separator;
    /// <summary>
    /// The only block whose component checks a condition; the three below just offer a content
    /// object.
    /// </summary>
    public required Template<EmptyContainerIf> emptyContainerIf;
    public required Template<EmptyContainer> emptyContainerBackground;
    public required Template<EmptyContainer> emptyContainerHorizontal;
    public required Template<EmptyContainer> emptyContainerVertical;
    public required Template<CustomCallbacksComponent> customCallbacks;
    public required Template<MenuSection> debugMenuSection;
}
