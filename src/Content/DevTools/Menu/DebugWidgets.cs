/*
 * Builds the templates from which the developers' menu makes its widgets. Make hands them over in
 * one registry: short ones are written in place, longer ones are static fields, and
 * DebugMenuTemplate gives the section. A template's code gets a root, gives it a size or a column,
 * adds the widget's component and fills that component's fields with the labels and controls made
 * beside it. The controls' events go to the component's own handlers, so no values are kept here.
 */
namespace Mirelo.Content;

/// <summary>What the pages of the developers' menu are put together from. All of them are as wide as their column.</summary>
internal static class DebugWidgets
{
    [Asset("Debug/Widgets")]
    public static DefaultContainerRegistry Make() => new()
    {
        button = s_button,
        checkBox = s_checkBox,
        toggleButton = s_toggleButton,
        floatSlider = new("Slider", root => root.Add<DefaultFloatSlider>(made => AddSlider(made, whole: false))),
        intSlider = new("Slider", root => root.Add<DefaultIntSlider>(made => AddSlider(made, whole: true))),
        label = new("Label", root => root.Add<DefaultLabel>(made => made.m_text = AddText(root))),
        labelWithValue = s_labelWithValue,
        dropdown = s_dropdown,
        separator = new("Separator", root => root.AddRoot().Height(14).AddColor(Color.FromHex("#6A59A8")).FillWidth(Anchor.Center, 3)),
        emptyContainerIf = new("If", root =>
        {
            // The other containers name the root itself as their content. This one holds its
            // children in a nested object with a column of its own, apart from the root, which
            // keeps the component and its LayoutItem.
            AddColumn(root);
            root.Add<EmptyContainerIf>(block =>
            {
                block.content = AddColumn(root.AddRect("Content").Object).Object;
                block.layoutElement = root.Add<LayoutItem>();
            });
        }),
        emptyContainerBackground = new("Background", root =>
        {
            root.Add<Plate>().Style = DebugStyles.Block;
            AddColumn(root).Padding = new Border(12, 12, 12, 12);
            root.Add<EmptyContainer>().content = root;
        }),
        emptyContainerHorizontal = new("Row", root =>
        {
            root.AddRoot();
            // AddRoot gives a height of 58 to start with; FitHeight then lets EvenRow's Measure
            // set it, to that of the highest child.
            root.Add<EvenRow>(row => (row.Spacing, row.FitHeight) = (8, true));
            root.Add<EmptyContainer>().content = root;
        }),
        emptyContainerVertical = new("Column", root =>
        {
            AddColumn(root);
            root.Add<EmptyContainer>().content = root;
        }),
        customCallbacks = new("Callbacks", root =>
        {
            // An ignored item takes no room in the column, so this widget, which gets nothing to
            // draw here, leaves no gap.
            root.AddRoot().Object.Add<LayoutItem>().Ignored = true;
            root.Add<CustomCallbacksComponent>();
        }),
        debugMenuSection = DebugMenuTemplate.Section,
    };

    private static readonly Template<DefaultButton> s_button = new("Button", root =>
    {
        root.Add<Plate>().Style = DebugStyles.Button;
        root.AddRoot();
        root.Add<DefaultButton>(button =>
        {
            button.m_titleText = AddCaption(root, Anchor.Center, 16, 16);
            root.Add<Button>().Clicked += button.OnButtonClicked;
        });
    });

    private static readonly Template<DefaultCheckBox> s_checkBox = new("Check Box", root =>
    {
        root.AddRoot();
        var box = root.AddPlate(DebugStyles.Box).Size(44, 44).At(Anchor.Left, 8, 0);
        // The Toggle sits on the root, so the box must not keep the presses that land on it.
        box.CatchesPointer = false;
        // Nothing is passed for off, as the empty box shows it. The text starts at 68, which is 16
        // past the box's right edge at 8 + 44 = 52.
        AddToggle(root, on: box.AddImage("Pictures/Icons/Check", 36).Object, off: null, textStart: 68);
    });

    private static readonly Template<DefaultCheckBox> s_toggleButton = new("Toggle", root =>
    {
        root.AddRoot();
        // Arguments are evaluated first, so both plates are there before AddToggle adds the
        // caption, which therefore lies on top of them.
        AddToggle(root, on: root.AddPlate(DebugStyles.Open).Fill().Object, off: root.AddPlate(DebugStyles.Closed).Fill().Object, textStart: 18);
    });

