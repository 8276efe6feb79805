/*
 * Ties a reusable view to the config of one cell and draws it from the player's progress. Whoever
 * takes the view sets config and calls Initialize, or OnStart does it if that hasn't happened;
 * Clear tidies up before the view is given back. Initialize fills plates, icons and segments
 * through ShowContent, then leaves the clip to the SetToAppropriate methods. Later changes come
 * from presses, from the transitions and from the three events subscribed to in OnEnabled.
 */
namespace Mirelo;

/// <summary>
/// A cell of the map: a battle that takes some wins, or a prize. It keeps no state of its own but derives its looks from the
/// player's record, each time. How it looks stands in HexMapCell.Looks.cs, how it changes in HexMapCell.Transitions.cs, what a
/// press does in HexMapCell.Presses.cs.
/// </summary>
public partial class HexMapCell : HexMapAnimationBehaviour
{
    public HexMapSettings m_hexMapSettings = null!;
    public HexMapVisualSettings m_hexMapVisualSettings = null!;
    public Image m_worldIconLocked = null!;
    public Image m_worldIconUnlocked = null!;
    public float m_worlIconUnlockedCompletedAlpha = 0.54902f;

    /// <summary>Of a cell that is only a prize, and of a battle that has one.</summary>
    public RewardCommonVisual m_rewardPlateBig = null!;
    public RewardCommonVisual m_rewardPlateSmall = null!;
    public SceneObject m_smallRewardContainer = null!;

    public Button m_mainButton = null!;
    public MapTouch m_mapTouch = null!;
    public HexMapCellClips m_clips = null!;
    public SceneObject m_defaultPlate = null!;
    public SceneObject m_selectedPlate = null!;
    public SceneObject m_lockedPlate = null!;
    public HexMapCellSegments m_hexMapCellSegments = null!;

    /// <summary>Set by whoever takes the view.</summary>
    public HexMapCellConfig? config;

    public UiRect? m_infoButton;
    public Button? m_infoButtonTouchable;
    public Label m_newText = null!;
    public Color m_smallRewardPlateColor = Color.White;
    public Image? m_smallRewardPlateImage;
    public List<SceneObject> m_listActivateOnReset = [];
    public List<SceneObject> m_listDeactivateOnReset = [];
    public Label? m_mmrInfo;

    /// <summary>
    /// Keeps OnStart from building the view again when its taker has already done so. Clear doesn't
    /// reset it, so a reused view needs its own call of Initialize.
    /// </summary>
    private bool m_isInitialized;
    /// <summary>
    /// Kept apart from the record because Select clears the flag there before the transition runs;
    /// ChooseSelectedClip still needs it to tell a new battle from one in progress.
    /// </summary>
    private bool m_isJustUnlocked;
    private bool m_isSelected;

    public bool IsSelected
    {
        get => m_isSelected;
        set
        {
            // Changes only the view: the segments are told and recoloured on every assignment,
            // even of the same value. The player's selection itself is changed by
            // HexMapProgress.SelectCell.
            m_isSelected = value;
            m_hexMapCellSegments.SetSelected(value, updateColorState: true);
        }
    }

    /// <summary>The selected cell is drawn above all others.</summary>
    public bool ShouldBeOnTop => config != null && Map.lastSelectedCell == config.position;

    private static HexMapProgressData Map => MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData();

    /// <summary>
    /// Looked up anew at each use, so it follows the progress without a refresh, but config must be
    /// set before anything that reads it.
    /// </summary>
    private HexMapCellProgressData Record => HexMapProgress.GetCellData(config!.position);

    private bool IsBattle => config!.contentType == HexMapCellContentType.Battle;

    private bool HasPrize => HexMapRegistry.HexRewardExists(config!);

    private RewardCommonVisual PrizePlate => IsBattle ? m_rewardPlateSmall : m_rewardPlateBig;

    /// <summary>Makes the whole view from the player's record.</summary>
    public void Initialize(bool disableButton)
    {
        var record = Record;
        var selected = ShouldBeOnTop;
        // A battle counts as new only while it is neither completed nor selected; one that is
        // unlocked and already selected has been seen.
        m_isJustUnlocked = record.justUnlocked && !record.isCompleted && !selected;
        // Has to precede ShowContent, which passes m_isSelected on to the segments.
        IsSelected = selected;
        ShowContent(record);
        m_mainButton.Interactable = !disableButton;
        Object.Position = m_hexMapSettings.GetCellWorldPosition(config!.position);
        if (selected)
            SetToAppropriateSelectedState();
        else
            SetToAppropriateDeselectedState();
        m_isInitialized = true;
        ShowDebugText(record);
        UpdateInfoButton();
        m_newText.Say("MRL_STR_NEW");
    }

    /// <summary>Before the view goes back to its pool.</summary>
    public void Clear()
    {
        StopAnimation();
        m_hexMapCellSegments.Show(false);
        // Clips and transitions may have switched these things on or off for the last cell, so the
        // two lists bring them back to one known state for the next.
        m_listActivateOnReset.ForEach(thing => thing.SetActive(true));
        m_listDeactivateOnReset.ForEach(thing => thing.SetActive(false));
        if (m_smallRewardPlateImage != null)
            m_smallRewardPlateImage.Color = m_smallRewardPlateColor;
    }

