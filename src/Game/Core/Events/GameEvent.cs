namespace Mirelo;

/// <summary>
/// The base of every message of <see cref="EventManager"/>. A message carries its payload in public
/// fields, has no behaviour and is made anew for each raise.
/// </summary>
public abstract class GameEvent;
