/*
 * Builds the matchmaking scene in code and hands its parts to a MatchMakingScreen, which runs the
 * search. SetUp makes the canvas, the music and the background, then fills the screen's fields
 * through the Add methods. Participant cards, the leaderboard plate and the VS sign are created up
 * front; the cards and the sign start inactive. The screen's lists share one order, so the
 * sequence of the calls matters.
 */
namespace Mirelo.Content;

/// <summary>The player on the blue side, the opponents coming in one by one on the red.</summary>
internal static class MatchMakingScene
{
    private static readonly Clip s_slidesIn = new Clip("Slides in").Position("", Ease.OutBack, (0, new(-900, 0)), (0.5f, Vector2.Zero));

    /// <summary>
    /// First and last key are equal, so the loop closes without a jerk; the same holds for
    /// s_looksAround.
    /// </summary>
    private static readonly Clip s_sways = new Clip("Sways", WrapMode.Loop)
        .Rotation("", Ease.InOutSine, (0, -5), (0.7f, 5), (1.4f, -5));

    private static readonly Clip s_looksAround = new Clip("Looks around", WrapMode.Loop)
        .Position("", Ease.InOutSine, (0, new(-56, 24)), (0.6f, new(48, 40)), (1.2f, new(30, -36)), (1.8f, new(-56, 24)));

    private static readonly Clip s_strikes = new Clip("Strikes")
        .Scale("", Ease.OutBounce, (0, 5), (0.4f, 1))
        .Alpha("", (0, 0), (0.1f, 1))
        .Rotation("", Ease.OutBack, (0, -50), (0.4f, -8))
        .Event(0.14f, nameof(SoundCue.PlaySound), "Battle/Explosion");

    [SceneSetup("MatchMakingScene")]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        scene.Add("Music").Add<MusicPlayer>(music => music.m_musicId = SoundSettings.MusicId.Menu);
        canvas.AddImage("Pictures/Scenes/Versus").Object.Add<CoverParent>();
        canvas.Object.Add<MatchMakingScreen>(screen =>
        {
            (screen.m_minWaitingTime, screen.m_maxWaitingTime, screen.m_waitTimeAfterAnimation) = (1, 3, 1.4f);
            (screen.m_textUpdateTime, screen.m_maxTextAnimationSteps) = (0.4f, 3);
            // Both calls append to the same card lists, so the player's card gets index 0 and the
            // opponents follow in the order of their slots.
            AddPlayer(screen, canvas);
            AddOpponents(screen, canvas);
            screen.m_leaderboardInfo = AddLeaderboardInfo(canvas).Object;
            screen.m_finalLoadingAnimation = AddVersus(canvas).Object;
        });
    }

    private static void AddPlayer(MatchMakingScreen screen, Canvas canvas)
    {
        var side = canvas.AddRect("Player").Moved(-500, -20);
        side.AddGlow(Color.White.WithAlpha(0.6f), 900);
        var place = side.AddRect("Place").Size(384, 424).Scaled(1.2f);
        // The clip moves the inner rect from 900 to the left back to zero, so the place around it
        // keeps its own position and scale.
        AddCard(screen, place.AddRect("Slide").Fill().With(slide => slide.Object.PlayAtOnce(s_slidesIn)));
    }

    private static void AddOpponents(MatchMakingScreen screen, Canvas canvas)
    {
        var row = canvas.AddRow(36).Moved(470, -20).Named("Opponents");
        // One slot is built for each possible enemy, however many take part. ToList matters here:
        // the slots are read twice below, and a lazy query would build them a second time.
        var slots = Enumerable.Range(0, MatchSettings.MostEnemies).Select(_ => AddSlot(screen, row)).ToList();
        screen.m_gubLoadingAnimations = [.. slots.Select(slot => slot.Waiting.Object)];
        screen.m_loadingTexts = [.. slots.Select(slot => slot.Text)];
    }

    private static (Plate Waiting, Label Text) AddSlot(MatchMakingScreen screen, RowLayout row)
    {
        var slot = row.AddRect("Slot").Size(384, 424);
        var waiting = slot.AddPlate(PlateStyles.Glass with { Radius = 32 }).Fill().Named("Waiting");
        var stranger = waiting.AddRect("Stranger").Size(230, 230).Moved(0, 36);
        stranger.AddImage("Pictures/Rewards/RandomGubCommon", 220).Object.PlayAtOnce(s_sways);
        // The moving rect is separate from the picture inside it, which keeps its own layout while
        // the lens wanders.
        stranger.AddRect("Lens").Size(110, 110).Object.PlayAtOnce(s_looksAround);
        stranger.Object.Find("Lens")!.AddImage("Pictures/Icons/Magnifier", 110);
        // Grows to the right only, so that the word stands still.
        var text = waiting.AddLabel("", TextStyles.Number with { Size = 40 }).At(Anchor.BottomLeft, 84, 34).Named("Text");
        // Added after the waiting plate, so the card lies over it once it is shown.
        AddCard(screen, slot);
        return (waiting, text);
    }

    /// <summary>
    /// Adds to the list of cards and to the array of their parents together, so that the same index
    /// means the same participant in both. The array cannot grow, so it is rebuilt with one more
    /// entry. Only the parent is switched off; the slot around it stays visible.
    /// </summary>
    private static void AddCard(MatchMakingScreen screen, UiRect place)
    {
        var parent = place.AddRect("Card parent").Fill();
        screen.m_gubCards.Add(parent.AddParticipantCard());
        screen.m_gubCardsParents = [.. screen.m_gubCardsParents, parent.Object.Add<ScaleTween>()];
        parent.Object.SetActive(false);
    }

    private static Plate AddLeaderboardInfo(Canvas canvas)
    {
        var plate = canvas.AddPlate(PlateStyles.Glass).Size(640, 92).At(Anchor.Top, 0, -36).Named("Leaderboard");
        plate.AddImage("Pictures/Icons/LeaderboardPoints", 116).At(Anchor.Left, -46, 0);
        plate.AddLabel("MRL_STR_LEADERBOARD_TITLE", TextStyles.Heading).Moved(24, 0).With(label => label.MaxWidth = 520);
        return plate;
    }

    /// <summary>
    /// The name Found is what the shot of the same name waits for. The rect has no size of its own,
    /// so rays and sign are arranged around a single point.
    /// </summary>
    private static UiRect AddVersus(Canvas canvas)
    {
        var versus = canvas.AddRect("Found").Size(0, 0).Moved(-88, -350);
        versus.Object.SetActive(false);
        versus.AddRays(Candy.Gold.Light.WithAlpha(0.8f), 620);
        var sign = versus.AddRect("Sign").Size(360, 260);
        sign.AddLabel("VS", TextStyles.Title with { Size = 210, Face = Candy.Gold.Face });
        sign.Object.Add<CanvasGroup>();
        // Receives the PlaySound event that s_strikes sends at 0.14 seconds, while the sign is
        // still shrinking from five times its size.
        sign.Object.Add<SoundCue>();
        sign.Object.PlayAtOnce(s_strikes);
        return versus;
    }
}
