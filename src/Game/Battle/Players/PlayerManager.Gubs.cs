namespace Mirelo;

// The Gubs of a player: births, deaths and the sound of a growing family.
public partial class PlayerManager
{
    private const float m_soundResetTime = 0.7f;
    private const float LowestPitch = 1.4f;
    private const float HighestPitch = 2.6f;
    private const float PitchStep = 0.2f;

    private readonly List<Gub> m_aliveGubs = [];
    private readonly List<Gub> m_unteamedGubs = [];
    private Gub? m_firstGub;
    private int m_gubsCount;
    private float m_soundTimer;
    private int m_currentSoundStreak;

    public event Action? OnGubCountChanged;

    /// <summary>Off once the match is over: nobody grows during the last pictures.</summary>
    public bool reproductionActive { get; set; } = true;

    /// <summary>The number that the rules and the display go by.</summary>
    public int gubsCount
    {
        get => m_gubsCount;
        set
        {
            m_gubsCount = value;
            OnGubCountChanged?.Invoke();
        }
    }

    /// <summary>The oldest Gub; when that is gone, any other.</summary>
    public Gub? FirstGub => m_firstGub = m_firstGub.OrNull() ?? m_aliveGubs.FirstOrDefault();

    public Vector2 MedianGubsPosition => Helpers.MedianGubsPosition(m_aliveGubs);

    public float gubReproduceRate =>
        !reproductionActive ? 0
        : m_gubReproductionRateController.IsAlive() ? m_gubReproductionRateController.GetReproductionRateModifier(m_aliveGubs.Count)
        : 1;

    /// <summary>The live list.</summary>
    public List<Gub> GetAliveGubs() => m_aliveGubs;

    /// <summary>Greyed ones that still lie about, but count for nobody.</summary>
    public List<Gub> GetUnteamedGubs() => m_unteamedGubs;

    public Gub SpawnFirstGubs(Vector2 position)
    {
        var template = MetagameInfo.Instance.GubsData.GetBattleTemplate(GubRaceID)
            ?? throw new InvalidOperationException($"Race {GubRaceID} has no template for the battle");
        m_gubFactory = new GameGubFactory(template, GameManager.Instance!.GetGubContainer);
        var gub = CreateGub(position);
        Dress(gub);
        m_firstGub = gub;
        RegisterGubSpawn(gub);
        return gub;
    }

    /// <summary>Null when the player may not have more, or the match is over: nobody shall pass the winner in the last pictures.</summary>
    public Gub? SpawnNewGub(Vector2 position)
    {
        if (m_gubFactory == null)
            return SpawnFirstGubs(position);
        var game = GameManager.Instance!;
        if (game.GameHasEnded || game.IsTutorial && !playerInfo.human && m_aliveGubs.Count >= game.GetTutorialEnemyGubMaxAmount)
            return null;
        var gub = CreateGub(position);
        RegisterGubSpawn(gub);
        PlaySpawnSound(position);
        if (Sandbox.instance.IsAlive())
            Dress(gub);
        return gub;
    }

    /// <summary>Its next Gubs are of the race that it has by then; for the sandbox only.</summary>
    public void ForgetRace() => m_gubFactory = null;

    public void RegisterGubSpawn(Gub gub)
    {
        m_aliveGubs.Add(gub);
        gubsCount++;
        if (playerInfo.human)
            EventManager.Instance.Raise(new GubSpawned { gubRaceId = GubRaceID });
    }

    public void RegisterGubKill(Gub gub)
    {
        m_aliveGubs.Remove(gub);
        gubsCount--;
        if (m_aliveGubs.Count == 0)
            DeadTicks = Time.DeviceUtc.Ticks;
        GubsDeadCount++;
    }

    public void AddUnteamed(Gub gub) => m_unteamedGubs.Add(gub);

    public void RemoveUnteamedGub(Gub gub) => m_unteamedGubs.Remove(gub);

    public void PauseGubs(bool pause)
    {
        foreach (var gub in m_aliveGubs)
        {
            if (pause)
                gub.Pause();
            else
                gub.Resume();
        }
    }

    private Gub CreateGub(Vector2 position)
    {
        var gub = m_gubFactory!.Create(position);
        gub.Object.Layer = layer;
        gub.Init(this);
        return gub;
    }

    private void Dress(Gub gub) => gub.GetVisual.TakeAfter(MetagameInfo.Instance.GubsData.GetVisualInfo(GubRaceID), GetGubColorPreset);

    /// <summary>Births in quick succession climb a scale.</summary>
    private void PlaySpawnSound(Vector2 position)
    {
        if (GameManager.Instance!.GubSounds is { Length: > 0 } sounds)
            SoundManager.Instance.PlaySfx(new SoundManager.SfxData
            {
                clip = sounds.TakeRandom()!,
                pitch = Math.Clamp(m_currentSoundStreak * PitchStep + LowestPitch, LowestPitch, HighestPitch),
                position = position,
                spatialBlend = 1,
            });
        m_soundTimer = m_soundResetTime;
        m_currentSoundStreak++;
    }

    private void UpdateSpawnSound()
    {
        m_soundTimer -= Time.Delta;
        if (m_soundTimer < 0)
            m_currentSoundStreak = 0;
    }
}
