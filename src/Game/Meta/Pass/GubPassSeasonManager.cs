namespace Mirelo;

/// <summary>The seasons of the pass.</summary>
public partial class GubPassSeasonManager : Singleton<GubPassSeasonManager>
{
    public void OnMatchCompleted()
    {
    }
}
