/*
 * Edits the player last given to Setup, and writes each change straight to it. Level and behaviour
 * go to the PlayerManager directly, while human status and deletion go through Sandbox, which also
 * has to update its list. Setup must run before any handler is of use, as it supplies the player
 * and its number.
 */
namespace Mirelo;

/// <summary>What can be set for one player of the sandbox.</summary>
public class SandboxGubSettings : Component
{
    public Slider m_levelSlider = null!;
    public Label m_levelLabel = null!;
    public Toggle m_humanToggle = null!;
    public Dropdown m_behavioursDropDown = null!;

    private PlayerManager m_playerManager = null!;

    /// <summary>The widgets are being filled, so their changes mean nothing.</summary>
    private bool m_initing;

    public int index { get; private set; } = -1;

    private static Sandbox Sandbox => Sandbox.instance!;

    /// <summary>
    /// Takes the place in the dropdown as the enum's value, which holds only while the values run
    /// from 0 without gaps.
    /// </summary>
    private AIBehaviour ChosenBehaviour => (AIBehaviour)m_behavioursDropDown.Index;

    public void Setup(int playerIndex, PlayerManager player)
    {
        m_initing = true;
        (index, m_playerManager) = (playerIndex, player);
        m_humanToggle.SetWithoutNotify(player.playerInfo.human);
        (m_levelSlider.Min, m_levelSlider.Max) = (1, MetagameInfo.Instance.GubsData.GetMaxLevel(player.GubRaceID) + 1);
        // gubLevel counts from 0 and the slider from 1, so level 4 shows as 5. The range is set
        // first, to fit this player's race.
        m_levelSlider.Value = player.playerInfo.mmrInfo.gubLevel + 1;
        // Called here because the slider's handler returns early during Setup.
        ShowLevel();
        m_behavioursDropDown.Options = Enum.GetNames<AIBehaviour>();
        m_behavioursDropDown.Index = (int)(player.AIAgent?.behaviour ?? AIBehaviour.Aggressive);
        m_behavioursDropDown.Interactable = !player.playerInfo.human;
        m_initing = false;
    }

    public void OnHumanToggle(bool isHuman)
    {
        if (m_initing)
            return;
        Sandbox.OnHumanValueChanged(index, isHuman, ChosenBehaviour);
        m_behavioursDropDown.Interactable = !isHuman;
    }

    public void OnLevelSliderChanged(float value)
    {
        if (m_initing)
            return;
        ShowLevel();
        m_playerManager.playerInfo.mmrInfo.gubLevel = (int)MathF.Round(value) - 1;
        m_playerManager.CalcConfiguration();
    }

    public void OnBehaviourSelected(int behaviour)
    {
        if (!m_initing)
            m_playerManager.AIAgent?.behaviour = (AIBehaviour)behaviour;
    }

    public void OnKillAllButtonPressed() => GameManager.Instance!.KillPlayer(m_playerManager);

    public void OnDeleteButtonPressed()
    {
        // The Gubs are killed while their player still exists; the sandbox then removes and
        // destroys it.
        OnKillAllButtonPressed();
        Sandbox.OnDeletingRequested();
    }

    private void ShowLevel() => m_levelLabel.Text = $"Gub level: {m_levelSlider.Value:0}";
}
