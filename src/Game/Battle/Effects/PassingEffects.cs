namespace Mirelo;

/// <summary>Effects that are made for one occasion and go again. Frequent ones come from a pool, see <see cref="PoolLocator"/>.</summary>
public static class PassingEffects
{
    public static SceneObject ShowAt(this Template effect, Vector2 place, float seconds)
    {
        var shown = effect.Instantiate(GameManager.Instance?.GetFXContainer, place);
        shown.DestroyAfter(seconds);
        return shown;
    }
}
