namespace Mirelo.Content;

/// <summary>
/// The tutorial from the first second to the open game. What a stage points at has to be there by then, whether the battles before it
/// were won or lost; the tables it rests on say so too: the first missions, the first rewards of the season pass, the first bridge.
/// </summary>
internal static class TutorialStages
{
    public static TutorialDatabase Make() => new()
    {
        tutorials =
        [
            Battle(BattleStages.First, "Clearing", enemies: 1, coins: 60, SpellID.Offspring).WithoutResult(),
            Battle(BattleStages.Second, "Neighbours", enemies: 1, coins: 60, SpellID.Offspring, SpellID.Grow),
        ],
    };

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

    private static TutorialSettings WithoutResult(this TutorialSettings stage)
    {
        stage.ignoreResultScreen = true;
        return stage;
    }
}
