/*
 * Gives each reason one fixed text, so that code can compare and write it alike.
 */
namespace Mirelo;

/// <summary>Why a match ended.</summary>
public static class ResultReasonTypes
{
    public const string FORFEIT = "forfeit";
    public const string BATTLE = "battle";
    public const string POINTS = "points";
    public const string FRUITS = "fruits";
}
