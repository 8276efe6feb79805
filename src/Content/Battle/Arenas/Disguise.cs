namespace Mirelo.Content;

/// <summary>On the root of an arena before it is built: it takes the looks of this land, but its ground feels as it was made.</summary>
internal sealed class Disguise : Component
{
    public Landscape Land { get; set; } = null!;

    public static Landscape Put(SceneObject arena, Landscape own) =>
        arena.Get<Disguise>() is { } disguise ? disguise.Land with { Friction = own.Friction } : own;
}
