namespace Mirelo;

/// <summary>One bar for each player.</summary>
public class PlayerStatusBarPanel : Component
{
    private readonly Dictionary<int, PlayerStatusBar> m_statusBars = [];

    public void Setup()
    {
    }

    /// <summary>Shows the numbers of Gubs anew.</summary>
    public void Refresh()
    {
    }

    public PlayerStatusBar? GetStatusBar(int playerIndex)
    {
        var bar = FindStatusBar(playerIndex);
        if (bar == null)
            Log.Warning("Unknown player!");
        return bar;
    }

    /// <summary>The same for those who can do without.</summary>
    public PlayerStatusBar? FindStatusBar(int playerIndex) => m_statusBars.GetValueOrDefault(playerIndex);
}
