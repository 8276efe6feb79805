namespace Mirelo;

/// <summary>What developers force for the next match; nothing yet.</summary>
public static partial class DebugSettings
{
    public static string ForcePlayerGub() => "";

    public static string? ForceEnemiesGub(int enemyId) => null;
}
