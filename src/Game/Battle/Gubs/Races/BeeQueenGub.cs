namespace Mirelo;

/// <summary>One bee of each player is the queen: she wears the crown and has a young one every few seconds.</summary>
public class BeeQueenGub : Component
{
    private const float CrownSwelling = 3;

    public Gub gub = null!;
    public SceneObject? crown;
    public SceneObject? blur;
    public float crownAnimationTime = 1;

    /// <summary>Seconds between two young ones, by the queen's size; larger ones do as the last.</summary>
    public List<float> generateGubTime = [];

    private float timer;

    public float GetGenerationTime() => generateGubTime[Math.Min(gub.sizeLevel, generateGubTime.Count - 1)];

    public void TransformToBeeQueen()
    {
        gub.SetAsBeeQueen();
        gub.Destroyed += GubOnQueenDestroyed;
        timer = GetGenerationTime();
        blur?.SetActive(true);
        if (crown == null)
            return;
        crown.SetActive(true);
        crown.LocalScale = Vector2.Zero;
        var half = crownAnimationTime / 2;
        Tween.Scale(crown, CrownSwelling, half, Ease.InCubic).OnEnd(() => Tween.Scale(crown, 1, half, Ease.InCubic));
    }

    protected override void OnStart()
    {
        var player = gub.playerManager;
        if (!player.GetAliveGubs().Exists(other => other.IsBeeQueen) && !player.GetUnteamedGubs().Exists(other => other.IsBeeQueen))
            TransformToBeeQueen();
    }

    protected override void OnFrame()
    {
        if (!gub.IsBeeQueen || GameManager.IsWaitingForStart)
            return;
        timer -= Time.Delta;
        if (timer >= 0)
            return;
        gub.CreateOffspring(triggeredBySpell: false);
        timer = GetGenerationTime();
    }

    private void GubOnQueenDestroyed()
    {
        gub.Destroyed -= GubOnQueenDestroyed;
        ChooseSuccessor(gub.playerManager.GetAliveGubs(), gub.sizeLevel)?.Get<BeeQueenGub>()?.TransformToBeeQueen();
    }

    /// <summary>The one nearest in size, of two the smaller, of equals the first.</summary>
    internal static Gub? ChooseSuccessor(List<Gub> bees, int level)
    {
        if (bees.Count == 0)
            return null;
        var levels = bees.Select(bee => bee.sizeLevel).Distinct().ToList();
        if (levels.Contains(level))
            return OfLevel(level);
        // The search reaches as far as the level that came last into the hive.
        for (var distance = 1; distance < levels[^1]; distance++)
            foreach (var near in new[] { level - distance, level + distance })
                if (levels.Contains(near))
                    return OfLevel(near);
        return bees[0];

        Gub OfLevel(int wanted) => bees.First(bee => bee.sizeLevel == wanted);
    }
}
