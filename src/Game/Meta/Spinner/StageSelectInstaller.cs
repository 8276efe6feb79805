namespace Mirelo;

/// <summary>Hands the wheel's content to whatever shows it in the main menu.</summary>
public class StageSelectInstaller : Component
{
    public SpinnerItemViewCollection spinnerItemViewCollection = null!;
    public StageSelection m_stageSelection = null!;
    public SpinnerButton? m_spinnerButton;

    public void InstallBindings()
    {
        m_stageSelection.SpinnerConfig = new SpinnerConfigTestFactory(spinnerItemViewCollection).Create();
        m_spinnerButton?.Construct(m_stageSelection.SpinnerConfig, m_stageSelection);
    }

    protected override void OnCreated() => InstallBindings();
}
