namespace Mirelo;

/// <summary>Some Gub that keeps the player company.</summary>
public class GubPassRandomBack : Component
{
    public SceneObject m_container = null!;

    protected override void OnStart()
    {
        m_container.DestroyChildren();
        // Hover is too wide for the place.
        var gubs = MetagameInfo.Instance.GubsData.GetGubsIDs().Where(race => race != GubRaceID.Hover).ToList();
        GubFactory.CreateUIGub(gubs.TakeRandom(), m_container);
    }
}
