/*
 * Plain records of the player's progress with artefacts, which ArtefactManager reads and changes
 * in place.
 */
namespace Mirelo;

/// <summary>The player's artefacts and where they are installed.</summary>
public class ArtefactProgressData
{
    public List<ArtefactsGubData> artefactsGubData = [];
    public List<ArtefactStats> artefactsData = [];
    public ArtefactTutorialController.ArtefactTutorialStep completedTutorialStep;
    public bool hasSeenGameplayTutorial;
    public bool featureUnlockedForBots;
}

/// <summary>
/// Having a record doesn't mean owning the artefact; only isUnlocked tells.
/// </summary>
public class ArtefactStats
{
    public string artefactId = "";
    public bool isUnlocked;
    public int level;
    public int shards;
    /// <summary>
    /// Set on unlocking, cleared for all artefacts together by OnSeenArtefactsScreen.
    /// </summary>
    public bool unseen;
}

public class ArtefactsGubData
{
    public GubRaceID gubRaceID;
    public List<InstalledArtefactData> assignedArtefacts = [];
}

public class InstalledArtefactData
{
    public int slotId;
    public string artefactId = "";
    public bool isActive;
}
