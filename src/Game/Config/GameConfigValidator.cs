using System.Reflection;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// Reads a whole configuration and says, in plain sentences, what the game would stumble over. Dangers are those faults
/// with which it could not even start, would hang, had no battles, chests or season, or took from players what they have.
/// </summary>
public partial class GameConfigValidator(ConfigData config, Func<string, bool> textExists)
{
    private readonly List<string> m_faults = [];

    public static List<string> FindFaults(ConfigData config, Func<string, bool> textExists)
    {
        var validator = new GameConfigValidator(config, textExists);
        validator.CheckRows();
        validator.CheckDangers();
        validator.CheckPace();
        validator.CheckGubs();
        validator.CheckArtefacts();
        validator.CheckChests();
        validator.CheckMissions();
        if (validator.m_faults.Count == 0)
            validator.m_faults.AddRange(GameConfigMapValidator.FindFaults(config));
        return validator.m_faults;
    }

    public static List<string> FindDangers(ConfigData config)
    {
        var validator = new GameConfigValidator(config, _ => true);
        validator.CheckDangers();
        return validator.m_faults;
    }

    private void Expect(bool isFine, string fault)
    {
        if (!isFine)
            m_faults.Add(fault);
    }

    private void ExpectName<T>(string name, string where) where T : struct, Enum =>
        Expect(Enum.GetNames<T>().Contains(name), $"{where}: '{name}' is no {typeof(T).Name}");

    private void ExpectNames<T>(IEnumerable<string> names, string where) where T : struct, Enum
    {
        foreach (var name in names)
            ExpectName<T>(name, where);
    }

    private void ExpectId(IEnumerable<ABaseConfigClass> rows, string id, string where) =>
        Expect(rows.Any(row => row.id == id), $"{where}: there is no '{id}'");

    /// <summary>Tables that must not be empty, ids that must not repeat, and texts that must exist.</summary>
    private void CheckRows()
    {
        foreach (var table in typeof(ConfigData).GetFields().Where(field => field.FieldType.IsArray))
        {
            var rows = ((Array)table.GetValue(config)!).Cast<ABaseConfigClass>().ToList();
            var mayBeEmpty = table.Name is "hexMapWorlds" or "hexMapEnemies" or "hexMapVisuals" or "gubPassFallback";
            Expect(rows.Count > 0 || mayBeEmpty, $"{table.Name} has no rows");
            foreach (var twin in rows.GroupBy(row => row.id).Where(group => group.Count() > 1))
                m_faults.Add($"{table.Name}: '{twin.Key}' stands there {twin.Count()} times");
            foreach (var row in rows)
                CheckTexts(row, $"{table.Name} {row.id}");
        }
        foreach (var upgrade in UpgradesDatabase.All)
            CheckTexts(upgrade, $"upgrade {upgrade.m_upgradeId}");
    }

    private void CheckTexts(object row, string where)
    {
        foreach (var field in row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            if (field.GetValue(row) is string text && text.StartsWith("MRL_STR_"))
                Expect(textExists(text), $"{where}: there is no text {text}");
        }
    }
}
