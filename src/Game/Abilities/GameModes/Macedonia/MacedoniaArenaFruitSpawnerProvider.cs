namespace Mirelo;

public interface IMacedoniaArenaFruitSpawnerProvider
{
    IReadOnlyList<BoxCollider> ListSpawnerAreas { get; }

    MacedoniaMonoPoolFruit MacedoniaMonoPoolFruit { get; }

    MacedoniaMonoPoolWorldFruitTimer MacedoniaMonoPoolWorldFruitTimer { get; }
}

/// <summary>Where fruits may fall from in an arena, and the pools for them. There is ground below every part of each area.</summary>
public class MacedoniaArenaFruitSpawnerProvider : Component, IMacedoniaArenaFruitSpawnerProvider
{
    public List<BoxCollider> _listSpawnerAreaProvider = [];
    public MacedoniaMonoPoolWorldFruitTimer m_monoPoolWorldFruitTimer = null!;
    public MacedoniaMonoPoolFruit m_monoPoolMacedoniaFruit = null!;

    public IReadOnlyList<BoxCollider> ListSpawnerAreas => _listSpawnerAreaProvider;

    public MacedoniaMonoPoolFruit MacedoniaMonoPoolFruit => m_monoPoolMacedoniaFruit;

    public MacedoniaMonoPoolWorldFruitTimer MacedoniaMonoPoolWorldFruitTimer => m_monoPoolWorldFruitTimer;
}

public class MacedoniaMonoPoolFruit : MonoPool<MacedoniaFruit>;

public class MacedoniaMonoPoolWorldFruitTimer : MonoPool<MacedoniaWorldFruitTimer>;
