namespace Mirelo;

/// <summary>Thins out and scatters a bunch of balloons, so that no visit looks like the last.</summary>
public class BalloonManager : Component
{
    public List<SceneObject> balloons = [];

    /// <summary>One balloon goes for each that the throw of this visit doesn't exceed, from the first on.</summary>
    public List<float> deleteProbability = [0.5f, 0.1f];

    public Vector2 randomPositionOffset = Vector2.One;

    protected override void OnStart()
    {
        var thrown = Rng.Range(0f, 1f);
        foreach (var _ in deleteProbability.TakeWhile(threshold => thrown <= threshold))
            RemoveOne();
        foreach (var balloon in balloons)
            balloon.LocalPosition += new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)) * randomPositionOffset;
    }

    private void RemoveOne()
    {
        if (balloons.Count == 0)
            return;
        var balloon = balloons[Rng.Range(0, balloons.Count)];
        balloons.Remove(balloon);
        balloon.Destroy();
    }
}
