/*
 * Grades difficulty in rising order, so comparing two values compares how hard they are.
 */
namespace Mirelo;

public enum Difficulty
{
    VeryEasy,
    Easy,
    Normal,
    Hard,
    VeryHard,
}
