/*
 * Describes the tutorial's steps in the menus as templates, one for each processor class. A stage
 * names its hands, masks and tooltips, and most of them find their target by a tag, so a tag
 * renamed in the menu must be renamed here too. Steps that occur in several stages are in the
 * helpers at the end, and a change there reaches all their users. The "Again" stages reuse the
 * fill of the first time with another processor.
 */
namespace Mirelo.Content;

/// <summary>What leads through the menus between the battles of the tutorial.</summary>
internal static class MenuStages
{
    // For buttons at the lower edge, where a hand from below wouldn't fit on the screen.
    private const float FromAbove = 90;

    public static readonly Template<BaseTutorialProcessor> Welcome = Make<Tutorial3MenuProcessor>(stage =>
    {
        stage.m_welcomeMenuPopup = TutorialPopups.Welcome;
        stage.m_hexMapManualAutoSelectionComponent = stage.Object.Add<HexMapManualAutoSelectionComponent>();
        stage.AddMapNews("MRL_STR_TUTORIAL_NEXT_HEX", "MRL_STR_TOOLTIP_TUTORIAL_PROGRESS");
        // The counterpart of the "ProgressMask" from AddMapNews, for the hex map. It has no tag
        // and works in screen coordinates, like the hex tooltip.
        stage.AddMask("ProgressMaskHex").screenCoords = true;
        stage.AddMissions();
        stage.Wait("OnProgressTooltip", 3);
    });

    /// <summary>
    /// A helper that takes the base processor can be passed as it is, because an Action for a
    /// derived type accepts it.
    /// </summary>
    public static readonly Template<BaseTutorialProcessor> SecondMission = Make<Tutorial7MenuProcessor>(AddMissions);

    public static readonly Template<BaseTutorialProcessor> Bridge = Make<Tutorial9MenuProcessor>(stage =>
    {
        stage.AddMapNews("MRL_STR_TUTORIAL_NEXT_BRIDGE", "MRL_STR_TOOLTIP_TROPHIES");
        // The price below the guard belongs to it.
        stage.AddHandOnMap("UnlockBridge").addedSize = new(0.7f, 1);
        stage.AddMissions();
        stage.Wait("ShowProgressTooltip", 0.5f);
        stage.Wait("OnProgressTooltip", 2);
    });

    /// <summary>
    /// Has the same trophy text for worlds in a row as Bridge, but its hand points at the reward on
    /// the map and no missions follow.
    /// </summary>
    public static readonly Template<BaseTutorialProcessor> MapReward = Make<Tutorial9MenuHexRewardProcessor>(stage =>
    {
        stage.AddMapNews("MRL_STR_TUTORIAL_NEXT_REWARD", "MRL_STR_TOOLTIP_TROPHIES");
        stage.AddHandOnMap("RewardClaim");
        stage.Wait("ShowProgressTooltip", 0.5f);
    });

    public static readonly Template<BaseTutorialProcessor> ToGubs = Make<Tutorial3MenuProcessor2>(stage => stage.AddWayToGubs("MRL_STR_TOOLTIP_UPGRADES"));
    /// <summary>
    /// Without a text there is no tooltip, and only the hand shows the way.
    /// </summary>
    public static readonly Template<BaseTutorialProcessor> ToGubsAgain = Make<Tutorial7MenuProcessor2>(stage => stage.AddWayToGubs(null));
    public static readonly Template<BaseTutorialProcessor> ToNewGub = Make<Tutorial9MenuProcessor2>(stage => stage.AddWayToGubs("MRL_STR_TUTORIAL_NEW_GUB"));

    public static readonly Template<BaseTutorialProcessor> GubCard = Make<Tutorial4MenuProcessor>(AddGubCard);
    public static readonly Template<BaseTutorialProcessor> GubCardAgain = Make<Tutorial7MenuProcessorGubUpgrade>(AddGubCard);

    public static readonly Template<BaseTutorialProcessor> Training = Make<Tutorial4MenuProcessor2>(AddTraining);
    public static readonly Template<BaseTutorialProcessor> TrainingAgain = Make<Tutorial7MenuProcessorInfoScreen>(AddTraining);

    public static readonly Template<BaseTutorialProcessor> Play = Make<Tutorial5MenuProcessor>(AddPlay);
    public static readonly Template<BaseTutorialProcessor> PlayAgain = Make<Tutorial7MenuProcessorGoToPlay>(AddPlay);

    /// <summary>
    /// The number goes to the processor as the index of the checkpoint to highlight, so it must fit
    /// the checkpoints of the pass.
    /// </summary>
    public static readonly Template<BaseTutorialProcessor> FirstReward = MakePass<Tutorial3MenuProcessorGubPass>(1);
    public static readonly Template<BaseTutorialProcessor> SecondReward = MakePass<Tutorial7MenuProcessorGubPass>(2);
    public static readonly Template<BaseTutorialProcessor> ThirdReward = MakePass<Tutorial9MenuProcessorGubPass>(3);

