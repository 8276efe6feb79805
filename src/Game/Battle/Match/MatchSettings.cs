namespace Mirelo;

/// <summary>Sets up a match in a special way: a step of the tutorial, or one that a developer puts together.</summary>
public class MatchSettings : SettingsAsset
{
    /// <summary>An arena has starting spots for them and the player.</summary>
    public const int MostEnemies = 2;

    /// <summary>-1 takes the configured number, 0 is a match without enemies.</summary>
    public int numEnemies = 3;

    /// <summary>What the human may cast; the other buttons are locked.</summary>
    public List<SpellID> spellsIdsAvailable = [];

    public int neededGubsToWin;

    /// <summary>-1 draws the start spots; else each player takes the free spot at this position.</summary>
    public int forcedPlayerStartingSpotIndex = -1;

    /// <summary>Speeds up the human's mana.</summary>
    public float gubPointMultiplicationRate = 1;

    /// <summary>Null or empty leaves the choice to the world.</summary>
    public List<GubRaceID>? enemiesPool;
    public bool forceUniqueRaces;
    public List<CustomEquippedArtefacts> customEquippedArtefacts = [];

    /// <summary>Null when the player takes what it would take anyway; an empty list takes its artefacts away.</summary>
    public List<MatchInfo.GameplayArtefactData>? GetCustomEquippedArtefacts(int playerIndex) =>
        customEquippedArtefacts.Find(entry => entry.playerIndex == playerIndex)?.artefacts;

    public class CustomEquippedArtefacts
    {
        public int playerIndex;
        public List<MatchInfo.GameplayArtefactData> artefacts = [];
    }
}
