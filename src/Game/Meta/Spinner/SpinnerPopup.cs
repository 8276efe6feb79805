namespace Mirelo;

/// <summary>Shows what is on the wheel.</summary>
public class SpinnerPopup : SimplePopup
{
    /// <summary>One for each item.</summary>
    public List<SpinnerItemView> items = [];

    public void Construct(SpinnerConfig config)
    {
        if (items.Count != config.ItemsConfigs.Count)
        {
            QDebug.LogError("visual items count not equal with config count");
            return;
        }
        foreach (var (view, item) in items.Zip(config.ItemsConfigs))
            view.Init(item);
    }
}
