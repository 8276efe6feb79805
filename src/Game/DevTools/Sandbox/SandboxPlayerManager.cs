/*
 * Stands for one player in the list, or for the empty place where a new one can be dropped. While
 * a race is dragged over it, it shows that race as a preview, and only OnDrop stores it and calls
 * Add. Add tells the sandbox to create or change the player, and creation sets index. Once filled,
 * the entry can be clicked for settings or dragged to make Gubs.
 */
namespace Mirelo;

/// <summary>
/// An entry of the sandbox's players. It is empty until a race is dropped on it. A press opens its settings; dragged into the
/// arena, it gives a Gub.
/// </summary>
public class SandboxPlayerManager : Component, IDragChooser, IPointerEnter, IPointerExit, IDrop, IPointerClick
{
    public SceneObject m_gubContainer = null!;
    public SceneObject m_plus = null!;
    public SceneObject m_human = null!;
    public Graphic m_image = null!;
    public Color m_normalColor = Color.White;
    public Color m_highlightedColor;

    private bool m_inited;

    public int index { get; set; } = -1;

    public GubRaceID gubRaceId { get; set; } = GubRaceID.Undefined;

    private static Sandbox Sandbox => Sandbox.instance!;

    private static bool IsRaceDragged => Sandbox.CurrentDragType() == SandboxDraggedObject.Type.GubSelection;

    public bool IsInited() => m_inited;

    /// <summary>Makes it a player, or gives its player the race that the entry has now.</summary>
    public void Add(bool forced)
    {
        var isNew = !m_inited;
        // Must be set before OnPlayerManagerDrop, which destroys the last entry if it isn't filled
        // yet; the former state is kept in isNew to choose between creating and changing.
        m_inited = true;
        Sandbox.OnPlayerManagerDrop(forced);
        if (isNew)
            Sandbox.OnPlayerManagerCreated(gubRaceId);
        else
            Sandbox.OnPlayerManagerChanged(index, gubRaceId);
    }

    /// <summary>Undefined shows the plus of an empty entry.</summary>
    public void InitGubVisual(GubRaceID race)
    {
        m_gubContainer.DestroyChildren();
        m_plus.SetActive(race == GubRaceID.Undefined);
        if (race != GubRaceID.Undefined)
            GubFactory.CreateUIGub(race, m_gubContainer);
    }

    public void SetHighlighted(bool highlighted) => m_image.Color = highlighted ? m_highlightedColor : m_normalColor;

    public void SetHumaned(bool human) => m_human.SetActive(human);

    public void OnDragPossible(PointerEvent pointer) { }

    /// <summary>
    /// The player list runs vertically, so sideways movement is what takes a Gub out of it.
    /// </summary>
    public bool WantsDrag(Vector2 movement) => Sandbox.LeavesList(MathF.Abs(movement.X), MathF.Abs(movement.Y));

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (m_inited)
            Sandbox.StartCreation(this);
    }

    public void OnDrag(PointerEvent pointer) => Sandbox.Drag();

    public void OnEndDrag(PointerEvent pointer)
    {
        // CreateGub ends the drag itself, so both branches remove the picture. An empty or
        // cancelled drag makes no Gub.
        if (m_inited && !pointer.IsCancelled)
            Sandbox.CreateGub(index);
        else
            Sandbox.EndDragging();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (IsRaceDragged)
            InitGubVisual(Sandbox.GetSandboxDraggedObject()!.GetGubRaceID);
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        // gubRaceId hasn't changed during the preview, so this restores the former race, or the
        // plus if there was none.
        if (IsRaceDragged)
            InitGubVisual(gubRaceId);
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (!IsRaceDragged)
            return;
        // Read from the dragged object, so the drop has to arrive before the drag ends and
        // destroys it.
        gubRaceId = Sandbox.GetSandboxDraggedObject()!.GetGubRaceID;
        InitGubVisual(gubRaceId);
        Add(forced: false);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (m_inited)
            Sandbox.OnGubSettingsRequest(index);
    }
}
