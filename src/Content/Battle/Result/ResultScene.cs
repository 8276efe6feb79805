/*
 * Sets up the screen after a match: SetUp makes the canvas and an EndGameController, and the Add
 * methods build the parts and store them in that controller's fields. The order of the calls
 * matters. Parts made later lie over earlier ones, and some methods read what was stored before
 * them: the stage needs the looks, the cup effects need the cards, and the totals need the reward
 * plate. Cards and cup effects are kept in lists whose index is the place, 0 for the first.
 */
namespace Mirelo.Content;

/// <summary>After a match: everybody on the steps of the ranking, and what the match has brought.</summary>
internal static class ResultScene
{
    private const int MostPlayers = 4;
    private const float StepHeight = 26;

    /// <summary>The ways out come after the cards, so that who clicked the battle's last button too often doesn't miss them.</summary>
    private const float ButtonsDelay = 0.9f;

    /// <summary>
    /// Falls from 260 to -30. The last value is also the offset at which AddStage places the
    /// ribbon, so the two have to change together.
    /// </summary>
    private static readonly Clip s_ribbonDrops = new Clip("Drop").Position("", Ease.OutBounce, (0, new(0, 260)), (0.6f, new(0, -30)));

    private static readonly Clip s_claimed = new Clip("Claimed").Stretch("", (0, Vector2.One), (0.08f, new(1.08f, 0.86f)), (0.2f, Vector2.One));

    /// <summary>
    /// Stands still for 1.5 seconds, then swells to 1.25, sinks a little below its size and settles
    /// at 1.95 seconds.
    /// </summary>
    private static readonly Clip s_rewardJumps = new Clip("RewardTextAnimation")
        .Scale("", (0, 1), (1.5f, 1), (1.62f, 1.25f), (1.8f, 0.95f), (1.95f, 1));

