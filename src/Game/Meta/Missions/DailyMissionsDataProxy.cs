namespace Mirelo;

/// <summary>The configured missions; nobody reads them yet.</summary>
public partial class DailyMissionsDataProxy
{
    public void Init()
    {
    }
}
