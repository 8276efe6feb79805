namespace Mirelo;

/// <summary>How close one player is to victory, and which effects act on it.</summary>
public class PlayerStatusBar : Component
{
    private readonly Dictionary<string, PlayerStatusBarEffect> m_effects = [];

    public void UpdateValue(int gubs)
    {
    }

    /// <summary>The icon of an artefact that acts on the player; a second call gives the same one.</summary>
    public PlayerStatusBarEffect AddArtefactEffect(string artefactId) =>
        m_effects.TryGetValue(artefactId, out var effect) ? effect : m_effects[artefactId] = Object.Add<PlayerStatusBarEffect>();

    public PlayerStatusBarEffect? GetArtefactEffect(string id) => m_effects.GetValueOrDefault(id);

    public void ClearEffects(string effectId, bool setToZero) => m_effects.Remove(effectId);
}