    private static readonly Template<DefaultLabelWithValue> s_labelWithValue = new("Value", root =>
    {
        root.AddRoot().Height(42);
        root.Add<DefaultLabelWithValue>(label =>
        {
            // Both captions fill the row at first. Moving one anchor of each to the middle gives
            // the key the left half and the value the right, whatever the row's width.
            label.keyText = AddCaption(root, Anchor.Left, 8, 0);
            label.keyText.Style = DebugStyles.Key;
            label.keyText.UiRect.AnchorMax = new Vector2(0.5f, 1);
            label.valueText = AddCaption(root, Anchor.Right, 10, 8);
            label.valueText.UiRect.AnchorMin = new Vector2(0.5f, 0);
        });
    });

    private static readonly Template<DefaultDropdown> s_dropdown = new("Dropdown", root =>
    {
        root.AddRoot();
        root.Add<Plate>().Style = DebugStyles.Box;
        root.AddImage("Pictures/Widgets/Down", 32).At(Anchor.Right, -14, 0);
        root.Add<DefaultDropdown>(made =>
        {
            // The caption ends 56 from the right edge, clear of the arrow, which takes up 14 + 32
            // = 46.
            made.dropdown = root.Add<Dropdown>(dropdown => (dropdown.Caption, dropdown.Style) = (AddCaption(root, Anchor.Left, 16, 56), DebugStyles.Dropdown));
            made.dropdown.Changed += made.OnSelectedIndexChanged;
        });
    });

    /// <summary>A widget's own rectangle.</summary>
    public static UiRect AddRoot(this SceneObject root) => (root.UiRect ?? root.Add<UiRect>()).Size(100, DebugStyles.RowHeight);

    private static void AddToggle(SceneObject root, SceneObject on, SceneObject? off, float textStart) => root.Add<DefaultCheckBox>(box =>
    {
        box.m_title = AddCaption(root, Anchor.Left, textStart, 12);
        box.m_toggle = root.Add<Toggle>(toggle => (toggle.OnLook, toggle.OffLook) = (on, off));
        box.m_toggle.Changed += box.OnToggleValueChanged;
    });

    private static void AddSlider<T>(DefaultSlider<T> made, bool whole) where T : struct, INumber<T>
    {
        const float valueWidth = 110;
        var root = made.Object;
        root.AddRoot();
        var slider = root.AddSlider(Candy.Sky, 100, made.OnSliderValueChanged).Fill(8, 0, valueWidth, 0);
        slider.WholeNumbers = whole;
        slider.Handle!.Size(52, 52).Object.Get<Plate>()!.Style = DebugStyles.Handle;
        made.m_slider = slider;
        made.m_valueText = AddCaption(root, Anchor.Right, 0, 8);
        // A caption spans its parent, so its left side is anchored to the right edge here and then
        // set back by valueWidth, into the strip that the slider leaves free. With 8 kept at the
        // right, the number gets 110 - 8 = 102.
        made.m_valueText.UiRect.AnchorMin = Anchor.BottomRight;
        made.m_valueText.UiRect.OffsetMin = new Vector2(-valueWidth, 0);
    }

    /// <summary>One line that gets smaller where it doesn't fit.</summary>
    private static Label AddCaption(SceneObject parent, Vector2 align, float left, float right) => parent.AddLabel("", DebugStyles.Text).Fill(left, 0, right, 0).With(label =>
    {
        (label.Align, label.IsPlain, label.Wraps, label.AutoSizes) = (align, true, false, true);
        (label.MinFontSize, label.MaxFontSize) = (14, DebugStyles.Text.Size);
    });

    private static Label AddText(SceneObject root)
    {
        // Unlike a caption, this text isn't shrunk: the label takes the height it needs, and the
        // column makes the root as high as that plus the padding.
        AddColumn(root).Padding = new Border(8, 4, 8, 0);
        return root.AddChild<Label>(label => (label.Style, label.Align, label.FitHeight) = (DebugStyles.Text, Anchor.Left, true));
    }

    private static ColumnLayout AddColumn(SceneObject thing) =>
        thing.Add<ColumnLayout>(column => (column.Spacing, column.StretchAcross, column.FitHeight) = (8, true, true));
}
