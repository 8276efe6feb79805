/*
 * Shows shards as a slider while some are missing and as a full bar once there are enough. Both
 * Init overloads collect the numbers of a Gub or an artefact into one record, and SetVisuals alone
 * decides what is seen. ShowsReadyForUpgrade repeats that decision to the owner, so call it after
 * Init.
 */
namespace Mirelo;

/// <summary>The shards of a Gub or an artefact on their way to its next level.</summary>
public class GubShardsBar : Component
{
    public Slider m_value = null!;

    /// <summary>In place of the slider when there are enough.</summary>
    public SceneObject m_fullBar = null!;

    public Label m_text = null!;
    public Label? m_fullBarText;
    public bool m_alwaysShowShardsAmount;

    private bool m_showsReady;

    public bool ShowsReadyForUpgrade() => m_showsReady;

    /// <param name="overrideStartAmount">Taken instead of what the player has, unless it is negative.</param>
    public void Init(GubRaceID race, int additionalShards, int overrideStartAmount)
    {
        var hub = MetagameInfo.Instance;
        SetVisuals(new ProgressBarStats(
            hub.PlayerProgress.IsGubUnlocked(race),
            hub.PlayerProgress.GetGubLevel(race),
            hub.GubsData.GetMaxLevel(race),
            ShardManager.GetGubShards(race),
            ShardManager.GetShardsForUpgrade(race),
            overrideStartAmount,
            additionalShards));
    }

    public void Init(string artefactId, int additionalShards, int overrideStartAmount)
    {
        var artefacts = ArtefactManager.Instance;
        var level = artefacts.GetArtefactLevel(artefactId);
        SetVisuals(new ProgressBarStats(
            true,
            level,
            artefacts.GetMaxLevel(artefactId),
            ArtefactShardManager.GetShards(artefactId),
            artefacts.GetUpgradeCost(artefactId, level + 1).shards,
            overrideStartAmount,
            additionalShards));
    }

    private void SetVisuals(ProgressBarStats stats)
    {
        // At the highest level there is nothing left to collect, so both bars go. A locked Gub
        // passes on and gets the slider.
        if (stats.unlocked && stats.currentLevel >= stats.maxLevel)
        {
            m_value.Object.SetActive(false);
            m_fullBar.SetActive(false);
            return;
        }
        // An override of 0 counts as a real amount; only a negative one means the player's own.
        // With 30 owned, 5 additional and 40 required, the text is 35 / 40 and the slider stands
        // at 0.875; with 10 additional the full bar appears.
        var amount = (stats.overrideStartAmount >= 0 ? stats.overrideStartAmount : stats.shardsHave) + stats.additionalShards;
        var text = $"{amount} / {stats.requiredForUpgrade}";
        m_showsReady = stats.unlocked && amount >= stats.requiredForUpgrade;
        m_value.Object.SetActive(!m_showsReady);
        m_fullBar.SetActive(m_showsReady);
        if (!m_showsReady)
        {
            // The check keeps a requirement of 0 from being divided by.
            m_value.Value = stats.requiredForUpgrade > 0 ? (float)amount / stats.requiredForUpgrade : 0;
            m_text.Text = text;
        }
        else if (m_alwaysShowShardsAmount)
            m_fullBarText?.Text = text;
    }

    private record ProgressBarStats(
        bool unlocked, int currentLevel, int maxLevel, int shardsHave, int requiredForUpgrade, int overrideStartAmount, int additionalShards);
}
