/*
 * Identifies the worlds, with Undefined for none.
 */
namespace Mirelo;

public enum WorldID
{
    /// <summary>
    /// Has to stay the zero value, which index lookups out of range return as the default.
    /// </summary>
    Undefined,
    TutorialWorld,
    LevelOne,
    LevelTwo,
    LevelThree,
    LevelFour,
    LevelFive,
    LevelSix,
    LevelSeven,
    LevelEight,
    LevelNine,
    LevelTen,
    LevelEleven,
    LevelTwelve,
    LevelThirteen,
}
