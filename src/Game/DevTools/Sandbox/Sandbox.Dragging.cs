namespace Mirelo;

// What is on its way from a list into another or into the arena.
public partial class Sandbox
{
    public Template<SandboxDraggedObject> m_draggedContainer = null!;

    private SandboxDraggedObject? m_draggedObject;

    /// <summary>Only the human's latest Gub tells the log of its meals.</summary>
    private Gub? m_lastPlayerGub;

    public SandboxDraggedObject.Type CurrentDragType() => m_draggedObject.OrNull()?.GetDragType ?? SandboxDraggedObject.Type.Undefined;

    public SandboxDraggedObject? GetSandboxDraggedObject() => m_draggedObject.OrNull();

    /// <summary>A race from the list of Gubs.</summary>
    public void StartSelection(GubRaceID race) => Take().SetupSelection(race);

    /// <summary>A Gub of a player.</summary>
    public void StartCreation(SandboxPlayerManager entry) => Take().SetupCreation(entry.gubRaceId, entry.index);

    public void Drag() => m_draggedObject.OrNull()?.Drag();

    public void EndDragging()
    {
        m_draggedObject.OrNull()?.Object.Destroy();
        m_draggedObject = null;
    }

    /// <summary>Where the pointer is.</summary>
    public void CreateGub(int playerNumber)
    {
        if (FindPlayer(playerNumber)?.SpawnNewGub(PointerInWorld) is { } gub && playerNumber == humanIndex)
        {
            m_lastPlayerGub.OrNull()?.ShouldLogEvents = false;
            gub.ShouldLogEvents = true;
            m_lastPlayerGub = gub;
        }
        EndDragging();
    }

    internal static Vector2 PointerInWorld => Camera.Main!.ScreenToWorld(Input.PointerPosition);

    /// <summary>Only a drag along the list scrolls it; any other takes something out of it.</summary>
    internal static bool LeavesList(float across, float along) => across * 3 >= along;

    private SandboxDraggedObject Take()
    {
        EndDragging();
        return m_draggedObject = m_draggedContainer.Instantiate(m_canvas.Object);
    }
}
