namespace Mirelo;

// What the player has done, for the ranking, the missions and the report.
public partial class PlayerManager
{
    private readonly Dictionary<string, int> m_spellUsage = [];

    public int SpellsUsed { get; private set; }

    public int SpawnedGubs { get; private set; }

    public int GubsDeadCount { get; private set; }

    /// <summary>Enemy Gubs eaten, turned over or poisoned to death.</summary>
    public int KillCount { get; private set; }

    public int ArtefactsUsed { get; private set; }

    /// <summary>How many Gubs it needs; an artefact may lower that.</summary>
    public int GubsToWin => GameManager.Instance!.gubsVictoryAmount - playerInfo.lessGubsToWin;

    /// <summary>The Gub that died last went down in the water.</summary>
    public bool HasDrowned { get; set; }

    public int Fruits { get; set; }

    /// <summary>When the last Gub died, in UTC ticks; the largest value while there are Gubs.</summary>
    public long DeadTicks { get; private set; }

    /// <summary>Players that lost a Gub to this one.</summary>
    public HashSet<int> PlayersDamaged { get; } = [];

    /// <summary>Players that lost their last Gub to this one.</summary>
    public HashSet<int> PlayersKilled { get; } = [];

    /// <summary>Players whose Gubs met Gubs of this one.</summary>
    public HashSet<int> PlayersEngaged { get; } = [];

    /// <summary>Casts by spell, as one line.</summary>
    public string SpellUsage => string.Join(", ", m_spellUsage.Select(use => $"{use.Key}: {use.Value}"));

    public int UniqueSpellsUsed => m_spellUsage.Count;

    public void IncrementSpawnedGubCount() => SpawnedGubs++;

    public void RegisterSpellUsage(string spellName)
    {
        m_spellUsage[spellName] = m_spellUsage.GetValueOrDefault(spellName) + 1;
        SpellsUsed++;
    }

    /// <summary>A Gub of this player took one of another player.</summary>
    public void OnGubConsumed(int playerIndex)
    {
        if (playerInfo.human && !Sandbox.instance.IsAlive())
            EventManager.Instance.Raise(new GubEaten());
        KillCount++;
        PlayersDamaged.Add(playerIndex);
        // The one just taken stays in its player's list until that player's next update.
        var victim = GameManager.Instance?.GetPlayerManager(playerIndex);
        if (victim != null && victim.GetAliveGubs().TrueForAll(gub => gub.isBeingDestroyed))
            PlayersKilled.Add(playerIndex);
    }

    public void EngagedPlayer(int playerIndex)
    {
        if (playerIndex != index)
            PlayersEngaged.Add(playerIndex);
    }
}
