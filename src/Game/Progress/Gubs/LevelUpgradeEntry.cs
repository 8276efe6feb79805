namespace Mirelo;

/// <summary>One step of a race's ladder of levels: its price and what it grants.</summary>
public class LevelUpgradeEntry
{
    public int level;
    public int upgradeCost;
    public int shardsRequired;
    public List<UpgradeID> upgradesIds = [];
    public GubBattleSettings battleSettings = new();
    public int maxMasteryLevel;

    public override string ToString() => $"level {level}";
}
