/*
 * Adds a row of five drops to a parent and prepares one clip per Difficulty that fills the right
 * number of them. The clips reach the drops by the names Step0 to Step4 and their child Full, so
 * AddDifficultyBar and MakeClip have to agree on these.
 */
namespace Mirelo.Content;

/// <summary>Five drops in a row, as many full as the battle is hard.</summary>
internal static class DifficultyBars
{
    private const int Steps = 5;

    /// <summary>
    /// Indexed both by step and by the number of a Difficulty, so those numbers have to run from 0
    /// to 4.
    /// </summary>
    private static readonly Candy[] s_colors = [Candy.Mint, Candy.Leaf, Candy.Gold, Candy.Pink, Candy.Berry];

    private static readonly List<DifficultyBar.DifficultyVisualSetting> s_visuals =
        [.. Enum.GetValues<Difficulty>().Select(difficulty => new DifficultyBar.DifficultyVisualSetting(difficulty, MakeClip(difficulty)))];

    public static Candy ColorOf(Difficulty difficulty) => s_colors[(int)difficulty];

    public static DifficultyBar AddDifficultyBar(this EngineObject parent, float height = 40)
    {
        var row = parent.AddRow(height * 0.2f).Named("Difficulty");
        for (var i = 0; i < Steps; i++)
        {
            var slot = row.AddPlate(PlateStyles.Groove with { Radius = height / 2 }).Size(height * 1.5f, height).Named($"Step{i}");
            slot.AddPlate(PlateStyles.Filling(s_colors[i]) with { Radius = height / 2 - 5 }).Fill(5).Named("Full");
        }
        return row.Object.Add<DifficultyBar>(bar =>
        {
            bar.m_animation = row.Object.Add<ClipPlayer>();
            bar.m_visuals = s_visuals;
        });
    }

    /// <summary>The steps fill one after another, the last with a jump.</summary>
    private static Clip MakeClip(Difficulty difficulty)
    {
        var clip = new Clip(difficulty.ToString());
        // A Difficulty with the number 2 fills steps 0, 1 and 2, beginning at 0.15, 0.27 and 0.39
        // seconds, each for a quarter of a second.
        for (var i = 0; i < Steps; i++)
        {
            var begin = 0.15f + 0.12f * i;
            if (i <= (int)difficulty)
                clip.Scale($"Step{i}/Full", Ease.OutBack, (0, 0), (begin, 0), (begin + 0.25f, 1));
            else
                clip.Scale($"Step{i}/Full", (0, 0));
        }
        return clip;
    }
}
