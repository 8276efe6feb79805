namespace Mirelo;

/// <summary>The button that starts a match. On the main menu it can be pressed while the selected place can be played.</summary>
public class MenuPlayButton : Component
{
    public ClipPlayer m_animation = null!;
    public Button m_button = null!;
    public SceneObject? m_playButtonLeaderboardPart;
    public Label? m_energyCost;

    /// <summary>In a popup, the popup alone says whether it can be pressed.</summary>
    public bool m_followsSelection = true;

    public void UpdateState(bool isComingSoonSelected, int worldIndex)
    {
        if (m_followsSelection)
            SetEnabled(HexMapSettings.IsEnabled
                ? HexMapProgress.CanPlaySelectedCell()
                : !isComingSoonSelected && MetagameInfo.Instance.PlayerProgress.IsWorldUnlocked(worldIndex));
    }

    public void SetEnabled(bool active) => m_button.Interactable = active;

    /// <summary>The badge tells that the match will count for the contest.</summary>
    public void UpdateLeaderboardVisuals() => m_playButtonLeaderboardPart?.SetActive(LeaderboardManager.Instance.IsLeaderboardActive()
        && MetagameInfo.Instance.CurrencyManager.CanSpend(CurrencyType.LeaderboardToken, Settings.energy.matchEnergyCost));

    /// <summary>The worlds of the linear map lie in a carousel; the one in front is played.</summary>
    public void OnCarouselIndexChanged(int index, bool isComingSoonSelected)
    {
        if (HexMapSettings.IsEnabled)
            return;
        if (!isComingSoonSelected)
            MetagameInfo.Instance.SetSelectedWorldId(MetagameInfo.Instance.WorldsData.GetWorldIdByIndex(index));
        UpdateState(isComingSoonSelected, index);
    }

    public float GetAnimationLength() => m_animation.Clips[0].Length;

    public void PlayAnimation() => m_animation.Play();

    protected override void OnEnabled()
    {
        this.Hear<OnHexMapSelectedCellChanged>(OnSelectedCellChanged);
        this.Hear<OnHexMapUpdatePlayButtonSelectedCellChanged>(OnSelectedCellUpdated);
    }

    protected override void OnStart()
    {
        UpdateState(isComingSoonSelected: false, MetagameInfo.Instance.GetSelectedWorldInd());
        UpdateLeaderboardVisuals();
        if (m_energyCost != null)
            m_energyCost.Text = $"{Settings.energy.matchEnergyCost}";
    }

    /// <summary>Contests begin and end, and tokens come, while the player looks on.</summary>
    protected override void OnFrame() => UpdateLeaderboardVisuals();

    private void OnSelectedCellChanged(OnHexMapSelectedCellChanged message) => UpdateState(isComingSoonSelected: false, 0);

    private void OnSelectedCellUpdated(OnHexMapUpdatePlayButtonSelectedCellChanged message) => UpdateState(isComingSoonSelected: false, 0);
}
