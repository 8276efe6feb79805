/*
 * Runs an action count times in a row; zero or a negative count runs nothing.
 */
namespace Mirelo;

public static partial class Extension
{
    public static void Times(this int count, Action action)
    {
        for (var i = 0; i < count; i++)
            action();
    }
}
