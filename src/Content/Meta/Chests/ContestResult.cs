/*
 * Builds the view that tells a player how a contest ended, inside the chest scene's canvas. Add
 * hands the group, the empty texts and the reward views to the opening scene, which fills them and
 * picks what to show; the button leads to OnLeaderboardClaim.
 */
namespace Mirelo.Content;

/// <summary>The player's place in a contest that has ended.</summary>
internal static class ContestResult
{
    public static void Add(GachaOpeningScene opening, Canvas canvas)
    {
        var group = canvas.AddRect("Contest result").Fill();
        opening.m_leaderboardScreenVisual = group.Object;
        group.AddRays(Candy.Gold.Light.WithAlpha(0.35f), 1300).Moved(0, 40);
        var title = group.AddTitleRibbon("MRL_STR_LEADERBOARD_YOUR_PLACE", Candy.Gold, 800).At(Anchor.Top, 0, -50);
        title.Object.Add<ScaleTween>();
        opening.m_leaderboardYourPlaceText = group.AddLabel("", TextStyles.Title with { Size = 140 }).At(Anchor.Top, 0, -180);
        opening.m_leaderboardTopText = group.AddLabel("", TextStyles.Heading).At(Anchor.Top, 0, -350).With(label => label.MaxWidth = 1500);
        // The two cards and the medal below share one spot, so only one of the three may be
        // visible: a reward with tokens, one without, or none at all.
        opening.m_leaderboardRewardWithTokens = AddReward(group);
        opening.m_leaderboardRewardNoTokens = AddReward(group);
        opening.m_leaderboardRewardNothing = group.AddImage("Pictures/Icons/Medal", 260).Moved(0, -70).Object;
        opening.m_leaderboardBottomText = group.AddLabel("", TextStyles.Number with { Size = 40 }).At(Anchor.Bottom, 0, 218).With(label => label.MaxWidth = 1500);
        group.AddButton(ButtonStyles.Green with { Size = new Vector2(400, 128) }, "MRL_STR_CLAIM", opening.OnLeaderboardClaim).At(Anchor.Bottom, 0, 64).Named("Claim result");
    }

    private static RewardCommonVisual AddReward(UiRect group)
    {
        var card = group.AddRewardCard().Scaled(0.9f).Moved(0, -70);
        card.Object.Add<ScaleTween>(pop => pop.Delay = 0.2f);
        // The sound waits the same 0.2 seconds as the pop above, so that both come together.
        card.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.Delay, sound.SpatialBlend) = ("Ui/Reward", 0.2f, 0));
        return card;
    }
}
