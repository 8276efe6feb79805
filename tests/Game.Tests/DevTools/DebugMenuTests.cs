/*
 * Builds a container from the registry's widgets under a fresh canvas for each test, fills it, and
 * then flips toggles, moves sliders or changes the data behind the widgets. The widgets follow
 * their data as frames pass, so such a change is followed by Frame or Run before the asserts.
 * Pages write their callbacks to the shared m_heard; Press empties it before acting and Hears
 * after comparing, so each check sees just what came since. Shown and Texts read the labels on
 * display.
 */
namespace Mirelo.Tests;

/// <summary>Pages of their own on the menu's real widgets: who hears what and when, while things open and close.</summary>
public class DebugMenuTests : GameTest
{
    private readonly List<string> m_heard = [];
    private readonly MenuSection m_root;
    private readonly DefaultContainer m_menu;
    private readonly ScriptedPlayer m_player = new();

    public DebugMenuTests()
    {
        var registry = Resources.Require<DefaultContainerRegistry>("Debug/Widgets");
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        m_root = registry.debugMenuSection.Instantiate(canvas.Object);
        m_menu = new DefaultContainer(m_root, registry);
    }

    [Fact]
    public void APageIsToldOfEachChangeOnceAndSteppedInBetween()
    {
        m_menu.Section(new Page(m_heard, "A"));
        m_menu.Section(new Page(m_heard, "B"));
        Hears("A false", "A off", "B false", "B off"); // built open, then closed
        Frame();
        // A closed page is not stepped.
        Hears();

        // Opening calls OnEnable before OnEnabledChanged, and closing calls them the other way
        // round.
        Press("A");
        Hears("A on", "A true");
        Frame();
        Hears("A step");
        // The open neighbour is closed first, and fully, before B hears that it is on.
        Press("B");
        Hears("A false", "A off", "B on", "B true");
        // Hiding the whole menu counts as closing for the open page B. Showing it again opens B
        // without another press, and B hears so before any frame runs.
        m_root.Object.SetActive(false);
        Frame();
        Hears("B false", "B off");
        m_root.Object.SetActive(true);
        Hears("B on", "B true");
        Frame();
        Hears("B step");
        Press("B");
        Hears("B false", "B off");
    }

    [Fact]
    public void SectionsWithinAPageCloseOneAnotherWhereverTheyStand()
    {
        var isShown = true;
        // The three sections have different parents: the page itself, a row and a conditional
        // block. They must still form one group in which opening one closes the others.
        m_menu.Section("Page", page =>
        {
            page.Section("One", one => one.Label("in one"));
            page.Horizontal(row => row.Section("Two", two => two.Label("in two")));
            page.ShowIf(() => isShown, block => block.Section("Three", three => three.Label("in three")));
        });
        Press("Page");
        Press("One");
        Assert.Equal(["in one"], Shown("in "));
        Press("Two");
        Assert.Equal(["in two"], Shown("in "));
        Press("Three");
        Assert.Equal(["in three"], Shown("in "));

        // What is open outlives its page and the menu, but not its own toggle.
        Press("Page");
        Assert.Empty(Shown("in "));
        Press("Page");
        m_root.Object.SetActive(false);
        Frame();
        m_root.Object.SetActive(true);
        Frame();
        Assert.Equal(["in three"], Shown("in "));
        // Once the block with the toggle is hidden, the section forgets that it was open. It
        // therefore stays closed when the block returns.
        isShown = false;
        Frame();
        Frame();
        Assert.Empty(Shown("in "));
        isShown = true;
        Frame();
        Frame();
        Assert.Empty(Shown("in "));
    }

    [Fact]
    public void OnlyWhatIsDisplayedAsksForItsValue()
    {
        var (asked, isShown) = (0, false);
        // The getter counts its own calls, so asked tells how often the label wanted its value.
        m_menu.Section("Page", page => page.ShowIf(() => isShown, block => block.LabelValue("Asked", () => ++asked)));
        Run(0.1f);
        Press("Page");
        Run(0.1f);
        // Zero covers both cases: the page closed, and the page open with its block hidden.
        Assert.Equal(0, asked);
        isShown = true;
        Run(0.1f);
        // While displayed, the label asks again about once a frame, hence a range and not one
        // number.
        Assert.InRange(asked, 3, 6);
        Press("Page");
        var before = asked;
        Run(0.1f);
        Assert.Equal(before, asked);
    }

    [Fact]
    public void AHiddenBlockTakesNoRoom()
    {
        var isShown = false;
        m_menu.ShowIf(() => isShown, block => block.Button("hidden"));
        m_menu.Button("below");
        Run(0.1f);
        var place = TopOf("below");
        isShown = true;
        Run(0.1f);
        // Y grows upwards, so a button appearing above pushes "below" to a smaller Y. A shift of
        // more than 40 shows that the block takes real room.
        Assert.True(TopOf("below") < place - 40);
        isShown = false;
        Run(0.1f);
        Assert.Equal(place, TopOf("below"));
    }

