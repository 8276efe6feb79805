namespace Mirelo;

/// <summary>Raises a wall on the ground below the pointer.</summary>
public class ActiveEffectWallox(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const float TouchRadius = 0.1f;

    private readonly ArtefactGameplaySettings.WalloxArtefactSettings m_settings = Tuning.walloxSettings;
    private readonly int m_terrainLayer = 1 << BattleLayers.Terrain;
    private readonly float m_height = data.customParam1;
    private readonly float m_duration = data.customParam2;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    public override Vector2? ValidateTargetPosition(Vector2 position)
    {
        // A point within the ground climbs up, but not higher than the wall would reach.
        for (var steps = 0; steps < m_height; steps++)
        {
            if (Physics.CastRay(position, -Vector2.UnitY, m_settings.maxTargetingDistance, m_terrainLayer) is not { } hit)
                break;
            // On top of another wall it would soon hang in the air; where that one stands there is ground.
            if (hit.Collider.Object.GetInParents<WalloxWall>() is { } other)
                return other.Object.Position;
            if (hit.Distance > 0)
                return hit.Point + m_settings.positioningOffset;
            position.Y++;
        }
        return Physics.OverlapCircle(position, TouchRadius, m_terrainLayer) == null ? null : position + m_settings.positioningOffset;
    }

    protected override FingerCircle? CreateFingerPointer()
    {
        var wall = m_settings.walloxWallPrefab.Instantiate(GameManager.Instance?.GetPointerContainer);
        wall.Object.Name = PointerName;
        wall.SetSettings(m_height);
        wall.SetColliderEnabled(false);
        return wall.Get<FingerCircle>();
    }

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        if (GameManager.Instance is not { } game)
            return false;
        var wall = m_settings.walloxWallPrefab.Instantiate(game.GetObjectsContainer, castCenter);
        wall.SetSettings(m_height);
        wall.SetColliderEnabled(true);
        wall.DestroyAfter(m_duration);
        return true;
    }
}
