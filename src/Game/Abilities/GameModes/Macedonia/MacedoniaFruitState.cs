/*
 * Lists the states MacedoniaFruit passes through; contacts count only in Ready.
 */
namespace Mirelo;

public enum MacedoniaFruitState
{
    Unavailable,
    Setup,
    Ready,
    BeingEatenByGub,
    Destroying,
}
