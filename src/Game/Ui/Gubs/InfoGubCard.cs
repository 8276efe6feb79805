namespace Mirelo;

/// <summary>What a Gub of some level is like: its description and its strength, with the artefacts that the player has put on it.</summary>
public class InfoGubCard : Component
{
    public Label m_descriptionText = null!;
    public UiRect m_gubContainer = null!;
    public Label m_powerText = null!;
    public Label m_attackText = null!;
    public Label m_defenceText = null!;
    public GubCardVisual m_visualSettings = null!;

    public void Setup(GubRaceID race, int level)
    {
        GubFactory.CreateUIGub(race, m_gubContainer.Object);
        m_descriptionText.Word(() => MetagameInfo.Instance.GubsData.GetDescription(race));
        var stats = GubFactory.GetBattleStats(race, level);
        m_powerText.Text = $"<sprite=5> {stats.power}";
        m_attackText.Text = $"<sprite=6> {stats.attack}";
        m_defenceText.Text = $"<sprite=7> {stats.defence}";
        m_visualSettings.Init(race);
    }
}
