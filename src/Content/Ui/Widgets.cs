namespace Mirelo.Content;

/// <summary>What the screens are put together from, in the game's look. Each method adds a widget to a parent and gives it back.</summary>
public static class Widgets
{
    /// <summary>The sheet of a popup with its title on a ribbon; a cross when there is something to call.</summary>
    public static Plate AddPopupSheet(this EngineObject parent, string title, float width, float height, Candy? ribbon = null, Action? closed = null)
    {
        var sheet = parent.AddPlate(PlateStyles.Popup).Size(width, height).Named("Sheet");
        // Its ends stay clear of the cross.
        sheet.AddTitleRibbon(title, ribbon ?? Candy.Berry, MathF.Min(width - (closed == null ? 60 : 180), 760)).At(Anchor.Top, 0, 62);
        if (closed != null)
            sheet.AddButton(ButtonStyles.Close, clicked: closed, icon: "Pictures/Icons/Close").Named("Close").At(Anchor.TopRight, 22, 22).Sound = "Back";
        return sheet;
    }

    public static Plate AddTitleRibbon(this EngineObject parent, string title, Candy candy, float width, float height = 124)
    {
        var ribbon = parent.AddPlate(PlateStyles.Ribbon(candy)).Size(width, height).Named("Ribbon");
        ribbon.AddLabel(title, TextStyles.Heading with { Size = height * 0.45f }).Named("Title").Moved(0, height * 0.04f).With(label => label.MaxWidth = width - height * 1.1f);
        return ribbon;
    }

    /// <summary>A progress bar with a text on it. Set its <see cref="Slider.Value"/> from 0 to 1.</summary>
    public static Slider AddBar(this EngineObject parent, Candy candy, float width, float height = 52, string text = "")
    {
        var groove = parent.AddPlate(PlateStyles.Groove).Size(width, height).Named("Bar");
        var track = groove.AddRect("Track").Fill(7);
        var fill = track.AddPlate(PlateStyles.Filling(candy)).Fill().Named("Fill");
        groove.AddLabel(text, TextStyles.Number with { Size = height * 0.62f }).Named("Text");
        var bar = groove.Object.Add<Slider>();
        (bar.Fill, bar.Interactable, bar.GreysWhenOff) = (fill.UiRect, false, false);
        // On a button it leaves the pointer to that.
        groove.Object.Add<CanvasGroup>().BlocksInput = false;
        return bar;
    }

    public static Slider AddSlider(this EngineObject parent, Candy candy, float width, Action<float>? changed = null)
    {
        var slider = parent.AddRect("Slider").Size(width, 72).Object.Add<Slider>();
        var groove = slider.AddPlate(PlateStyles.Groove).FillWidth(Anchor.Center, 36);
        var track = groove.AddRect("Track").Fill(6);
        slider.Fill = track.AddPlate(PlateStyles.Filling(candy)).Fill().UiRect;
        var path = slider.AddRect("Path").Fill(30, 0, 30, 0);
        slider.Handle = path.AddPlate(PlateStyles.Knob).Size(68, 72).Named("Handle").UiRect;
        if (changed != null)
            slider.Changed += changed;
        return slider;
    }

    /// <summary>A switch that slides from grey to green.</summary>
    public static Toggle AddSwitch(this EngineObject parent, bool isOn, Action<bool>? changed = null)
    {
        var toggle = parent.AddRect("Switch").Size(140, 72).Object.Add<Toggle>();
        toggle.OnLook = Look(PlateStyles.SwitchOn, Anchor.Right, "On");
        toggle.OffLook = Look(PlateStyles.SwitchOff, Anchor.Left, "Off");
        toggle.SetWithoutNotify(isOn);
        if (changed != null)
            toggle.Changed += changed;
        return toggle;

        SceneObject Look(PlateStyle style, Vector2 side, string name)
        {
            var groove = toggle.AddPlate(style).Fill(0, 6, 0, 6).Named(name);
            groove.AddPlate(PlateStyles.Knob).Size(68, 72).At(side, side.X == 0 ? -4 : 4, 0);
            return groove.Object;
        }
    }

    /// <summary>The ear of a page. Put the row of tabs before the sheet, which then covers their lower ends.</summary>
    public static Button AddTab(this EngineObject parent, string text, bool isOpen, Action? clicked = null)
    {
        var tab = parent.AddPlate(PlateStyles.Tab(isOpen ? Candy.Gold : Candy.Sky)).Size(230, isOpen ? 124 : 112).Named(text);
        tab.AddLabel(text, TextStyles.Number).At(Anchor.Top, 0, -20).With(label => label.MaxWidth = 190);
        var button = tab.Object.Add<Button>(made => made.Squashes = false);
        if (clicked != null)
            button.Clicked += clicked;
        return button;
    }

    /// <summary>A small number on something's upper right corner.</summary>
    public static Plate AddBadge(this EngineObject parent, string text)
    {
        var badge = parent.AddPlate(PlateStyles.Badge).Size(56, 56).At(Anchor.TopRight, 18, 18).Named("Badge");
        badge.CatchesPointer = false;
        badge.AddLabel(text, TextStyles.Number with { Size = 32 }).With(label => label.MaxWidth = 44);
        return badge;
    }

