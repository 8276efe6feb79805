namespace Mirelo;

/// <summary>Hears the events of the wall's clips.</summary>
public class WalloxWallAnimationDelegate : Component
{
    public SceneObject m_objectToDestroy = null!;
    public SceneObject m_dustSpawnPoint = null!;

    public void OnDisappeared() => m_objectToDestroy.Destroy();

    public void OnShowDustParticles() => m_dustSpawnPoint.SetActive(true);
}
