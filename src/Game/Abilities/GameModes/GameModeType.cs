/*
 * Lists the modes, whose names GameModeFactory puts into resource paths.
 */
namespace Mirelo;

public enum GameModeType
{
    Classic,
    Drowning,
    Faster,
    AcidRain,
    Macedonia,
}
