namespace Mirelo;

/// <summary>
/// Tells what awaits the player in a cell of the map: the own Gub and how hard it gets, the opponents, what a win brings and
/// the cell's prize. From here the battle starts, or the player goes to change the Gub.
/// </summary>
public partial class PopupPreMatch : SimplePopup
{
    public Label m_headerText = null!;
    public string m_headerStringKey = "";
    public PopupPreMatchPlayerPanel m_playerPanel = null!;
    public PopupPreMatchEnemiesPanel m_enemiesPanel = null!;
    public PopupPreMatchRewardsPanel m_rewardsPanel = null!;
    public PopupPreMatchHexRewardPanel m_hexRewardPanel = null!;

    /// <summary>The battle's rules; "{0}" stands for the mode's name.</summary>
    public Image m_modeImage = null!;
    public string m_modePicturePath = "";
    public Label m_modeName = null!;

    public MenuPlayButton m_playBtn = null!;
    public Label? m_debug;
    public Template<OutOfEnergyPopup>? m_energyPopup;
    public Template<MaxMasteryPopup>? m_maxMasteryPopup;

    /// <summary>Where those two hang; the nearest rectangle above when none is set.</summary>
    public SceneObject? m_popupsContainer;

    // Off after the first decision, for good.
    private bool m_buttonsResponsive = true;
    private HexMapMatchData m_matchData = null!;
    private string m_reason = "";

    public void Init(HexMapMatchData matchData, string reason)
    {
        (m_matchData, m_reason) = (matchData, reason);
        m_headerText.Say(m_headerStringKey);
        ShowMode(matchData.cellConfig.gameMode);
        m_playerPanel.Init(matchData.difficulty, matchData.playerData);
        if (matchData.enemiesKnown)
            m_enemiesPanel.Init(matchData.enemiesData);
        else
            m_enemiesPanel.Init(matchData.minPower, matchData.maxPower);
        if (matchData.hexReward == null && matchData.matchRewards.Count == 0)
            m_enemiesPanel.Object.UiRect!.AnchoredPosition *= Vector2.UnitY;
        m_rewardsPanel.Init(matchData.matchRewards, matchData.rewardSpread, popupHasHexReward: matchData.hexReward != null);
        m_hexRewardPanel.Init(matchData.hexReward);
        m_playBtn.SetEnabled(matchData.unlocked);
        SendAnayticsEventData("Play");
        m_debug?.Object.SetActive(App.IsDevelopmentBuild);
        m_debug?.Text = $"{matchData.cellConfig.islandId} ({matchData.cellConfig.position.x},{matchData.cellConfig.position.y})";
    }

    public void OnPlayPressed()
    {
        if (!m_buttonsResponsive)
            return;
        if (EnergyManager.Instance.currentEnergy < Settings.energy.matchEnergyCost)
        {
            m_energyPopup?.Instantiate(CheckAndSetPopupContainer());
            return;
        }
        SelectShownCell();
        if (!MasteryManager.IsWorthChangingGub(MetagameInfo.Instance.PlayerGubSelected))
        {
            m_buttonsResponsive = false;
            StartGameDelayed();
            return;
        }
        m_maxMasteryPopup?.Instantiate(CheckAndSetPopupContainer()).SetOnUpgradeClickedAction(ComeBackHere);
    }

    public void OnGubSelectPressed()
    {
        if (!m_buttonsResponsive)
            return;
        m_buttonsResponsive = false;
        SelectShownCell();
        EventManager.Instance.Raise(new ShouldOpenGubSelect());
        ComeBackHere();
    }

    public override void CloseOrOkClicked()
    {
        EventManager.Instance.Raise(new PrematchPopupClosed());
        SendAnayticsEventData("Close");
        base.CloseOrOkClicked();
    }

    /// <summary>The main menu answers by starting the battle.</summary>
    private void StartGameDelayed()
    {
        m_playBtn.PlayAnimation();
        EventManager.Instance.Raise(new ShouldStartGameplay());
    }

    /// <summary>The popup may tell of another cell than the selected one, and the battle is fought in that.</summary>
    private void SelectShownCell()
    {
        var before = HexMapProgress.GetSelectedMapConfig();
        if (before == m_matchData.cellConfig)
            return;
        HexMapProgress.SelectCell(m_matchData.cellConfig);
        EventManager.Instance.Raise(new OnHexMapSelectedCellChanged { from = before, to = m_matchData.cellConfig });
    }

    /// <summary>The main menu opens the popup again when the player returns with another Gub.</summary>
    private static void ComeBackHere() => Preferences.SetInt(PreferenceKeys.ShowPrematchInfoPopupOnMenuStart, 1);

    private void ShowMode(GameModeType mode)
    {
        m_modeImage.Sprite = Resources.Load<Sprite>(string.Format(m_modePicturePath, mode));
        m_modeName.Say(mode == GameModeType.Classic ? "MRL_STR_GAME_MODE_CLASSIC" : GameModePrematchPopup.GetTitleKey(mode));
    }

    private SceneObject? CheckAndSetPopupContainer()
    {
        m_popupsContainer ??= Object.Parent?.GetInParents<UiRect>()?.Object;
        if (m_popupsContainer == null)
            Log.Error("Couldn't find popup container in parent");
        return m_popupsContainer;
    }
}
