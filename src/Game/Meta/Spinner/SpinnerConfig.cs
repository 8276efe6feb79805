using Dravik.SmartVariables;

namespace Mirelo;

/// <summary>The prize wheel: what is on it and how often it may be turned. Nothing turns it yet.</summary>
public class SpinnerConfig(int remainSpins, int maxSpins, List<SpinnerItemConfig> itemsConfigs)
{
    public ChangeableInt RemainSpins { get; } = new(remainSpins);

    public ChangeableInt MaxSpins { get; } = new(maxSpins);

    public List<SpinnerItemConfig> ItemsConfigs { get; } = itemsConfigs;
}

public record SpinnerItemConfig(int Amount, float Chance, float DoubleChance, SpinnerItemViewConfig? ViewConfig);
