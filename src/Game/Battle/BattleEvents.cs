/*
 * Message types for a match, passed from whoever raises them to those who listen for that type.
 * Data travels in public fields that the raiser fills; some types have none, as their arrival is
 * the whole news. SuddenDeathStarted, for example, sets the started flag of an enabled
 * SuddenDeathController.
 */
namespace Mirelo;

// Raised inside a match.
public class MatchPlayed : GameEvent
{
    public bool victory;
    public int humanPlayerRank;
    public bool isTutorial;
    public int gubsAmount;
    public List<int> enemiesGubsAmount = [];
    public int playersDamaged;
    public GubRaceID gubRaceId;
}

public class GubEaten : GameEvent;

/// <summary>It left the arena, mostly downwards.</summary>
public class GubFell : GameEvent
{
    /// <summary>
    /// The initializer only quiets the null check; the raiser has to set it.
    /// </summary>
    public Gub gub = null!;
}

public class GubSpawned : GameEvent
{
    public GubRaceID gubRaceId;
}

public class TreeOrBushEaten : GameEvent
{
    public GubRaceID gubRaceId;
}

public class SpellCasted : GameEvent
{
    public SpellID spellID;
    public int playerIndex;
}

public class ArtefactCasted : GameEvent
{
    public ActiveArtefactEffect effect = null!;

    /// <summary>The origin for artefacts that need no aim.</summary>
    public Vector2 position;
}

public class SuddenDeathStarted : GameEvent;

public class InteractiveElementDestruction : GameEvent
{
    public InteractiveElement? interactiveElement;
}

public class ShrinkableElementConsumption : GameEvent
{
    public ShrinkableElement? shrinkableElement;
    public float value;
}
