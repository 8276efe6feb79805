/*
 * Pages through an explanation of the map change, one text and one picture per page. Setup picks
 * the lists for the direction and returns to the first page; PreShowPopup then draws it, and the
 * back and forward buttons go through Turn to ShowStep. The complete button, offered on the last
 * page, hides the popup.
 */
namespace Mirelo;

/// <summary>Explains the change of the map, page by page.</summary>
public class HexMapMigrationPopup : SceneSimplePopup
{
    public const string SCENE_NAME = "HexMapMigrationPopup";

    private const string m_analyticsStepPrefix = "Intro_";

    public Button m_backButton = null!;
    public Button m_forwardButton = null!;
    public Button m_completeButton = null!;
    public Label m_titleText = null!;
    public Label m_descriptionText = null!;
    public Image m_mainImage = null!;

    /// <summary>One for each page.</summary>
    public List<Plate> m_listDots = [];
    public Color m_pageSelectedColor = Color.Black;
    public Color m_pageUnSelectedColor = Color.White;

    // For each direction a title, and for each page a text and a picture.
    public string m_localizationHexMapIntroTitleId = "";
    public string m_localizationOldMapIntroTitleId = "";
    /// <summary>
    /// Texts and pictures are paired by index, so each picture list needs at least as many entries
    /// as the text list of its direction.
    /// </summary>
    public List<string> m_listLocalizationHexMapIntroIds = [];
    public List<string> m_listLocalizationOldMapIntroIds = [];
    public List<Sprite> m_listHexMapIntroSprites = [];
    public List<Sprite> m_listOldMapIntroSprites = [];

    private List<string> m_currentListLocalizationStepIds = [];
    private List<Sprite> m_currentListSpriteSteps = [];
    private int m_currentIndex;

    /// <summary>
    /// The number of texts sets the number of pages: three texts give 2. An empty list gives -1,
    /// and ShowStep needs at least one page.
    /// </summary>
    private int LastIndex => m_currentListLocalizationStepIds.Count - 1;

    public void Setup(HexMapMigrationType type)
    {
        // Any type other than HexMapIntro gets the old map's title and pages.
        var toHexMap = type == HexMapMigrationType.HexMapIntro;
        m_titleText.Say(toHexMap ? m_localizationHexMapIntroTitleId : m_localizationOldMapIntroTitleId);
        m_currentListLocalizationStepIds = toHexMap ? m_listLocalizationHexMapIntroIds : m_listLocalizationOldMapIntroIds;
        m_currentListSpriteSteps = toHexMap ? m_listHexMapIntroSprites : m_listOldMapIntroSprites;
        m_currentIndex = 0;
    }

    protected override void ManageButtonListeners(bool add)
    {
        if (add)
        {
            m_backButton.Clicked += OnBackButtonClicked;
            m_forwardButton.Clicked += OnForwardButtonClicked;
            m_completeButton.Clicked += Hide;
            return;
        }
        // Removes the listeners of these buttons wholesale, so a handler attached elsewhere would
        // go with them.
        foreach (var button in new[] { m_backButton, m_forwardButton, m_completeButton })
            button.RemoveAllListeners();
    }

    protected override void PreShowPopup() => ShowStep();

    private void OnBackButtonClicked() => Turn(m_backButton, by: -1);

    private void OnForwardButtonClicked() => Turn(m_forwardButton, by: 1);

    private void Turn(Button button, int by)
    {
        Tween.Pop(button.Object);
        // The button pops even when there is no page to turn to. With three pages, forward from
        // index 2 would reach 3, beyond LastIndex, so the page stays.
        if (m_currentIndex + by < 0 || m_currentIndex + by > LastIndex)
            return;
        m_currentIndex += by;
        ShowStep();
    }

    private void ShowStep()
    {
        // The first page has no back button, and the complete button takes the place of forward on
        // the last. A single page shows only complete.
        m_backButton.Object.SetActive(m_currentIndex > 0);
        m_forwardButton.Object.SetActive(m_currentIndex < LastIndex);
        m_completeButton.Object.SetActive(m_currentIndex == LastIndex);
        m_descriptionText.Say(m_currentListLocalizationStepIds[m_currentIndex]);
        m_mainImage.Sprite = m_currentListSpriteSteps[m_currentIndex];
        Tween.Pop(m_mainImage.Object, strength: 0.08f);
        // Loops over the dots rather than the pages: surplus dots stay in the unselected colour,
        // and with too few the later pages have none marked.
        for (var i = 0; i < m_listDots.Count; i++)
            m_listDots[i].Style = m_listDots[i].Style with { Face = i == m_currentIndex ? m_pageSelectedColor : m_pageUnSelectedColor };
        // Counts from one with two digits, so index 0 is reported as "Intro_01". Each display is
        // reported, including a return to an earlier page.
        AnalyticsController.Instance.OnPopupMigrationShown($"{m_analyticsStepPrefix}{m_currentIndex + 1:00}");
    }
}
