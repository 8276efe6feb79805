namespace Mirelo;

// Rising water: some Gubs can swim for a while.
public partial class Gub
{
    private float m_floatingTimer;

    public bool isFloating { get; private set; }

    /// <summary>False when its player's Gubs can't swim, or this one no longer.</summary>
    public bool TryFloating(WaterSuddenDeathController water)
    {
        if (isFloating)
            return true;
        if (!playerInfo.floatingGubs || m_floatingTimer >= playerInfo.floatingTime)
            return false;
        StartFloating(water);
        return true;
    }

    public void StartFloating(WaterSuddenDeathController water)
    {
        Log.Info("Start floating");
        playerInfo.suddenDeathWater = water;
        isFloating = true;
        m_physics.StartFloating();
    }

    public void StopFloating()
    {
        isFloating = false;
        m_physics.StopFloating();
    }

    /// <summary>All its swims together may last so long, not each. Then it sinks, and drowns like others once covered.</summary>
    private void CheckFloatingTimer()
    {
        if (!isFloating)
            return;
        m_floatingTimer += Time.Delta;
        if (m_floatingTimer < playerInfo.floatingTime)
            return;
        Log.Info("Floating time expired!");
        StopFloating();
    }
}
