namespace Mirelo;

/// <summary>Gubs kept for another life. Matches make each Gub anew, see <see cref="GameGubFactory"/>.</summary>
public class GubPool : MonoPool<Gub>;