    /// <summary>A badge that stays hidden until there is something new.</summary>
    public static AttentionMark AddAttentionMark(this EngineObject parent, string text = "!")
    {
        var holder = parent.AddRect("Attention").Fill();
        var badge = holder.AddBadge(text);
        badge.Object.Add<Breathing>();
        return holder.Object.Add<AttentionMark>(mark => (mark.m_container, mark.m_markText) = (badge.Object, badge.GetInChildren<Label>()));
    }

    /// <summary>How much the player has of something: the icon stands out of a dark pill, a plus at its end leads to more.</summary>
    public static Label AddCounter(this EngineObject parent, string icon, string amount, Action? more = null)
    {
        var pill = parent.AddPlate(PlateStyles.Glass).Size(more == null ? 220 : 264, 60).Named("Counter");
        pill.AddImage(icon, 84).At(Anchor.Left, -26, 0).Named("Icon");
        var label = pill.AddLabel(amount, TextStyles.Number).Fill(62, 0, more == null ? 22 : 66, 0).Named("Amount");
        label.AutoSizes = true;
        label.MaxFontSize = label.Style.Size;
        if (more != null)
            pill.AddButton(ButtonStyles.Plus, clicked: more, icon: "Pictures/Icons/Plus").At(Anchor.Right, 8, 0).Named("More");
        return label;
    }

    /// <summary>A speech bubble as high as its text. Its tail points out of one side, for instance Anchor.Bottom.</summary>
    public static Plate AddBubble(this EngineObject parent, string text, Vector2 tailSide, float width = 420)
    {
        var bubble = parent.AddPlate(PlateStyles.Bubble).Named("Bubble");
        bubble.CatchesPointer = false;
        bubble.Object.Add<ColumnLayout>(column =>
        {
            column.Padding = new Border(30, 24, 30, 24);
            column.FitWidth = column.FitHeight = true;
        });
        bubble.AddLabel(text, TextStyles.Text with { Size = 36 }).Named("Text").Width(width - 60);
        bubble.AddTail(tailSide);
        return bubble;
    }

    /// <summary>One more tail; a bubble with four shows the one it needs.</summary>
    public static Image AddTail(this Plate bubble, Vector2 side)
    {
        var tail = bubble.AddImage("Pictures/Widgets/BubbleTail").Named("Tail");
        tail.Object.Add<LayoutItem>().Ignored = true;
        var outwards = side - Anchor.Center;
        var rect = tail.UiRect;
        rect.AnchorMin = rect.AnchorMax = side;
        rect.AnchoredPosition = outwards * 2 * (tail.UiRect.Size.Y / 2 - 10);
        tail.Object.LocalRotation = MathF.Atan2(outwards.Y, outwards.X) * 180 / MathF.PI + 90;
        return tail;
    }

    public static TextField AddTextField(this EngineObject parent, string placeholder, float width, int maxLength = 0)
    {
        var plate = parent.AddPlate(PlateStyles.Field).Size(width, 84).Named("Text field");
        var window = plate.AddRect("Window").Fill(26, 4, 26, 4);
        window.Object.Add<Mask>();
        var field = plate.Object.Add<TextField>(made => made.MaxLength = maxLength);
        field.Placeholder = window.AddLabel(placeholder, TextStyles.Text with { Size = 36, Face = "#5A3550BF" }).At(Anchor.Left);
        field.Label = window.AddLabel("", TextStyles.Text with { Size = 36 }).At(Anchor.Left);
        return field;
    }

    /// <summary>For longer texts; they wrap and scroll.</summary>
    public static TextField AddTextArea(this EngineObject parent, string placeholder, float width, float height, int maxLength = 0)
    {
        var field = parent.AddTextField(placeholder, width, maxLength).Height(height);
        field.HasLines = true;
        field.Label!.Object.Parent!.UiRect!.Stretch(26, 16, 26, 16);
        foreach (var label in new[] { field.Label, field.Placeholder! })
            label.At(Anchor.TopLeft).Width(width - 60).Align = Anchor.TopLeft;
        return field;
    }

    public static Dropdown AddDropdown(this EngineObject parent, IReadOnlyList<string> options, int index, float width, Action<int>? changed = null)
    {
        var plate = parent.AddPlate(PlateStyles.Field).Size(width, 84).Named("Dropdown");
        var dropdown = plate.Object.Add<Dropdown>();
        dropdown.Style = DropdownStyles.Cream;
        dropdown.Caption = plate.AddLabel("", TextStyles.Text with { Size = 36 }).Fill(26, 0, 76, 0).With(label => label.Align = Anchor.Left);
        plate.AddImage("Pictures/Widgets/Down", 44).At(Anchor.Right, -20, 0);
        dropdown.Options = options;
        dropdown.SetWithoutNotify(index);
        if (changed != null)
            dropdown.Changed += changed;
        return dropdown;
    }

    /// <summary>A bar at the right edge of a scroll view's parent.</summary>
    public static ScrollBar AddScrollBar(this EngineObject parent, ScrollView view)
    {
        var bar = parent.AddPlate(PlateStyles.ScrollGroove).Named("Scroll bar").Object.Add<ScrollBar>();
        var rect = bar.UiRect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Anchor.BottomRight, Anchor.TopRight, Anchor.Right);
        (rect.SizeDelta, rect.AnchoredPosition) = (new Vector2(18, -24), new Vector2(-10, 0));
        bar.Handle = bar.AddPlate(PlateStyles.ScrollHandle).Fill().UiRect;
        bar.View = view;
        return bar;
    }
}
