namespace Mirelo;

/// <summary>The arenas of a mode, by the names of their templates in the mode's folder.</summary>
public class GameModeArenasInfo : SettingsAsset
{
    public GameModeType gameModeType;
    public List<string> listArenaPrefabNames = [];
}
