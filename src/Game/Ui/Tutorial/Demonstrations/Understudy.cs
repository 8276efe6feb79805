namespace Mirelo;

/// <summary>A Gub that waits on a demonstration's stage until the script brings its own.</summary>
public class Understudy : BaseTutorialAnimation
{
    public Template<Gub> m_gub = null!;
    public SceneObject m_place = null!;
    public float m_size = 1;
    public float m_seconds;

    protected override void OnStart()
    {
        var gub = Spawn(m_gub, m_place, m_size);
        this.DoWithDelay(gub.Object.Destroy, m_seconds);
    }
}
