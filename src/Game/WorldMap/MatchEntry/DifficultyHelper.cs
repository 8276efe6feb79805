/*
 * Turns a difficulty into translated text by joining a key prefix and a shared id, so that Hard is
 * looked up as MRL_STR_DIFFICULTY_HARD.
 */
namespace Mirelo;

public static class DifficultyHelper
{
    public static string GetDifficultyName(Difficulty difficulty) => Translate("MRL_STR_DIFFICULTY_", difficulty);

    public static string GetDifficultyInfo(Difficulty difficulty) => Translate("MRL_STR_POPUP_PREMATCH_INFO_DESCR_", difficulty);

    /// <summary>What stands for it in the identifiers of texts; empty for no difficulty.</summary>
    public static string GetDifficultyId(Difficulty difficulty) => difficulty switch
    {
        Difficulty.VeryEasy => "VERY_EASY",
        Difficulty.Easy => "EASY",
        Difficulty.Normal => "NORMAL",
        Difficulty.Hard => "HARD",
        Difficulty.VeryHard => "VERY_HARD",
        _ => "",
    };

    /// <summary>
    /// A value outside the five named ones has an empty id and gets the fixed English text, so no
    /// incomplete key is looked up.
    /// </summary>
    private static string Translate(string prefix, Difficulty difficulty) =>
        GetDifficultyId(difficulty) is { Length: > 0 } id ? Localization.GetTranslation(prefix + id) : "Unknown difficulty";
}
