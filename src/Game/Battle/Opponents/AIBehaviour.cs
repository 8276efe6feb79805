/*
 * Selects which base value and which sensor config score an agent's decisions.
 */
namespace Mirelo;

public enum AIBehaviour
{
    Aggressive,
    Passive,
    Mixed,
}