    public static readonly Template<BaseTutorialProcessor> Swipe = Make<Tutorial10MenuProcessor>(stage =>
    {
        // Two points without size, 720 apart at the same height, for a swipe from right to left.
        // They lie on the overlay, which Make has set before this runs.
        stage.m_swipeFrom = stage.m_darkOverlay!.AddRect("From").Size(0, 0).Moved(360, -60).Object;
        stage.m_swipeTo = stage.m_darkOverlay!.AddRect("To").Size(0, 0).Moved(-360, -60).Object;
        stage.AddMask("Cards", "Carousel");
        stage.AddHand("SelectGub", "GubSelectButton", FromAbove);
    });

    public static readonly Template<BaseTutorialProcessor> Goodbye = Make<Tutorial11MenuProcessor>(stage => stage.m_keepUpgradingPopup = TutorialPopups.KeepUpgrading);

    /// <summary>
    /// Gathers the ways to play, Gubs, pass and shop in one stage, without texts. AddMissions
    /// brings a "GubPassSelect" of its own, so adding it here would put that name into the list
    /// twice.
    /// </summary>
    public static readonly Template<BaseTutorialProcessor> WayBack = Make<TutorialWayBack>(stage =>
    {
        stage.AddPlay();
        stage.AddWayToGubs(null);
        stage.AddHand("GubPassSelect", "GoToGubPass");
        stage.AddHand("ShopSelect", "GoToShop", FromAbove);
    });

    /// <summary>
    /// The type argument picks the processor and also names the template, since TutorialParts.Make
    /// uses the name of the type.
    /// </summary>
    private static Template<BaseTutorialProcessor> Make<T>(Action<T> fill) where T : BaseTutorialProcessor, new() => TutorialParts.Make(fill);

    /// <summary>
    /// Only for processors of the pass, because the checkpoint field belongs to their base class.
    /// The mask and the hand for the reward get no tag here, while the hand for the way back has
    /// one.
    /// </summary>
    private static Template<BaseTutorialProcessor> MakePass<T>(int checkpoint) where T : BaseTutorialGubPassProcessor, new() => Make<T>(stage =>
    {
        stage.m_chechpointIndexToHighlight = checkpoint;
        stage.AddMask("Reward").addedSize = new Vector2(16);
        stage.AddHand("RewardHighlight");
        stage.AddHand("BackButton", "GubPassBackButton");
    });

    /// <summary>One text for the hex map, one for worlds in a row.</summary>
    private static void AddMapNews(this BaseTutorialProcessor stage, string hexText, string rowText)
    {
        // Both forms are added every time, whichever map is open. This one has no tag, the one for
        // rows follows the progress bar.
        stage.AddTooltip("ProgressTooltipHex", hexText, Anchor.Bottom, 120, width: 560).screenCoords = true;
        const string bar = "StageSelectionCardProgress";
        var world = stage.AddMask("ProgressMask");
        // Climbs from the tagged bar to its card, so the hole shows the whole world and not just
        // the bar. It gives null while there is no such bar or it lies in no card.
        world.objectFinder = () => Scenes.FindByTag(bar)?.GetInParents<StageSelectionCard>()?.Object;
        // With its ribbon, and the words over its last milestone.
        (world.addedSize, world.worldOffset) = (new Vector2(140, 90), new Vector2(0, 22));
        // With the tail on top, the bubble hangs 125 below the bar.
        stage.AddTooltip("ProgressTooltip", rowText, Anchor.Top, 125, bar, width: 560);
    }

    private static void AddMissions(this BaseTutorialProcessor stage)
    {
        // The hands follow the player's way: open the missions, claim, close, go on to the pass.
        stage.AddHand("MissionSelect", "GoToMissionsButton", FromAbove);
        // Lights the whole plate of the mission, while the hand below points at the claim button
        // in it. Without such a button there is no target and this gives null.
        stage.AddMask("Mission").objectFinder = () => Scenes.FindByTag("MissionClaimButton")?.GetInParents<DailyMissionPlate>()?.Object;
        stage.AddHand("MissionClaim", "MissionClaimButton");
        stage.AddHand("MissionClose", "MissionCloseButton");
        stage.AddHand("GubPassSelect", "GoToGubPass");
    }

    private static void AddWayToGubs(this BaseTutorialProcessor stage, string? text)
    {
        if (text != null)
            stage.AddTooltip("GoToGubTooltip", text, Anchor.Left, 170, "GoToGubSelectionButton");
        // Added with or without a text, and on the same tag as the tooltip, so both point at one
        // button.
        stage.AddHand("GubSelect", "GoToGubSelectionButton", FromAbove);
    }

    private static void AddGubCard(BaseTutorialProcessor stage) => stage.AddHand("OnGubInfo", "GubInfoButton", FromAbove);

    private static void AddTraining(BaseTutorialProcessor stage)
    {
        stage.AddHand("OnGubUpgrade", "GubUpgradeButton", FromAbove);
        // Swipe points at the same tag under the name "SelectGub", so a new tag concerns both.
        stage.AddHand("GubInfoPopupSelect", "GubSelectButton", FromAbove);
    }

    /// <summary>
    /// Returns the hand so that a stage can still adjust it, as Bridge does with addedSize.
    /// </summary>
    private static BaseTutorialProcessor.HandTarget AddHandOnMap(this BaseTutorialProcessor stage, string name)
    {
        var hand = stage.AddHand(name);
        hand.screenCoords = true;
        return hand;
    }

    private static void AddPlay(this BaseTutorialProcessor stage) => stage.AddHand("GoToPlay", "PlayButton", FromAbove);
}
