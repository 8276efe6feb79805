/*
 * Animates balances that have already changed: the stored totals must include the reward when Play
 * is called, because Send subtracts it to find where a counter starts. Send schedules one Fly for
 * each piece, and each landing sets the counter to the number worked out for that piece. The
 * tweens are bound to this object or to the piece.
 */
namespace Mirelo;

/// <summary>
/// Lets won coins and trophies fly to the counters of what the player has. The counters begin with what it had before.
/// What was lost is counted down.
/// </summary>
public class RewardFlight : Component
{
    private const int MostPieces = 9;
    private const float Delay = 1.8f;
    private const float FlightTime = 0.55f;
    private const float Gap = 0.07f;
    private const float PieceSize = 72;
    private const float Spread = 90;

    public UiRect m_start = null!;
    public CountingLabel m_coins = null!;
    public CountingLabel m_trophies = null!;
    public Sprite m_coinPicture = null!;
    public Sprite m_trophyPicture = null!;
    public AudioClip? m_arrivalSound;

    public void Play(Reward reward)
    {
        var metagame = MetagameInfo.Instance;
        Send(m_coins, m_coinPicture, reward.GetCurrency(CurrencyType.Soft), metagame.CurrencyManager.GetStoredAmount(CurrencyType.Soft), Delay);
        Send(m_trophies, m_trophyPicture, reward.trophies, MasteryManager.GetTotalMasteryPoints(), Delay + 0.3f);
    }

    private void Send(CountingLabel counter, Sprite picture, int amount, int total, float delay)
    {
        counter.Show(total - amount);
        // A loss has no pieces, because the clamp below turns it into 0.
        if (amount < 0)
            Tween.After(delay, () => counter.CountTo(total, FlightTime), target: Object);
        var pieces = Math.Clamp(amount, 0, MostPieces);
        for (var i = 1; i <= pieces; i++)
        {
            // Multiplied before the division, so that the rounding doesn't add up. With 20 won,
            // 120 in all and 9 pieces, the first sets 102 and the last exactly 120.
            var reached = total - amount + amount * i / pieces;
            Tween.After(delay + i * Gap, () => Fly(counter, picture, reached), target: Object);
        }
    }

    private void Fly(CountingLabel counter, Sprite picture, int reached)
    {
        var piece = Object.AddImage(picture, PieceSize);
        var from = Object.ToLocal(m_start.Object.ToWorld(m_start.Rect.Center));
        var goal = counter.Object.UiRect!;
        var to = Object.ToLocal(goal.Object.ToWorld(goal.Rect.Center));
        // A random point near the start pulls each path aside, so the pieces don't fly in one
        // line.
        var turn = new Vector2(Rng.Range(-Spread, Spread), Rng.Range(-Spread, Spread)) + from;
        piece.UiRect.AnchoredPosition = from;
        Tween.Value(0, 1, FlightTime, share => piece.UiRect.AnchoredPosition = Bend(from, turn, to, share), Ease.InQuad, piece.Object).OnEnd(() =>
        {
            piece.Object.Destroy();
            counter.Show(reached);
            Tween.Pop(counter.Object, strength: 0.15f, duration: 0.25f);
            SoundManager.Instance.PlaySfx(new SoundManager.SfxData { clip = m_arrivalSound });
        });
    }

    /// <summary>
    /// A quadratic Bézier curve: share 0 gives from, 1 gives to, and turn only attracts the path.
    /// </summary>
    private static Vector2 Bend(Vector2 from, Vector2 turn, Vector2 to, float share) =>
        Vector2.Lerp(Vector2.Lerp(from, turn, share), Vector2.Lerp(turn, to, share), share);
}
