namespace Mirelo;

/// <summary>The trophies won with all Gubs. After a match its ground tells whether that brought some or took some.</summary>
public class TrophiesCounter : Component
{
    /// <summary>Null where something else counts up to the new number.</summary>
    public Label? m_counterText;

    public Plate? m_background;
    public PlateStyle? m_winStyle;
    public PlateStyle? m_loseStyle;

    public void SetResult(bool victory) => m_background!.Style = (victory ? m_winStyle : m_loseStyle)!;

    protected override void OnCreated() => UpdateValue();

    protected override void OnEnabled() => this.Hear<MastryPointsChanged>(MasteryPointsChanged);

    private void MasteryPointsChanged(MastryPointsChanged message) => UpdateValue();

    private void UpdateValue()
    {
        if (m_counterText != null)
            m_counterText.Text = $"<sprite=2> {MasteryManager.GetTotalMasteryPoints()}";
    }
}
