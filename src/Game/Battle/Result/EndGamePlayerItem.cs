namespace Mirelo;

/// <summary>A small tile for somebody who took part in a match; light turns behind the winner.</summary>
public class EndGamePlayerItem : Component
{
    private const float ShineSpeed = 100;

    public Label m_playerText = null!;
    public UiRect m_gubContainer = null!;
    public SceneObject m_shine = null!;

    public void Setup(MatchInfo.PlayerInfo player, float scale, bool isWinner)
    {
        m_playerText.Text = player.nickname;
        if (GubFactory.CreateUIGub(player.mmrInfo.gubRaceId, m_gubContainer.Object, player.gubColorPreset) is { } gub)
            gub.Object.LocalScale = new Vector2(scale);
        m_shine.SetActive(isWinner);
        m_shine.LocalRotation = 0;
    }

    protected override void OnFrame() => m_shine.LocalRotation += ShineSpeed * Time.Delta;
}
