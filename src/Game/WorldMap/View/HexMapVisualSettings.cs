namespace Mirelo;

/// <summary>The look and feel of the map: how near and far the camera goes, how far around it things exist, and all pictures.</summary>
public class HexMapVisualSettings : SettingsAsset
{
    /// <summary>From 0 to 1, while a won battle fills its cell.</summary>
    public AnimationCurve hexCellBattleProgressAnimationCurve = AnimationCurve.Constant(1);

    /// <summary>How far the camera sees beyond the outermost cells.</summary>
    public float cameraPositionLimitsOffset;

    /// <summary>Half of the view's height.</summary>
    public float cameraZoomIn = 3;
    public float cameraZoomOut = 7;

    /// <summary>How far from the camera things exist, fully zoomed in and out.</summary>
    public float instantiatorMinRangeLimit = 10;
    public float instantiatorMaxRangeLimit = 20;

    /// <summary>How far the camera goes until the map looks again at what should exist.</summary>
    public float minMagnitudePositionToUpdateView = 1;

    public List<WorldSettings> worlds = [];
    public List<GameModeSettings> gameModes = [];
    public List<Template<HexMapBridgeMonster>> bridgeMonsters = [];
    public List<HexMapDecorSettings> mapDecor = [];

    /// <summary>The land of each world.</summary>
    public List<IslandLook> islands = [];

    public Sprite? GetWorldLockedSprite(WorldID world) => FindWorld(world)?.spriteLocked;

    public Sprite? GetWorldUnlockedSprite(WorldID world) => FindWorld(world)?.spriteUnlocked;

    public Sprite? GetGameModeLockedSprite(GameModeType mode, WorldID world) => FindMode(mode)?.spriteLocked ?? GetWorldLockedSprite(world);

    public Sprite? GetGameModeUnlockedSprite(GameModeType mode, WorldID world) => FindMode(mode)?.spriteUnlocked ?? GetWorldUnlockedSprite(world);

    public Template<HexMapBridgeMonster>? GetBridgeMonsterTemplate(string monsterId)
    {
        if (bridgeMonsters.Find(template => template.Name == monsterId) is { } found)
            return found;
        Log.Error($"Couldn't find a monster with ID '{monsterId}'. Will use some other monster.");
        return bridgeMonsters.FirstOrDefault();
    }

    public HexMapDecorSettings? GetMapDecorationTemplate(string decorId)
    {
        if (mapDecor.Find(decor => decor.DecorId == decorId) is { } found)
            return found;
        Log.Error($"Couldn't find a map decor with ID '{decorId}'. Will use some other decor object.");
        return mapDecor.FirstOrDefault();
    }

    public IslandLook? GetIslandLook(WorldID world) => islands.Find(look => look.worldId == world) ?? islands.FirstOrDefault();

    private WorldSettings? FindWorld(WorldID world) => worlds.Find(entry => entry.worldId == world) ?? worlds.FirstOrDefault();

    private GameModeSettings? FindMode(GameModeType mode) => gameModes.Find(entry => entry.mode == mode);

    public class WorldSettings
    {
        public WorldID worldId;
        public Sprite? spriteLocked;
        public Sprite? spriteUnlocked;
    }

    public class GameModeSettings
    {
        public GameModeType mode;
        public Sprite? spriteLocked;
        public Sprite? spriteUnlocked;
    }
}
