namespace Mirelo;

/// <summary>Gives a Gub that plays in no match the player that it needs in order to grow.</summary>
public class DemonstrationOwner : Component
{
    public GubColorPreset m_colors = new();

    /// <summary>With the white rim of the player's own.</summary>
    public bool m_isOwn;

    protected override void OnCreated()
    {
        var owner = new SceneObject("Owner", Object).Add<PlayerManager>();
        owner.Init(new MatchInfo.PlayerInfo
        {
            human = true,
            mmrInfo = new MMRManager.MMRInfo { gubRaceId = GubRaceID.Origin },
            gubColorPreset = m_colors,
            battleSettings = new GubBattleSettings(),
        });
        Get<Gub>()!.Init(owner);
    }

    protected override void OnFrame() => Get<GubVisual>()!.ShowAsOwn(m_isOwn);
}