    [SceneSetup("ResultScene")]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        scene.Add("Music").Add<MusicPlayer>(music => music.m_musicId = SoundSettings.MusicId.Menu);
        canvas.Object.Add<EndGameController>(screen =>
        {
            screen.m_winLook = new("Pictures/Scenes/Victory".AsSprite(), PlateStyles.Ribbon(Candy.Gold), Resources.Load<AudioClip>("Sounds/Ui/Reward"));
            screen.m_loseLook = new("Pictures/Scenes/Defeat".AsSprite(), PlateStyles.Ribbon(Candy.Sky), null);
            AddStage(screen, canvas);
            // Made between the stage and the safe area, so the confetti falls in front of the
            // background but behind the cards.
            var effects = canvas.AddRect("Effects").Fill();
            var safe = canvas.AddSafeArea();
            AddParticipants(screen, safe);
            AddCupEffects(screen, effects);
            AddReward(screen, safe);
            AddWinstreak(screen, safe);
            AddTotals(screen, safe);
            screen.m_popupCanvas = canvas.UiRect;
            screen.m_winstreakRestorePopup = ResultPopups.RestoreWinstreak;
            screen.m_maxMasteryPopup = ResultPopups.NewRank;
        });
    }

    private static Sprite AsSprite(this string path) => Resources.Require<Sprite>(path);

    private static void AddStage(EndGameController screen, Canvas canvas)
    {
        screen.m_BGImage = canvas.AddImage(screen.m_winLook.Background);
        screen.m_BGImage.Object.Add<CoverParent>();
        var glow = canvas.AddGlow(Color.White.WithAlpha(0.5f), 1300).Moved(0, 60);
        screen.m_glow = glow.Object;

        var ribbon = canvas.AddTitleRibbon("", Candy.Gold, 720, 140).At(Anchor.Top, 0, -30);
        ribbon.Object.PlayAtOnce(s_ribbonDrops);
        (screen.m_ribbon, screen.m_resultText) = (ribbon, ribbon.GetInChildren<Label>()!);
    }

    /// <summary>The first place stands highest. They come in from the last to the first.</summary>
    private static void AddParticipants(EndGameController screen, UiRect safe)
    {
        var row = safe.AddRow(36).Moved(0, 26).Named("Participants");
        for (var i = 0; i < MostPlayers; i++)
        {
            var participant = row.AddParticipantCard();
            var card = participant.Object.Find("Card")!;
            // Only the child moves, since the row sets the places of the participants themselves.
            // The steps go down by 0, 26, 52 and 78.
            card.UiRect!.AnchoredPosition -= new Vector2(0, StepHeight * i);
            // The fourth card waits 0.18 seconds and the first 0.72, still less than the 0.9 of
            // the buttons and the 1.1 of CupBurst.
            card.Add<ScaleTween>(pop => pop.Delay = 0.18f * (MostPlayers - i));
            var medal = card.AddPlate(PlateStyles.Badge with { Face = (i == 0 ? Candy.Gold : Candy.Sky).Face }).Size(80, 80).At(Anchor.TopLeft, -20, 20);
            medal.AddLabel($"{i + 1}", TextStyles.Heading);
            screen.m_shortGubCards.Add(participant);
        }
    }

    /// <summary>The better the place, the more cups; the first has confetti too.</summary>
    private static void AddCupEffects(EndGameController screen, UiRect parent)
    {
        for (var rank = 0; rank < MostPlayers; rank++)
        {
            // Hangs on the participant and not on its "Card", so neither the step nor the card's
            // growing moves or scales the cups.
            var sparks = screen.m_shortGubCards[rank].AddChild<Sparks>(cups => cups.PieceScale = 2.8f).Size(3000, 3000).Scaled(0.6f).Moved(0, 110);
            var effect = parent.AddRect($"Cups {rank + 1}").Fill().Object;
            // Gives 18, 14, 10 and 6 cups from the first place to the fourth; CupBurst throws half
            // as many stars with them.
            effect.Add<CupBurst>(burst => (burst.Sparks, burst.Count) = (sparks, 4 * (MostPlayers - rank) + 2));
            // Off until it is needed: CupBurst counts its delay from its start, and an object that
            // is off doesn't start.
            effect.SetActive(false);
            screen.m_cupsFx.Add(effect);
        }
        // As a child of the first place's effect, the confetti goes on and off with it.
        screen.m_cupsFx[0].AddChild<FallingPaper>(name: "Confetti").Fill();
    }

    private static void AddReward(EndGameController screen, UiRect safe)
    {
        var plate = safe.AddPlate(PlateStyles.Glass).Size(700, 104).At(Anchor.Bottom, 0, 176).Named("Reward");
        var amounts = plate.AddLabel("", TextStyles.Title with { Size = 64 }).With(label => label.MaxWidth = 580);
        screen.m_rewardAnimation = amounts.Object.Add<ClipPlayer>().Add(s_rewardJumps);

        screen.m_adsButton = safe.AddButton(ButtonStyles.Purple with { Size = new Vector2(400, 120) }, " ", screen.OnAdsButtonPressed, "Pictures/Icons/Video")
            .At(Anchor.Bottom, -220, 32).Named("Video");
        screen.m_adsButton.Object.Add<ScaleTween>(pop => pop.Delay = ButtonsDelay);
        screen.m_adsClaimXVar = new LocalizationVariable("MRL_STR_VAR_MULTIPLIER");
        screen.m_claimButton = safe.AddButton(ButtonStyles.Green with { Size = new Vector2(400, 120) }, " ", screen.OnClaimButtonPressed)
            .At(Anchor.Bottom, 220, 32).Named("Claim");
        screen.m_claimButton.Object.Add<ClipPlayer>().Add(s_claimed);
        screen.m_claimButton.Object.Add<ScaleTween>(pop => pop.Delay = ButtonsDelay);
        // It is pressed again by who buys a win streak back.
        screen.m_claimButton.Object.Add<BackButton>().m_removeOnPress = false;

        // Sits on the safe area and only points at the plate and at the claim button's label, so
        // both must exist by now. The plate has the same style after victory and defeat; a lost
        // match gets its own text colour.
        screen.m_rewardsPlate = safe.Object.Add<ResultScreenRewardPlate>(reward =>
        {
            (reward.m_plate, reward.m_rewardsText) = (plate, amounts);
            reward.m_buttonText = screen.m_claimButton.GetInChildren<Label>()!;
            (reward.m_plateWinStyle, reward.m_plateLoseStyle) = (PlateStyles.Glass, PlateStyles.Glass);
            reward.m_textLoseColor = Candy.Sky.Light;
            reward.m_rewardVar = new LocalizationVariable("MRL_STR_VAR_MATCH_REWARD");
        });
    }

    private static void AddWinstreak(EndGameController screen, UiRect safe)
    {
        // Narrow enough to stand beside three cards.
        var corner = safe.AddColumn(14).Scaled(0.86f).At(Anchor.BottomLeft, 24, 32).Named("Win streak");
        screen.m_winstreakRibbon = corner.AddWinstreakRibbon();
        screen.m_saveWinstreakButton = corner.AddButton(ButtonStyles.Gold with { Size = new Vector2(360, 136) }, clicked: screen.OnSaveWinstreakButtonPressed).Named("Save streak");
        screen.m_saveWinstreakButton.AddLabel("MRL_STR_SAVE_WINSTREAK", TextStyles.Number).Moved(0, 30).With(label => label.MaxWidth = 312);
        screen.m_saveWinstreakPrice = screen.m_saveWinstreakButton.AddLabel("", TextStyles.Number with { Size = 42 }).Moved(0, -20);
        screen.m_hardCurrencyText = corner.AddLabel("", TextStyles.Number);
        // Not a key like the other texts but the pattern itself: {0} picks the sprite, {1} is what
        // stands after it.
        screen.m_hardCurrencyTextTranslationId = "<sprite={0}> {1}";
        if (PiggyBankController.IsActive)
            corner.AddPiggyBankButton();
    }

    /// <summary>What the player has, in the corner to which the reward flies.</summary>
    private static void AddTotals(EndGameController screen, UiRect safe)
    {
        var totals = safe.AddColumn(24).At(Anchor.TopRight, -36, -36).Named("Totals");
        var (coins, trophies) = (AddTotal(totals, "Pictures/Icons/Coins"), AddTotal(totals, "Pictures/Icons/Trophy"));
        screen.m_trophiesCounter = trophies.Object.Add<TrophiesCounter>(counter =>
        {
            // Relies on AddCounter putting the label directly into its plate; with anything
            // between them the parent would have no Plate to give.
            counter.m_background = trophies.Object.Parent!.Get<Plate>()!;
            counter.m_winStyle = PlateStyles.Glass;
            counter.m_loseStyle = PlateStyles.Glass with { Face = Candy.Sky.Lip.WithAlpha(0.8f) };
        });
        screen.m_rewardFlight = safe.AddChild<RewardFlight>(flight =>
        {
            flight.m_start = screen.m_rewardsPlate.m_rewardsText!.UiRect;
            (flight.m_coins, flight.m_trophies) = (coins, trophies);
            (flight.m_coinPicture, flight.m_trophyPicture) = ("Pictures/Icons/Coins".AsSprite(), "Pictures/Icons/Trophy".AsSprite());
            flight.m_arrivalSound = Resources.Load<AudioClip>("Sounds/Ui/Coin");
        }, "Flight").Fill();
        // They rise from behind the plate, whose numbers are being read.
        screen.m_rewardFlight.Object.SiblingIndex = screen.m_rewardsPlate.m_plate!.Object.SiblingIndex;

        var others = safe.AddPlate(PlateStyles.Glass).Size(440, 92).At(Anchor.TopLeft, 70, -26).Named("Others");
        others.AddImage("Pictures/Icons/Medal", 108).At(Anchor.Left, -44, 0);
        // The curve below goes from 0.35 at 0 through 0.8 at 0.2 to 0.99 at 1, so about 70 percent
        // of the rise lies in the first fifth.
        screen.m_socialPlate = others.Object.Add<SocialValidationPopup>(plate =>
        {
            plate.m_text = others.AddLabel("", TextStyles.Caption with { Size = 31 }).Size(350, 84).Moved(26, 0).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 31));
            plate.m_socialValidationValue = new LocalizationVariable("MRL_STR_VAR_PERCENT");
            // Beginners beat many already; the last few take long.
            plate.m_controller = others.Object.Add<SocialValidationController>(controller =>
                controller.m_playersCurve = new AnimationCurve(new(0, 0.35f, 0, 4), new(0.2f, 0.8f, 1, 1), new(1, 0.99f)));
        });
    }

    private static CountingLabel AddTotal(EngineObject parent, string icon)
    {
        var label = parent.AddCounter(icon, "0");
        return label.Object.Add<CountingLabel>(counting => counting.m_text = label);
    }
}
