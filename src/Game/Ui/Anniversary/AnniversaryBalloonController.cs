namespace Mirelo;

/// <summary>Lets balloons of all colours rise, once.</summary>
public class AnniversaryBalloonController : Component
{
    public Template<AnniversaryUIBalloon> balloonTemplate = null!;
    public List<Color> colors = [];
    public int balloonsCount;

    // In units a second.
    public float minSpeed = 1;
    public float maxSpeed = 3;

    // Corners of the place where they start.
    public UiRect minSpawnPosition = null!;
    public UiRect maxSpawnPosition = null!;

    protected override void OnStart()
    {
        var (min, max) = (minSpawnPosition.Object.Position, maxSpawnPosition.Object.Position);
        for (var i = 0; i < balloonsCount; i++)
        {
            var balloon = balloonTemplate.Instantiate(Object, new Vector2(Rng.Range(min.X, max.X), Rng.Range(min.Y, max.Y)));
            balloon.SetColor(colors[Rng.Range(0, colors.Count)]);
            balloon.SetSpeed(Rng.Range(minSpeed, maxSpeed));
        }
    }
}
