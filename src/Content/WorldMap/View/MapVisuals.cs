/*
 * Makes the settings asset that says how the hex map looks: camera curve and limits, pictures of
 * worlds and game modes, bridge guard, decorations and islands. Make runs through the worlds and
 * modes and gets one entry for each from the two helpers below.
 */
namespace Mirelo.Content;

internal static class MapVisuals
{
    /// <summary>
    /// Has to be a constant, since an attribute takes it as its argument.
    /// </summary>
    public const string Path = "Settings/HexMapVisualSettings";

    [Asset(Path)]
    public static HexMapVisualSettings Make() => new()
    {
        hexCellBattleProgressAnimationCurve = AnimationCurve.EaseInOut(0.6f),
        cameraPositionLimitsOffset = 4,
        worlds = [.. Worlds.All.Select(world => World(world.Id))],
        // A classic battle shows its world.
        gameModes = [.. Enum.GetValues<GameModeType>().Where(mode => mode != GameModeType.Classic).Select(Mode)],
        bridgeMonsters = [MapBridge.Guard],
        mapDecor = MapDecorations.All,
        islands = MapLands.All,
    };

    private static HexMapVisualSettings.WorldSettings World(WorldID world)
    {
        var picture = Resources.Require<Sprite>($"Pictures/Worlds/{world}");
        return new() { worldId = world, spriteLocked = picture, spriteUnlocked = picture };
    }

    /// <summary>
    /// The picture is found by the name of the enum member, so a new or renamed mode needs a
    /// picture of that name. Locked and unlocked share it.
    /// </summary>
    private static HexMapVisualSettings.GameModeSettings Mode(GameModeType mode)
    {
        var picture = Resources.Require<Sprite>($"Pictures/Modes/{mode}");
        return new() { mode = mode, spriteLocked = picture, spriteUnlocked = picture };
    }
}
