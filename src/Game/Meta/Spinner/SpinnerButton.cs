/*
 * Keeps a button in step with the spins of a SpinnerConfig. Construct has to come first, as
 * Refresh reads the config it stores; after that, a change to either number calls Refresh.
 */
namespace Mirelo;

/// <summary>Leads to the prize wheel and tells how often it may be turned.</summary>
public class SpinnerButton : Component
{
    public Label spinsLabel = null!;
    public Button button = null!;

    /// <summary>There while spins remain.</summary>
    public SceneObject videoIcon = null!;

    private SpinnerConfig m_spinnerConfig = null!;

    public void Construct(SpinnerConfig config, StageSelection stageSelection)
    {
        m_spinnerConfig = config;
        config.RemainSpins.Changed += _ => Refresh();
        config.MaxSpins.Changed += _ => Refresh();
        button.Clicked += stageSelection.OnSpinnerPressed;
        // The handlers wait for a change, so the starting values have to be shown by hand.
        Refresh();
    }

    private void Refresh()
    {
        // With 2 of 3 left the label reads 2/3 and the button works; at 0/3 it can't be pressed.
        var canSpin = m_spinnerConfig.RemainSpins.Value > 0;
        button.Interactable = canSpin;
        videoIcon.SetActive(canSpin);
        spinsLabel.Text = $"{m_spinnerConfig.RemainSpins.Value}/{m_spinnerConfig.MaxSpins.Value}";
    }
}
