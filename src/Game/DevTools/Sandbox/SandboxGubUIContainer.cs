/*
 * Offers one race for dragging: beginning a drag makes the sandbox create the picture, and moving
 * or ending it is passed on too. The player entry under the pointer handles the drop itself.
 */
namespace Mirelo;

/// <summary>A race in the sandbox's list, to be dragged among the players.</summary>
public class SandboxGubUIContainer : Component, IDragChooser
{
    public Label m_gubLabel = null!;
    public SceneObject m_gubContainer = null!;

    private GubRaceID m_gubRaceId;

    private static Sandbox Sandbox => Sandbox.instance!;

    public void Setup(GubRaceID race)
    {
        m_gubRaceId = race;
        m_gubLabel.Text = MetagameInfo.Instance.GubsData.GetTitle(race);
        GubFactory.CreateUIGub(race, m_gubContainer);
    }

    public void OnDragPossible(PointerEvent pointer) { }

    /// <summary>
    /// This list runs sideways, so vertical movement leaves it: 10 across the screen and 4 up gives
    /// 12 &gt;= 10, a drag; 3 up gives 9, a scroll.
    /// </summary>
    public bool WantsDrag(Vector2 movement) => Sandbox.LeavesList(MathF.Abs(movement.Y), MathF.Abs(movement.X));

    public void OnBeginDrag(PointerEvent pointer) => Sandbox.StartSelection(m_gubRaceId);

    public void OnDrag(PointerEvent pointer) => Sandbox.Drag();

    public void OnEndDrag(PointerEvent pointer) => Sandbox.EndDragging();
}
