namespace Mirelo;

/// <summary>A ball of fire. It flies to the first thing it meets, and sets an enemy on fire.</summary>
public class FlameGubProjectile : Component, ICollisionListener
{
    private const float EffectSeconds = 10;

    /// <summary>Its size next to the thrower's.</summary>
    public float gubSizeMult = 1;

    /// <summary>Shown where it hits what doesn't burn.</summary>
    public Template? hitEffect;
    public Body rigidbody2d = null!;
    public Collider collider = null!;
    public FlameProjectileDamageCommand.FlameProjectileDamageSettings damageSettings = new();

    private int ownerIndex;

    public Gub? GubOwner { get; private set; }

    public void SetOwner(Gub gub)
    {
        GubOwner = gub;
        ownerIndex = gub.playerIndex;
        Object.LocalScale *= gub.sizeFactor * gubSizeMult;
        Physics.IgnorePair(collider, gub.GetPhysics.Collider);
    }

    public void OnCollisionBegin(Collision collision)
    {
        // Destroyed already, but still in this step's contacts.
        if (IsDoomed || collision.OtherObject == GubOwner.OrNull()?.Object)
            return;
        var target = collision.OtherObject.Get<Gub>();
        if (target == null || collision.OtherObject.Layer == BattleLayers.GhostGub || target.GetGubRaceId == GubRaceID.Turtle)
            ShowHit(collision);
        else if (target.playerIndex != ownerIndex && target.Get<FlameProjectileDamageCommand>() == null)
            target.Object.Add<FlameProjectileDamageCommand>(command => command.Init(target, damageSettings)).Execute();
        Object.Destroy();
    }

    private void ShowHit(Collision collision)
    {
        if (collision.Points.Count > 0)
            hitEffect?.ShowAt(collision.Points[0], EffectSeconds);
    }
}
