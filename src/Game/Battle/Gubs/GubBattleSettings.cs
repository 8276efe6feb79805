/*
 * Holds three whole numbers for a battle, each zero until set.
 */
namespace Mirelo;

public class GubBattleSettings
{
    public int attack;
    public int defence;
    public int power;
}
