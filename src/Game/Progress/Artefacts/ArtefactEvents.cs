/*
 * Messages that tell listeners about changes to the player's artefacts, each carrying the id of
 * the artefact concerned where there is one.
 */
namespace Mirelo;

// The artefact collection.
public class ArtefactInstalled : GameEvent
{
    public GubRaceID gubRaceID;
    public string artefactId = "";
    public int slotId;
    /// <summary>
    /// True when taken out; replacing an artefact raises two events, this one first.
    /// </summary>
    public bool uninstalled;
    public bool isActive;
}

public class ArtefactUnlocked : GameEvent
{
    public string artefactId = "";
}

public class ArtefactUpgraded : GameEvent
{
    public string artefactId = "";
    public int newLevel;
}

public class ArtefactShardsAmountChanged : GameEvent
{
    public string artefactId = "";
    public int count;
}

public class ArtefactPopupClosed : GameEvent;
