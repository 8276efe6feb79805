namespace Mirelo;

/// <summary>
/// Real Gubs that show something within a popup, again and again. They are the battle's own, but play in no match: the script tells
/// each when to grow and when to die. It stands in the world, where the popup's camera sees it.
/// </summary>
public abstract class BaseTutorialAnimation : Component
{
    public virtual void DestroyAnimation()
    {
        StopAllRoutines();
        Object.Destroy();
    }

    /// <summary>They fall to the ground, but don't bite each other.</summary>
    public static void SetLayerRecursively(SceneObject thing, int layer)
    {
        thing.Layer = layer;
        foreach (var child in thing.Children)
            SetLayerRecursively(child, layer);
    }

    protected Gub Spawn(Template<Gub> template, SceneObject place, float size = 1)
    {
        var gub = template.Instantiate(Object, place.Position, place.Rotation);
        gub.sizeFactor = size;
        SetLayerRecursively(gub.Object, BattleLayers.IgnoreOtherGubs);
        return gub;
    }

    protected static void GrowThreeTimes(Gub gub)
    {
        for (var i = 0; i < 3; i++)
            gub.UpgradeSize(playVFX: true);
    }

    protected static void Remove(List<Gub> gubs)
    {
        gubs.ForEach(gub => gub.Object.Destroy());
        gubs.Clear();
    }
}
