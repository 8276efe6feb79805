/*
 * What a cell offers; a Battle cell must also name a valid world and game mode.
 */
namespace Mirelo;

public enum HexMapCellContentType
{
    Reward,
    Battle,
}
