using System.Text.Json;
using QModules.Savegames;

namespace Mirelo;

/// <summary>What lies in the cloud: the document of the player's progress.</summary>
public class MireloSavegame
{
    public PlayerProgressData? playerProgressData;
}

public class MireloSavegameParser : SavegameParser<MireloSavegame>
{
    /// <summary>Null when there is no progress in it.</summary>
    public static MireloSavegame? ParseSavegame(string text)
    {
        try
        {
            return MireloJson.DeserializeObject<MireloSavegame>(text) is { playerProgressData: not null } savegame ? savegame : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public MireloSavegame? Parse(string text) => ParseSavegame(text);

    public string ToString(MireloSavegame savegame) => MireloJson.SerializeObject(savegame);

    public string GenerateHash(MireloSavegame savegame, string text) => Hash(text).ToString();

    /// <summary>The server and other devices know saved games by this number, so it has to stay as it is.</summary>
    internal static int Hash(string text)
    {
        var (even, odd) = (5381, 5381);
        for (var i = 0; i < text.Length && text[i] != 0; i += 2)
        {
            even = unchecked(even * 33) ^ text[i];
            if (i + 1 == text.Length || text[i + 1] == 0)
                break;
            odd = unchecked(odd * 33) ^ text[i + 1];
        }
        return unchecked(even + odd * 1566083941);
    }
}

/// <summary>Takes the saved games of older versions.</summary>
public class MireloSavegameConverter : SavegameConverter<MireloSavegame>
{
    public MireloSavegame? Convert(string version, string text)
    {
        // A newer version's document would lose what this one doesn't know.
        if (!AppConfig.IsKnownVersion(version) || MireloSavegameParser.ParseSavegame(text) is not { } savegame)
        {
            Log.Error($"[PlayerSave] can't parse savegame of version {version}");
            return null;
        }
        new PlayerProgressMigrationCommand(version, savegame.playerProgressData!, fromRemote: true).Execute();
        return savegame;
    }
}
