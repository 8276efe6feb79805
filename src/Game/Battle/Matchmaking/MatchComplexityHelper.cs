/*
 * Turns a hex map cell into a rating and a difficulty. Baking raises the rating stored for a cell
 * to the player's skill plus best equipment. GetCellMMR adds the cell's own delta to it, and
 * GetMatchDifficulty sets that sum against the player's skill plus the equipment of the Gub
 * selected now.
 */
namespace Mirelo;

/// <summary>
/// Rates the battles of the hex map. A cell's rating is fixed at the player's best when it opens, so that cells opened
/// early get easy as the player grows.
/// </summary>
public static class MatchComplexityHelper
{
    public static float GetCellMMR(HexMapCellConfig cellConfig) => HexMapProgress.GetCellData(cellConfig.position).bakedMMR + cellConfig.mmrDelta;

    public static float GetCurrentPlayerSkillAndEquipmentRating() => MatchPreparer.playerSkill + MatchPreparer.GetCurrentPlayerEquipmentRating();

    /// <summary>
    /// Takes the best of the unlocked Gubs, so a baked rating doesn't depend on which one is
    /// selected.
    /// </summary>
    public static float GetPlayerMaxSkillAndEquipmentRating() => MatchPreparer.playerSkill + MatchPreparer.GetMaxPlayerEquipmentRating();

    /// <summary>
    /// The limits must rise from easyDelta to veryHardDelta, because the first one above the delta
    /// decides. A delta equal to a limit falls into the harder class: player 300 and cell 350 with
    /// a mediumDelta of 50 and a hardDelta of 100 give Normal.
    /// </summary>
    public static Difficulty GetDifficultyFromMMR(float playerMMR, float cellMMR, HexMapIslandConfig islandConfig)
    {
        var delta = cellMMR - playerMMR;
        if (delta < islandConfig.easyDelta)
            return Difficulty.VeryEasy;
        if (delta < islandConfig.mediumDelta)
            return Difficulty.Easy;
        if (delta < islandConfig.hardDelta)
            return Difficulty.Normal;
        return delta < islandConfig.veryHardDelta ? Difficulty.Hard : Difficulty.VeryHard;
    }

    public static Difficulty GetMatchDifficulty(HexMapCellConfig cellConfig) =>
        GetDifficultyFromMMR(GetCurrentPlayerSkillAndEquipmentRating(), GetCellMMR(cellConfig), cellConfig.island!);

    public static bool NeedToShowDifficultyWarning(Difficulty difficulty) => difficulty is Difficulty.Hard or Difficulty.VeryHard;

    /// <summary>Never lowers it. The caller saves.</summary>
    public static void BakeCellMMR(HexMapCellConfig cellConfig, float playerMMR)
    {
        var cell = HexMapProgress.GetCellData(cellConfig.position);
        cell.bakedMMR = MathF.Max(cell.bakedMMR, playerMMR);
    }

    public static void BakeCellMMR(HexMapCellConfig cellConfig) => BakeCellMMR(cellConfig, GetPlayerMaxSkillAndEquipmentRating());

    public static void BakeIslandMMR(HexMapIslandConfig islandConfig, float playerMMR)
    {
        foreach (var cell in islandConfig.cells)
            BakeCellMMR(cell, playerMMR);
        // One save covers the whole island, since baking a cell changes only its data.
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }

    public static void BakeIslandMMR(HexMapIslandConfig islandConfig) => BakeIslandMMR(islandConfig, GetPlayerMaxSkillAndEquipmentRating());
}