    public void EnableButton(bool enable)
    {
        m_mainButton.Interactable = enable;
        if (m_infoButtonTouchable != null)
            m_infoButtonTouchable.Interactable = enable;
    }

    public void SetBattleProgress(int battlesWon)
    {
        // The segments take whole wins and the ground takes a share: 3 wins of 4 give 3 segments
        // and a fill of 0.75. A cell that needs no wins gets 0 for both.
        m_hexMapCellSegments.SetSegmentsCompleted(config!.battlesToComplete > 0 ? battlesWon : 0);
        m_hexMapCellSegments.FillHexProgress(ShareOf(battlesWon));
        m_hexMapCellSegments.UpdateColorState();
        m_hexMapCellSegments.GlowNextSegmentToComplete();
    }

    protected override void OnCreated()
    {
        m_mainButton.Clicked += OnPressed;
        if (m_infoButtonTouchable != null)
            m_infoButtonTouchable.Clicked += OnInfoButtonPressed;
    }

    protected override void OnEnabled()
    {
        this.Hear<OnHexMapCellUnlocked>(OnCellUnlocked);
        this.Hear<OnHexMapIslandUnlocked>(OnIslandUnlocked);
        this.Hear<GachaSceneClosed>(OnChestClosed);
    }

    protected override void OnStart()
    {
        // Passes the button's present state back in, so a button disabled before the start stays
        // disabled.
        if (!m_isInitialized && config != null)
            Initialize(disableButton: !m_mainButton.Interactable);
    }

    private void ShowContent(HexMapCellProgressData record)
    {
        PrizePlate.Init(HexMapHelper.GetHexReward(config!, record, forGiving: false));
        m_smallRewardContainer.SetActive(HasPrize);
        m_worldIconUnlocked.Sprite = m_hexMapVisualSettings.GetGameModeUnlockedSprite(config!.gameMode, config.worldId);
        m_worldIconLocked.Sprite = m_hexMapVisualSettings.GetGameModeLockedSprite(config.gameMode, config.worldId);
        // A prize cell has no wins to count. Its segments are still set up, with zeros, so that no
        // counts remain from a battle the view showed before, and are hidden below.
        if (IsBattle)
            m_hexMapCellSegments.Setup(config.battlesToComplete, record.battlesWon, record.isAvailable, m_isSelected, newState: false);
        else
            m_hexMapCellSegments.Setup(0, 0, record.isAvailable, m_isSelected, newState: false);
        m_hexMapCellSegments.FillHexProgress(IsBattle ? ShareOf(record.battlesWon) : 0);
        m_hexMapCellSegments.Show(IsBattle);
    }

    /// <summary>
    /// The float parameter keeps the division from being cut to a whole number: 1 win of 4 gives
    /// 0.25, where two ints would give 0. The check keeps a cell that needs no wins from dividing
    /// by zero.
    /// </summary>
    private float ShareOf(float battlesWon) => config!.battlesToComplete > 0 ? battlesWon / config.battlesToComplete : 0;

    private void OnIslandUnlocked(OnHexMapIslandUnlocked message) => UpdateInfoButton();

    /// <summary>It may have held the very Gub or artefact that waits here. One that the player can still get would only pop up anew.</summary>
    private void OnChestClosed(GachaSceneClosed message)
    {
        // The plate is redrawn only when the configured reward can't be shown any more and
        // GetHexReward returns something to put there; on null the old picture stays.
        if (config != null && HasPrize && !HexMapHelper.CanShowReward(config.reward!)
            && HexMapHelper.GetHexReward(config, Record, forGiving: false) is { } prize)
            PrizePlate.Init(prize);
    }

    private void OnCellUnlocked(OnHexMapCellUnlocked message)
    {
        // The event reaches the other cells' views too, so they are told apart by position. Two
        // missing cells would also compare as equal, but UpdateInfoButton does nothing without a
        // config.
        if (message.cell?.position == config?.position)
            UpdateInfoButton();
    }

    private void UpdateInfoButton()
    {
        if (m_infoButton.IsAlive() && config != null)
            m_infoButton.Object.SetActive(ShouldShowInfoButton());
    }

    private bool ShouldShowInfoButton() => HexMapSettings.IsPrematchFlowEnabled && HexMapHelper.IsBattleRated(config!);

    /// <summary>Ratings on the map, for who tunes it.</summary>
    private void ShowDebugText(HexMapCellProgressData record)
    {
        if (m_mmrInfo == null)
            return;
        var isShown = App.IsDevelopmentBuild && Preferences.GetInt("EnableMMRVisuals") != 0;
        // Switched off as well as on, because a reused view may still have the label showing from
        // an earlier cell.
        m_mmrInfo.Object.SetActive(isShown);
        if (!isShown)
            return;
        // Locked is asked before completed, and only an open, unfinished cell shows its count,
        // such as 2/5.
        var progress = !record.isAvailable ? "locked" : record.isCompleted ? "completed" : $"{record.battlesWon}/{config!.battlesToComplete}";
        m_mmrInfo.Text = $"ID: {config!.islandId} ({config.position.x},{config.position.y})\nBaked: {record.bakedMMR}\nDelta: {config.mmrDelta}\nprogress: {progress}";
    }
}
