/*
 * Fills a card when it joins the carousel: its index becomes the world id on which the later
 * methods work. Both this first fill and later trophy changes go through UpdateMasteryValue, which
 * rebuilds the bar's segments and markers from the milestones. A world that is open but not
 * introduced stays locked until the card is selected and its animation has finished. For a
 * migration, ApplyRewardMultiplier and ShowAllMilestoneRewards look up the rebuilt markers by
 * their trophies.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// A world of the linear map in the carousel: its picture and name, and its stretch of the trophy road with a marker for each
/// milestone.
/// </summary>
public class StageSelectionCard : CarouselItem
{
    public Slider m_progressBar = null!;
    public Label m_progressText = null!;
    public Label m_stageTitleText = null!;

    /// <summary>Where the world's picture hangs.</summary>
    public SceneObject m_backPlate = null!;

    /// <summary>Above the bar, from its left end.</summary>
    public SceneObject m_rewardsContainer = null!;

    public DisabledEffect m_disabledEffect = null!;

    /// <summary>Introduces the world.</summary>
    public ClipPlayer m_animation = null!;

    public Template<StageSelectionChunk> m_progressMilestoneTemplate = null!;
    public Template<StageRewardMilestone> m_stageRewardTemplate = null!;

    /// <summary>
    /// Holds the segments, while m_stageRewards holds the marker made under each; both are filled
    /// and emptied together, so equal positions belong to the same milestone.
    /// </summary>
    private readonly List<StageSelectionChunk> m_rewards = [];
    private readonly List<StageRewardMilestone> m_stageRewards = [];
    private float m_progressBarWidth;
    private WorldID m_worldId;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    public override void OnAddedToCarousel(Carousel carousel)
    {
        // An index outside the list of worlds gives Undefined.
        m_worldId = Hub.WorldsData.GetWorldIdByIndex(index);
        if (m_worldId == WorldID.Undefined)
        {
            m_stageTitleText.Text = "UNDEFINED";
            return;
        }
        var info = WorldProgress.GetWorldInfo(m_worldId);
        // For a locked world GetWorldInfo leaves the display values at 0, so it gets neither
        // progress nor markers.
        if (info.isUnlocked)
            UpdateMasteryValue(info);
        // The other cards are reset to "Untagged", so only the card of the highest unlocked world
        // carries the tag on its bar.
        m_progressBar.Object.Tag = m_worldId == Hub.GetHighestUnlockedWorldId() ? "StageSelectionCardProgress" : "Untagged";
        m_stageTitleText.Say(Hub.WorldsData.GetStageNameStrId(m_worldId));
        Hub.WorldsData.GetStageIconObject(m_worldId)?.Instantiate(m_backPlate);
        // An open world that wasn't introduced is locked too; OnAnimationFinishedSelected opens
        // it.
        if (!info.isUnlocked || !Hub.PlayerProgress.IsWorldIntroduced(index))
            Lock();
    }

    public override void OnAnimationFinishedSelected()
    {
        // Passes only for a world that is open and not yet introduced. OnWorldIntroduced below
        // records it, so the clip isn't played at the next selection. An Undefined world counts as
        // locked and ends here as well.
        if (!WorldProgress.GetWorldInfo(m_worldId).isUnlocked || Hub.PlayerProgress.IsWorldIntroduced(index))
            return;
        UnLock();
        m_animation.Play();
        Hub.PlayerProgress.OnWorldIntroduced(index);
        Hub.PlayerProgress.SaveToPrefs(false);
    }

    public void Lock() => SetLocked(true);

    public void UnLock() => SetLocked(false);

    /// <param name="share">From 0 to 1.</param>
    public void SetProgress(float share) => m_progressBar.Value = share;

    /// <summary>A Gub that stands on the card, above the middle of the parent.</summary>
    public static GubIcon? CreateGubIcon(GubRaceID race, SceneObject parent)
    {
        var icon = GubFactory.CreateUIGub(race, parent);
        if (icon != null)
            (icon.Object.LocalPosition, icon.Object.LocalScale) = (new Vector2(0, 75), new Vector2(1.65f));
        return icon;
    }

    /// <summary>Shows on the markers what a migration will pay there.</summary>
    public void ApplyRewardMultiplier(List<HexMapMigrationController.TrophyRoadMilestoneData> paid, float multiplier)
    {
        // A milestone without a marker is passed over, as in a locked world, where none were made.
        foreach (var milestone in paid.Where(milestone => milestone.worldID == m_worldId))
            FindMarker(milestone.trophiesToUnlock)?.SetMultiplier(multiplier);
    }

    /// <summary>One after another, those that a migration has paid in this world.</summary>
    public IEnumerator ShowAllMilestoneRewards(List<HexMapMigrationController.TrophyRoadMilestoneData> paid, float interval, float multiplier)
    {
        var milestones = Hub.WorldsData.GetTrophyRoadMilestones(m_worldId);
        // The filter reads the list lazily between the waits, so the caller mustn't change it
        // until the routine has ended.
        foreach (var entry in paid.Where(entry => entry.worldID == m_worldId))
        {
            // Checked before the wait, so an entry that the database doesn't know costs no time.
            if (milestones.Find(milestone => milestone.trophiesToUnlock == entry.trophiesToUnlock) is not { } milestone)
                continue;
            // The wait comes before each reward: with an interval of 0.5, three rewards appear
            // after about 0.5, 1 and 1.5 seconds.
            yield return Wait.Seconds(interval);
            // Looked up after the wait, because a trophy change meanwhile destroys the markers and
            // makes new ones.
            if (FindMarker(milestone.trophiesToUnlock) is not { } marker)
                continue;
            ShowMilestoneReward(milestone, multiplier);
            marker.SetState(claiming: true, claimed: false);
        }
    }

    /// <summary>
    /// Measured once; CreateMilestone places the segments by this width.
    /// </summary>
    protected override void OnCreated() => m_progressBarWidth = m_progressBar.UiRect.Size.X;

    protected override void OnEnabled() => this.Hear<MastryPointsChanged>(MasteryPointsChanged);

    private void MasteryPointsChanged(MastryPointsChanged message)
    {
        // A message can arrive before the card has joined the carousel, when the world is still
        // Undefined.
        if (m_worldId != WorldID.Undefined && WorldProgress.GetWorldInfo(m_worldId) is { isUnlocked: true } info)
            UpdateMasteryValue(info);
    }

    private void UpdateMasteryValue(WorldProgress.WorldInfo info)
    {
        // The text shows total trophies, the bar the share within the world: in a world from 100
        // to 150, a total of 120 reads 120/150 and fills the bar to 0.4.
        m_progressText.Text = $"{info.currentDisplayValue}/{info.rightBound}";
        m_progressBar.Value = info.currentProgress;
        // The markers hang under their segments, so only the segments are destroyed, and
        // m_stageRewards merely has to be emptied.
        m_rewards.ForEach(segment => segment.Object.Destroy());
        m_rewards.Clear();
        m_stageRewards.Clear();
        foreach (var milestone in Hub.WorldsData.GetTrophyRoadMilestones(m_worldId))
            CreateMilestone(milestone, info);
    }

    private void CreateMilestone(TrophyRoadMilestone milestone, WorldProgress.WorldInfo world)
    {
        // The -1 makes it judge by the player's own highest total.
        var info = WorldProgress.GetMilestoneInfo(world, milestone, -1);
        var segment = m_progressMilestoneTemplate.Instantiate(m_rewardsContainer);
        // A milestone at 25 trophies in a world 50 long stands at half the bar: 200 for a width of
        // 400.
        segment.Object.UiRect!.AnchoredPosition = new Vector2(info.progress * m_progressBarWidth, 0);
        segment.SetChunkColor(Hub.WorldsData.GetChunkColor(m_worldId));
        var marker = m_stageRewardTemplate.Instantiate(segment.Object);
        marker.Setup(milestone);
        // The match before this visit has paid it, in whichever world it was played.
        var isNew = Hub.lastEarntTrophyRoadMilestone == milestone;
        // This clears lastEarntTrophyRoadMilestone, which is why isNew is worked out beforehand
        // and used again below.
        if (isNew)
            ShowMilestoneReward(milestone, -1);
        // Earned is judged by the highest total, so losing trophies later doesn't turn a claimed
        // gift back. A new one shows as claiming now and as claimed after the next rebuild.
        marker.SetState(claiming: isNew, claimed: !isNew && info.isUnlocked);
        m_rewards.Add(segment);
        m_stageRewards.Add(marker);
    }

    private static void ShowMilestoneReward(TrophyRoadMilestone milestone, float multiplier)
    {
        Hub.lastEarntTrophyRoadMilestone = null; // told once
        // Only a multiplier above 0 scales the amount shown; CreateMilestone passes -1 for the
        // plain amount.
        FadeOutUI.ShowCurrency(multiplier > 0 ? (int)MathF.Round(milestone.amount * multiplier) : milestone.amount, milestone.currencyType, Screen.Size / 2);
    }

    private StageRewardMilestone? FindMarker(int trophies) => m_stageRewards.Find(marker => marker.GetTrophiesToUnlock() == trophies);

    private void SetLocked(bool locked)
    {
        m_progressBar.Object.SetActive(!locked);
        if (locked)
            m_disabledEffect.On();
        else
            m_disabledEffect.Off();
    }
}
