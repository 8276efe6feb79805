namespace Mirelo;

/// <summary>Announces a new world of the linear map, or a new island of the hex map by its world.</summary>
public class WorldUnlockedPopup : SimplePopup
{
    public List<WorldSpriteSetting> m_settings = [];

    /// <summary>Where the world's picture appears.</summary>
    public SceneObject m_worldImage = null!;
    public Label m_title = null!;

    public enum UnlockType
    {
        Linear,
        Hex,
    }

    public record WorldSpriteSetting(WorldID worldID, Template unlockSprite);

    public void Init(WorldID world, UnlockType type)
    {
        m_settings.Find(setting => setting.worldID == world)?.unlockSprite.Instantiate(m_worldImage);
        m_title.Say(type == UnlockType.Hex ? "MRL_STR_NEW_ISLAND_UNLOCKED" : "MRL_STR_NEW_WORLD_UNLOCKED");
        AddCloseOrOkClickedAction(SendOnClose);
    }

    private static void SendOnClose() => EventManager.Instance.Raise(new WorldUnlockPopupClosed());
}
