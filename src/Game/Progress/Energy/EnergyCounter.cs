namespace Mirelo;

/// <summary>The energy in the menus, with the time to the next unit while it isn't full.</summary>
public class EnergyCounter : Component
{
    public Label m_energyText = null!;
    public Label m_energyTimer = null!;
    public SceneObject m_wait = null!;

    protected override void OnEnabled()
    {
        this.Hear<EnergyChanged>(OnEnergyChanged);
        this.Hear<TimerSecondsChanged>(OnSecondsChanged);
        UpdateText(); // it heard nothing while it was hidden
    }

    protected override void OnStart() => UpdateText();

    private void OnEnergyChanged(EnergyChanged message) => UpdateText();

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.Energy)
            UpdateTimerText();
    }

    private void UpdateText()
    {
        var energy = EnergyManager.Instance;
        m_energyText.Text = $"<sprite=4> {energy.currentEnergy}/{energy.maxEnergy}";
        m_wait.SetActive(!energy.IsFull());
        UpdateTimerText();
    }

    private void UpdateTimerText() => m_energyTimer.Text = TimersManager.Format(Math.Max(EnergyManager.Instance.ReplenishSeconds(), 1), 2);
}
