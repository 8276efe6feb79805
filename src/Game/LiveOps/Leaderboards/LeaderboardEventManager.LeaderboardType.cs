/*
 * Tells which kind of contest holds the field; None leaves the choice to the settings.
 */
namespace Mirelo;

public partial class LeaderboardEventManager
{
    public enum LeaderboardType
    {
        Undefined,
        None,
        Local,
        Remote,
    }
}
