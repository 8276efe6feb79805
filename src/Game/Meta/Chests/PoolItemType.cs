namespace Mirelo;

/// <summary>The kinds of things a chest can hold.</summary>
public enum PoolItemType
{
    Currency,
    Energy,
    Shard,
    Gub,
    SpecificShard,
    SpecificGub,
    AnyGub,
    Artefact,
    AnyArtefact,
    ArtefactShard,
}
