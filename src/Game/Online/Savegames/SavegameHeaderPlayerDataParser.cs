using QModules;
using QModules.Savegames;

namespace Mirelo;

/// <summary>Hands over what the cloud tells of its saved games, each with its text.</summary>
public class SavegameHeaderPlayerDataParser(Action<SavegameResponseConflictDTO<MireloSavegameSummary>, string?> onHeader) : IPlayerDataParser
{
    public Task ParseData(List<PlayerDataDTO> entries)
    {
        foreach (var entry in entries)
            if (PlainJson.TryRead<SavegameResponseConflictDTO<MireloSavegameSummary>>(entry.json, out var header))
                onHeader(header, entry.attachment);
        return Task.CompletedTask;
    }

    public Task HandleFailure() => Task.CompletedTask;
}
