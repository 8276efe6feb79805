/*
 * Redraws the shown offer with one thing changed at a time. Each public method hands its change to
 * Redraw, which takes the rest from m_lastLayout, m_lastBack and m_rewards and calls Init with the
 * cached offer. The reward methods build new lists and leave m_rewards itself untouched.
 */
namespace Mirelo;

// For developers: other looks and other things for the offer that is shown.
public partial class OfferCommonVisual
{
    private static readonly string[] s_gubs =
    [
        "gub_balloon", "gub_blob", "gub_carnivorous", "gub_frozen", "gub_ghost", "gub_glutton", "gub_hover", "gub_origin", "gub_poisonous", "gub_smog",
        "gub_spike", "gub_splitter", "gub_turtle", "gub_virus",
    ];

    /// <summary>
    /// Must stay below s_gubs: static fields are initialised in the order of the text, and s_gubs
    /// would still be null if it came later.
    /// </summary>
    private static readonly OnlineReward[] s_samples =
    [
        Sample("magic_dust", 15), Sample("artefact_Levitate"), Sample("artefact_shards_Levitate", 10),
        .. s_gubs.Select(gub => Sample(gub)),
        Sample("gacha_free"), Sample("gacha_standard"), Sample("gacha_rare"), Sample("gacha_premium"),
        Sample("gub_rand_common"), Sample("gub_rand_rare"), Sample("gub_rand_epic"), Sample("gub_rand_legendary"), Sample("gub_rand_absolute"),
        .. s_gubs.Select(gub => Sample("shards_" + gub, 5)),
    ];

    private int m_additionalRewardId;

    public void ShowNextLayout() => Redraw(layout: m_offerVisualSettings.GetNextDebugLayout(m_lastLayout));

    public void ShowNextBackground() => Redraw(background: m_offerVisualSettings.GetNextDebugBack(m_lastBack));

    public void ReplaceFirstReward() => Redraw(rewards: [NextSample(), .. m_rewards.Skip(1)]);

    public void AddReward() => Redraw(rewards: [.. m_rewards, NextSample()]);

    /// <summary>One always stays.</summary>
    public void RemoveLastReward() => Redraw(rewards: [.. m_rewards.Take(Math.Max(1, m_rewards.Count - 1))]);

    public void AddShardsForGubGiven()
    {
        var shards = new Reward();
        shards.AddShardsForGubGiven(5);
        Redraw(rewards: [.. m_rewards, shards]);
    }

    public void RemoveShardsForGubGiven()
    {
        // Finds the first match only, so each call removes one. Without a match shards is null and
        // all rewards stay.
        var shards = m_rewards.Find(reward => reward.GetShardsForGubGiven() > 0);
        Redraw(rewards: [.. m_rewards.Where(reward => reward != shards)]);
    }

    private static OnlineReward Sample(string id, int amount = 1) => new() { id = id, amount = amount };

    /// <summary>
    /// ReplaceFirstReward and AddReward share the counter, so they continue one sequence. The 40
    /// samples repeat: a counter of 40 gives index 0 again.
    /// </summary>
    private Reward NextSample() => s_samples[m_additionalRewardId++ % s_samples.Length].ToGameReward();

    /// <summary>
    /// Null means that this part stays as it was last shown.
    /// </summary>
    private void Redraw(string? layout = null, string? background = null, List<Reward>? rewards = null) =>
        Init(m_cachedOffer, layout ?? m_lastLayout, background ?? m_lastBack, rewards ?? m_rewards);
}
