namespace Mirelo;

/// <summary>What a saved game of the cloud holds, in a few figures.</summary>
public partial class MireloSavegameSummary
{
    public int current_soft;
    public int current_hard;
    public int worlds_unlocked;
    public int islands_unlocked;
    public int number_of_purchases;
    public int gubs_unlocked;
    public string app_version = "";
}
