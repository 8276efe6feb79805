namespace Mirelo;

/// <summary>Shows the decorations of a place while the configuration celebrates the game's birthday there.</summary>
public class AnniversaryUIController : Component
{
    public enum Type
    {
        Leaderboard,
        HexMap,
    }

    public List<SceneObject> objectsToActivate = [];
    public Type type;

    public bool IsActive => type == Type.HexMap ? Settings.data.Decoration.anniversaryHexMapActive : Settings.data.Decoration.anniversaryLeaderboardActive;

    protected override void OnStart()
    {
        if (IsActive)
            objectsToActivate.ForEach(thing => thing.SetActive(true));
    }
}
