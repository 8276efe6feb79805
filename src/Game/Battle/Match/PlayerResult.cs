namespace Mirelo;

/// <summary>How one player ended a match.</summary>
/// <param name="PlayerIndex">0 is the human.</param>
/// <param name="Gubs">Gubs alive at the end.</param>
/// <param name="DeadTicks">When the last Gub was lost, in UTC ticks; the largest value while Gubs live.</param>
/// <param name="Fruits">Fruits eaten, in the fruit mode.</param>
/// <param name="HasEnoughGubs">It had as many Gubs as win a match.</param>
public record PlayerResult(int PlayerIndex, int Gubs, long DeadTicks, int Fruits, bool HasEnoughGubs = false);
