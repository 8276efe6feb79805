namespace Mirelo.Content;

/// <summary>
/// The tutorial from the first second to the open game. What a stage points at has to be there by then, whether the battles before it
/// were won or lost; the tables it rests on say so too: the first missions, the first rewards of the season pass, the first bridge.
/// </summary>
internal static class TutorialStages
{
    private static readonly SpellID[] s_allSpells = Enum.GetValues<SpellID>();

    [Asset("Settings/Tutorial")]
    public static TutorialDatabase Make() => new()
    {
        tutorials =
        [
            Battle(BattleStages.First, "Clearing", enemies: 1, coins: 60, SpellID.Offspring),
            Battle(BattleStages.Second, "Neighbours", enemies: 1, coins: 60, SpellID.Offspring, SpellID.Grow),

            // The first mission, the first reward, the first training.
            Screen(ProcessorType.StageSelectionScreen, MenuStages.Welcome),
            Screen(ProcessorType.GubPassScreen, MenuStages.FirstReward),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.ToGubs),
            Screen(ProcessorType.GubSelectionScreen, MenuStages.GubCard),
            Screen(ProcessorType.GubInfoScreen, MenuStages.Training),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.Play),
            Battle(BattleStages.Third, "Hollow", enemies: 1, coins: 250, s_allSpells),

            // Once more.
            Screen(ProcessorType.StageSelectionScreen, MenuStages.SecondMission),
            Screen(ProcessorType.GubPassScreen, MenuStages.SecondReward),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.ToGubsAgain),
            Screen(ProcessorType.GubSelectionScreen, MenuStages.GubCardAgain),
            Screen(ProcessorType.GubInfoScreen, MenuStages.TrainingAgain),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.PlayAgain),
            Battle(BattleStages.Fourth, "Hill", enemies: 2, coins: 80, s_allSpells),

            // Over the bridge, and a second Gub.
            Screen(ProcessorType.StageSelectionScreen, MenuStages.Bridge),
            Screen(ProcessorType.GubPassScreen, MenuStages.ThirdReward),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.MapReward),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.ToNewGub),
            Screen(ProcessorType.GubSelectionScreen, MenuStages.Swipe),
            Screen(ProcessorType.StageSelectionScreen, MenuStages.Goodbye),
        ],
        wayBack = MenuStages.WayBack,
    };

    private static TutorialSettings Screen(ProcessorType screen, Template<BaseTutorialProcessor> leader) =>
        new() { processorType = screen, tutorialProcessor = leader };

    private static TutorialSettings Battle(Template<BaseTutorialProcessor> leader, string arena, int enemies, int coins, params SpellID[] spells) => new()
    {
        processorType = ProcessorType.Gameplay,
        tutorialProcessor = leader,
        arenaName = arena,
        matchSettings = new MatchSettings
        {
            numEnemies = enemies,
            neededGubsToWin = 50,
            forcedPlayerStartingSpotIndex = 0,
            gubPointMultiplicationRate = 2,
            spellsIdsAvailable = [.. spells],
            enemiesPool = [GubRaceID.Origin],
        },
        forcedSoftCurrencyWon = coins,
        forcedTrophiesWon = 10,
    };
}
