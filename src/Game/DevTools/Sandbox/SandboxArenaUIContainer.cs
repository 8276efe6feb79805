/*
 * Shows the names of one arena and its world, and keeps the pair given to Setup so that a press
 * can pass it to the sandbox.
 */
namespace Mirelo;

/// <summary>An arena in the sandbox's list. A press puts it up.</summary>
public class SandboxArenaUIContainer : Component
{
    public Label m_worldLabel = null!;
    public Label m_arenaLabel = null!;

    private WorldID m_worldId;
    private int m_arenaIndex;

    public void Setup(WorldID worldId, int arenaIndex)
    {
        (m_worldId, m_arenaIndex) = (worldId, arenaIndex);
        var worlds = MetagameInfo.Instance.WorldsData;
        m_worldLabel.Say(worlds.GetStageNameStrId(worldId));
        // An arena that isn't found leaves its label empty.
        m_arenaLabel.Text = worlds.GetWorldArenaObject(worldId, arenaIndex)?.Name ?? "";
    }

    public void OnPressed() => Sandbox.instance?.SelectArena(m_worldId, m_arenaIndex);
}
