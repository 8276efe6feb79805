/*
 * Tells the spells apart; values follow the order, from 0 for Offspring to 11 for Shrink, so
 * inserting one shifts those after it.
 */
namespace Mirelo;

public enum SpellID
{
    Offspring,
    Impulse,
    Grow,
    Explosion,
    Jump,
    Slide,
    Subdivide,
    Tower,
    Attract,
    Fog,
    Mirror,
    Shrink,
}
