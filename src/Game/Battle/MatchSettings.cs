namespace Mirelo;

/// <summary>Fixes how a match is set up: a stage of the tutorial or one made by a developer.</summary>
public class MatchSettings : SettingsAsset
{
    /// <summary>-1 takes the configured number.</summary>
    public int numEnemies = 3;

    public List<SpellID> spellsIdsAvailable = [];
    public int neededGubsToWin;

    /// <summary>-1 draws the places at random.</summary>
    public int forcedPlayerStartingSpotIndex = -1;

    public float gubPointMultiplicationRate = 1;
    public List<GubRaceID> enemiesPool = [];
    public bool forceUniqueRaces;
    public List<CustomEquippedArtefacts> customEquippedArtefacts = [];

    /// <summary>Artefacts that replace those a player would bring.</summary>
    public class CustomEquippedArtefacts
    {
        public int playerIndex;
        public List<MatchInfo.GameplayArtefactData> artefacts = [];
    }
}
