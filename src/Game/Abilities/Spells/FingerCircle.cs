namespace Mirelo;

/// <summary>
/// The aiming circle. Its trigger colliders (tag "Finger") take the Gubs of its players as targets while it is shown; see
/// <see cref="GubInteractive"/>. Computer players have one without a picture.
/// </summary>
public class FingerCircle : Component
{
    public List<Collider> m_colliders = [];
    public List<SceneObject> m_visualElements = [];
    public List<Renderer> m_visualComponents = [];

    private List<int> m_playerIndices = [];
    private List<Renderer> m_renderers = [];
    private bool m_isValidPosition = true;

    /// <summary>The artefact that is aimed; none for spells.</summary>
    public string? artefactId { get; set; }

    public bool IsVisible => Object.ActiveSelf;

    public bool CollidesWithPlayer(int playerIndex) => m_playerIndices.Contains(playerIndex);

    public void AddPlayerCollision(int playerIndex) => m_playerIndices.Add(playerIndex);

    public void SetPlayerCollision(IEnumerable<int> playerIndices) => m_playerIndices = [.. playerIndices];

    public void Show()
    {
        Object.SetActive(true);
        SetCollidersEnabled(true);
    }

    public void Hide()
    {
        SetCollidersEnabled(false);
        Object.SetActive(false);
    }

    public void SetCollidersEnabled(bool enabled)
    {
        foreach (var collider in m_colliders)
            collider.Enabled = enabled;
    }

    public void SetVisualsVisible(bool visible)
    {
        foreach (var element in m_visualElements)
            element.SetActive(visible);
        foreach (var component in m_visualComponents)
            component.Enabled = visible;
    }

    /// <summary>An invalid place turns the circle red.</summary>
    public void SetPointerValid(bool valid)
    {
        if (valid == m_isValidPosition)
            return;
        m_isValidPosition = valid;
        var rest = valid ? 1 : 0.25f;
        foreach (var renderer in m_renderers)
            renderer.Tint = renderer.Tint with { G = rest, B = rest };
    }

    protected override void OnEnabled() => m_renderers = Object.GetAllInChildren<Renderer>(includeInactive: true);
}
