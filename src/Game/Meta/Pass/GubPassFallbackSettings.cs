namespace Mirelo;

/// <summary>What the player gets in place of a reward that can't be given. There are no rules for it yet.</summary>
public class GubPassFallbackSettings
{
    public Reward? GetSubstituteReward(Reward reward) => null;
}