    [Fact]
    public void AListKeepsTheBlocksOfWhatStays()
    {
        List<string> items = ["a", "b"];
        var built = new List<string>();
        // Each construction is noted in built, so a block that is built again would show up twice.
        m_menu.ShowForEach(items, (block, item) =>
        {
            built.Add(item);
            block.Section("item " + item, section => section.Label("in " + item));
        }, withBackground: true).ShowEverything(true);
        // Shows the blocks of all items at once, where a list otherwise shows the chosen one.
        Frame();
        Press("item b");
        // The list goes from a, b to c, b. Only c is built, b keeps its block with the open
        // section, and the display follows the list's new order.
        items.Insert(0, "c");
        items.Remove("a");
        Run(0.1f);
        Assert.Equal(["a", "b", "c"], built);
        Assert.Equal(["item c", "item b"], Shown("item "));
        Assert.Equal(["in b"], Shown("in "));
        items.Clear();
        Run(0.1f);
        // The beginning "i" covers both the "item" titles and the "in" labels. The check below
        // makes sure that the sections' containers went with them.
        Assert.Empty(Shown("i"));
        Assert.Empty(m_root.subSections.Children);
    }

    [Fact]
    public void AListShowsTheChosenItemAndBeginsWithTheFirst()
    {
        var chosen = new List<string>();
        // The callback also fires for the item chosen at the start, so "a" is heard before the
        // dropdown is touched.
        m_menu.ShowForEach<string>(["a", "b"], (block, item) => block.Label("in " + item), withBackground: false).OnValueChanged(chosen.Add);
        Run(0.1f);
        Assert.Equal(["in a"], Shown("in "));
        m_root.GetInChildren<Dropdown>()!.Index = 1;
        Run(0.1f);
        Assert.Equal(["in b"], Shown("in "));
        Assert.Equal(["a", "b"], chosen);
    }

    /// <summary>
    /// The last column is what the callback must have heard after the first frames, with null for
    /// nothing. Only 7 has to be written back, as 5; the third of 1 is shorter in the text but not
    /// in the value.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, "0.5", null)]
    [InlineData(1 / 3f, 1 / 3f, "0.33", null)]
    [InlineData(7f, 5f, "5", 5f)] // brought back into the range
    public void ASliderFollowsItsValueAndKeepsItInItsRange(float value, float shown, string text, float? written)
    {
        float? heard = null;
        // The bounds are given the wrong way round on purpose and must still mean 0 to 5. The
        // callback sets both heard and value, so the getter returns what was written.
        m_menu.FloatSlider(() => value).MinMax(5, 0).OnValueChanged(changed => value = (heard = changed).Value);
        Run(0.1f);
        var slider = m_root.GetInChildren<Slider>()!;
        Assert.Equal(shown, slider.Value);
        Assert.Equal(written, heard);
        Assert.Contains(text, Texts());
        heard = null;
        // A change from outside that lies within the range moves the slider without calling back.
        value = 2;
        Run(0.1f);
        Assert.Equal((2, null), (slider.Value, heard));
        // Moving the slider itself calls back at once, before any frame.
        slider.Value = 3;
        Assert.Equal((3, 3f), (value, heard));
    }

    [Fact]
    public void ANumberWithoutAGetterTellsEachOfItsChangesOnce()
    {
        var heard = new List<int>();
        // No getter is given, so the slider holds the number itself. The first cut from 150 to 100
        // is not told.
        var handle = m_menu.IntSlider(150).OnValueChanged(heard.Add);
        Run(0.1f);
        var slider = m_root.GetInChildren<Slider>()!;
        Assert.Equal(100, slider.Value);
        // 41.7 is rounded to 42. The narrower range set below then cuts that to 20, which is told
        // once although several frames pass.
        slider.Value = 41.7f;
        Run(0.1f);
        handle.MinMax(0, 20);
        Run(0.1f);
        Assert.Equal((20, "20"), (slider.Value, Texts()[^1]));
        Assert.Equal([42, 20], heard);
    }

    [Fact]
    public void ACheckBoxEchoesWhatOthersChange()
    {
        var (value, heard) = (true, new List<bool>());
        // The first value shown is no change, so nothing is heard until the getter's answer
        // differs.
        m_menu.CheckBox("box", () => value).OnValueChanged(heard.Add);
        Run(0.1f);
        Assert.Empty(heard);
        // Heard in turn: false from the getter, true from the press, and false again when the box
        // returns to the getter's value.
        value = false;
        Run(0.1f);
        Press("box"); // nobody takes the new value, so it goes back
        Run(0.1f);
        Assert.Equal([false, true, false], heard);
    }

