namespace Mirelo;

public partial class LeaderboardManager
{
    public int GetWinstreak() => 0;

    public int GetPointsForWinstreak(bool won, int winstreak) => 0;
}
