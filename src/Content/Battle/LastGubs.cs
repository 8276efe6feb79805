/*
 * Each frame compares every player's count with the highest one already announced, and plays a
 * tick and the bar's jump when it is exceeded, in modes won by the number of Gubs.
 */
namespace Mirelo.Content;

/// <summary>Nobody wins unnoticed: each of the last Gubs before victory is heard, and its player's bar jumps.</summary>
internal sealed class LastGubs : Component
{
    private const float NearVictory = 0.9f;

    private readonly Dictionary<int, int> m_told = [];

    protected override void OnFrame()
    {
        if (GameManager.Instance is not { GameHasStarted: true, GameHasEnded: false } game || !game.GameModeController.GameModeStats.winByGubsQuantity)
            return;
        foreach (var player in game.GetPlayerManagerList())
        {
            // With 50 Gubs to win, 46 is the first count heard. Falling to 44 and returning to 46
            // stays silent, 47 is heard again, and a leap of several Gubs ticks once.
            if (player.gubsCount <= Math.Max(m_told.GetValueOrDefault(player.index), player.GubsToWin * NearVictory))
                continue;
            m_told[player.index] = player.gubsCount;
            SoundCue.Play("GameModes/Tick");
            if (game.playerStatusBarPanel?.FindStatusBar(player.index)?.Get<ScaleTween>() is { } jump)
            {
                jump.From = 0.8f;
                jump.Play();
            }
        }
    }
}
