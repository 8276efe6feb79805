namespace Mirelo;

/// <summary>Puts the number of Gubs that wins into the texts of its popup.</summary>
public class TutorialWinPopup : Component
{
    public LocalizationVariable m_amountVictoryGubs = null!;

    protected override void OnStart() => m_amountVictoryGubs.value = Settings.general.gubsVictoryAmount.ToString();
}
