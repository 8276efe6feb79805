namespace Mirelo;

/// <summary>One artefact slot of a Gub, as screens and matchmaking see it.</summary>
public class GubSlotData
{
    public int outerInd;
    public int innerId;
    public bool isActive;
    public bool isLocked;

    /// <summary>Null for an empty slot of the player, empty for every slot of an opponent.</summary>
    public string? installedArtefact;

    public int installedArtefactLevel = -1;
    public int unlocksAt;
}
