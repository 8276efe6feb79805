/*
 * Gives the generic MonoPool one named type for each kind of map view.
 */
namespace Mirelo;

public class HexMapMonoPoolCell : MonoPool<HexMapCell>;

public class HexMapMonoPoolBridge : MonoPool<HexMapBridge>;

public class HexMapMonoPoolIsland : MonoPool<HexMapIslandBackground>;

public class HexMapMonoPoolDecoration : MonoPool<HexMapDecorationWrapper>;