    [Fact]
    public void ADropdownKeepsItsPlaceWhenItsOptionsChange()
    {
        List<string> options = ["a", "b", "c"];
        var (value, heard) = ("c", new List<string>());
        m_menu.Dropdown(() => value, options).CustomNaming(option => option.ToUpperInvariant()).OnValueChanged(changed => heard.Add(value = changed));
        Run(0.1f);
        Assert.Empty(heard);
        // The choice is kept by position: c at index 2 becomes d when that option is replaced.
        // When index 2 itself goes, the choice falls back to the first option.
        options[2] = "d";
        Run(0.1f);
        Assert.Equal("d", value);
        options.RemoveAt(2);
        Run(0.1f);
        Assert.Equal(["d", "a"], heard);
        // The custom naming alters the text alone: the callback heard "a" while "A" is displayed.
        Assert.Contains("A", Texts());
    }

    [Fact]
    public void ADropdownOfAnEnumerationOffersAllOfIt()
    {
        GubRaceID? heard = null;
        // 99 is not among the options, so the dropdown settles on Origin and says so through the
        // callback.
        m_menu.Dropdown((GubRaceID)99).OnValueChanged(race => heard = race);
        Run(0.1f);
        Assert.Equal(Enum.GetNames<GubRaceID>().Length, m_root.GetInChildren<Dropdown>()!.Options.Count);
        Assert.Equal(GubRaceID.Origin, heard);
    }

    [Fact]
    public void ButtonsActBeforeTheyHideTheMenu()
    {
        Settings.LoadBuiltIn();
        var menu = Resources.Require<Template<DebugMenuController>>("Debug/DebugMenu").Instantiate();
        // These buttons stand in m_menu, outside the controller's own menu, and yet one of them
        // must hide it.
        m_menu.Button("stay").OnClick(() => m_heard.Add("stay"));
        m_menu.Button("hide").HideMenuOnClick().OnClick(() => m_heard.Add($"hide {menu.IsDebugMenuShown()}"));
        menu.SetDebugMenuShown(true);
        Frame();
        Click("stay");
        Assert.True(menu.IsDebugMenuShown());
        Click("hide");
        Assert.False(menu.IsDebugMenuShown());
        // "hide True" shows that the click handler ran while the menu was still up, although the
        // hiding was requested first.
        Hears("stay", "hide True");
    }

    /// <summary>
    /// Flips the one toggle with this title, so a second press closes what the first opened. The
    /// frame before lets earlier changes be told, and clearing afterwards leaves only what this
    /// press causes.
    /// </summary>
    private void Press(string title)
    {
        Frame();
        m_heard.Clear();
        var toggle = Scenes.FindComponents<DefaultCheckBox>().Single(box => box.m_title.Text == title);
        toggle.m_toggle.IsOn = !toggle.m_toggle.IsOn;
    }

    /// <summary>
    /// Calls the button's handler directly, without a pointer and without letting a frame pass.
    /// </summary>
    private static void Click(string title) => Scenes.FindComponents<DefaultButton>().Single(button => button.m_titleText.Text == title).OnButtonClicked();

    /// <summary>
    /// Compares the full list in order, then empties it. Without arguments it asserts that nothing
    /// was heard.
    /// </summary>
    private void Hears(params string[] wanted)
    {
        Assert.Equal(wanted, m_heard);
        m_heard.Clear();
    }

    /// <summary>
    /// Runs a frame of the player first, so that the position is measured on the current layout.
    /// </summary>
    private float TopOf(string title)
    {
        m_player.Frame();
        return ScriptedPlayer.PointOn(m_root.Object.GetAllInChildren<Label>().Single(label => label.Text == title).Object).Y;
    }

    private List<string> Texts() => [.. m_root.Object.GetAllInChildren<Label>().Select(label => label.Text)];

    /// <summary>The displayed texts that begin so, from top to bottom.</summary>
    private List<string> Shown(string beginning)
    {
        // Brings the display up to date, so each call also moves the game on by a frame.
        Frame();
        return [.. Texts().Where(text => text.StartsWith(beginning, StringComparison.Ordinal))];
    }

    /// <summary>
    /// Notes each callback under the page's name. Pages given the same list show how their
    /// callbacks interleave.
    /// </summary>
    private sealed class Page(List<string> heard, string name) : ADebugMenu
    {
        public override string Name() => name;

        public override void Construct(IContainer container) => container.Label("page " + name);

        public override void Update() => heard.Add(name + " step");

        public override void OnEnable() => heard.Add(name + " on");

        public override void OnDisable() => heard.Add(name + " off");

        public override void OnEnabledChanged(bool enabled) => heard.Add($"{name} {(enabled ? "true" : "false")}");
    }
}
