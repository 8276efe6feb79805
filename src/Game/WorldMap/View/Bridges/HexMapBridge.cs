/*
 * Builds the view of one bridge from its config and turns presses into progress. Initialize makes
 * the guard, the sign, the dots and the press area, then shows the state that HexMapProgress
 * reports; OnStart does it if nobody has before. Presses on the area, the guard and the sign are
 * dropped if they were drags, and otherwise meet in OnHexMapBridgePressed. Opening is written to
 * the record first and then raised as events; the press itself starts no opening animation.
 */
namespace Mirelo;

/// <summary>
/// Joins two cells over water. Pressed, it opens for who has cleared one end and won the trophies it asks for, or tells what is
/// missing. What then plays stands in HexMapBridge.Presentations.cs.
/// </summary>
public partial class HexMapBridge : HexMapAnimationBehaviour
{
    /// <summary>The area that can be pressed, along the bridge while it is closed.</summary>
    public UiRect? m_button;

    /// <summary>The guard's joins those of the area and the sign.</summary>
    public List<Button> m_allButtons = [];

    public SceneObject m_dotsContainer = null!;
    public Template<HexMapBridgeDot> m_bridgeDotTemplate = null!;
    public MapTouch m_mapTouch = null!;
    public HexMapBridgeMonster? m_monster;
    public HexMapBridgeTrophies m_trophies = null!;

    /// <summary>Stands in the middle, with world units inside.</summary>
    public SceneObject m_visualsContainer = null!;
    public HexMapSettings? m_hexMapSettings;
    public HexMapVisualSettings m_hexMapVisualSettings = null!;

    // In world units.
    public Vector2 m_minButtonSize = Vector2.One;
    /// <summary>
    /// The smallest gap between dots; MakeDots widens it so that a whole number of gaps fills the
    /// way.
    /// </summary>
    public float m_bridgeDotInterval = 0.5f;
    /// <summary>
    /// Kept free of dots around each cell's centre.
    /// </summary>
    public float m_bridgeDotOffsetRadius = 1;
    /// <summary>
    /// Taken off the press area at each end, apart from the radius for the dots.
    /// </summary>
    public float m_cellOffset = 1;

    /// <summary>Seconds between two dots when they light up.</summary>
    public float m_dotAnimationDelay = 0.1f;

    /// <summary>Set by whoever takes the view.</summary>
    public HexMapBridgeConfig? config;

    /// <summary>
    /// Ordered from positionFrom to positionTo; the opening animation relies on this to light them
    /// from the right end.
    /// </summary>
    private readonly List<HexMapBridgeDot> m_dots = [];
    /// <summary>
    /// Stays false when Initialize gave up for lack of settings.
    /// </summary>
    private bool m_isInitialized;

    public Vector2 GetCenterPosition() => m_button!.Object.Position;

    public UiRect? GetButton() => m_button;

    /// <summary>What the player looks at before pressing it.</summary>
    public SceneObject? GuardOrArea => m_monster?.Object ?? GetButton()?.Object;

    public bool IsMonsterIdValid => m_hexMapVisualSettings.bridgeMonsters.Exists(template => template.Name == config!.guardId);

    /// <summary>
    /// ShouldBridgeBeUnlocked is also true for a bridge that is open already, so that case is
    /// excluded first.
    /// </summary>
    public bool IsAvailableForUnlocking =>
        !IsUnlocked && !AreBothCellsNotCompleted && HexMapProgress.ShouldBridgeBeUnlocked(config!.positionFrom, config.positionTo);

    /// <summary>
    /// One cleared end is enough to open the bridge, but a completed cell whose prize is still
    /// waiting doesn't count as cleared.
    /// </summary>
    public bool AreBothCellsNotCompleted =>
        !HexMapProgress.IsCellCompletedAndRewardCollected(config!.positionFrom) && !HexMapProgress.IsCellCompletedAndRewardCollected(config.positionTo);

    private bool IsUnlocked => HexMapProgress.IsBridgeUnlocked(config!.positionFrom, config.positionTo);

    /// <summary>
    /// Needs config. The guard and dots are made before the state is set, since the state is
    /// applied to them. It can run again on a reused view, as the parts are then replaced or placed
    /// anew.
    /// </summary>
    public void Initialize(bool disableButton)
    {
        if (m_hexMapSettings == null)
            return;
        var from = m_hexMapSettings.GetCellWorldPosition(config!.positionFrom);
        var to = m_hexMapSettings.GetCellWorldPosition(config.positionTo);
        MakeMonster();
        PlaceVisuals((from + to) / 2);
        MakeDots(from, to);
        // Asked before ShouldBridgeBeUnlocked, which would also say yes to an open bridge and show
        // it as waiting for a press.
        if (IsUnlocked)
            SetToUnlockedState();
        else if (HexMapProgress.ShouldBridgeBeUnlocked(config.positionFrom, config.positionTo))
            SetToReadyToUnlockState();
        else
            SetToLockedState();
        PlaceButton(from, to);
        // Comes after MakeMonster, so that a new guard's button is in the list too.
        EnableButton(!disableButton);
        m_isInitialized = true;
    }

    public void EnableButton(bool enable) => m_allButtons.ForEach(button => button.Interactable = enable);

    public void OnBridgePressed()
    {
        if (!m_mapTouch.WasDragged)
            OnHexMapBridgePressed();
    }

    public void OnMonsterPressed()
    {
        if (!m_monster!.WasDragged)
            OnHexMapBridgePressed();
    }

    public void OnSignPressed()
    {
        if (!m_trophies.m_mapTouch.WasDragged)
            OnHexMapBridgePressed();
    }

    protected override void OnStart()
    {
        if (!m_isInitialized && config != null)
            Initialize(disableButton: false);
    }

    private void OnHexMapBridgePressed()
    {
        // Presses during an animation are ignored, so a refusal can't be started over by repeated
        // tapping.
        if (IsAnimating || IsUnlocked)
            return;
        // The missing end is named before the missing trophies. With one end cleared, 40 trophies
        // and a cost of 50, the player is told about the trophies.
        if (AreBothCellsNotCompleted)
        {
            ShowCantBeUnlockedAnimation();
        }
        else if (!HexMapProgress.ShouldBridgeBeUnlocked(config!.positionFrom, config.positionTo))
        {
            ShowNotEnoughTrophiesAnimation();
        }
        else
        {
            // Saves the open bridge and the cells it opens before the events go out, so listeners
            // already find the new state.
            HexMapProgress.UnlockBridge(config);
            EventManager.Instance.Raise(new OnHexMapBridgeUnlocked());
            EventManager.Instance.Raise(new OnHexMapUpdated { bridge = config });
        }
    }

    /// <summary>A pooled view may have guarded another bridge with somebody else.</summary>
    private void MakeMonster()
    {
        var template = m_hexMapVisualSettings.GetBridgeMonsterTemplate(config!.guardId);
        // A guard that already fits is kept, with its button still listed and its handler attached
        // once.
        if (template == null || m_monster?.monsterId == template.Name)
            return;
        if (m_monster != null)
        {
            // Leaves the list before it is destroyed, or EnableButton would still reach for the
            // old button.
            m_allButtons.Remove(m_monster.button);
            m_monster.Object.Destroy();
        }
        m_monster = template.Instantiate(m_visualsContainer);
        m_monster.button.Clicked += OnMonsterPressed;
        m_allButtons.Add(m_monster.button);
    }

    private void PlaceVisuals(Vector2 middle)
    {
        // Moved first, as the sign and the guard are placed by offsets from this middle.
        m_visualsContainer.Position = middle;
        m_trophies.Object.LocalPosition = config!.trophiesOffset;
        // The sign, like the guard below, is given its config before it is initialized.
        m_trophies.config = config;
        m_trophies.Initialize();
        if (m_monster == null)
            return;
        m_monster.Object.LocalPosition = config.guardOffset;
        m_monster.Object.LocalScale = config.guardScale;
        m_monster.config = config;
        m_monster.Initialize();
    }

    private void MakeDots(Vector2 from, Vector2 to)
    {
        m_dots.Clear();
        // Removes the dots of the bridge this view showed before.
        m_dotsContainer.DestroyChildren();
        var direction = (to - from).Normalized();
        var free = Vector2.Distance(from, to) - 2 * m_bridgeDotOffsetRadius;
        // With cells 5 apart, radius 1 and interval 0.5, 3 units are free: 6 gaps and 7 dots, from
        // 1 to 4 units along the way. With 2.3 apart the count is 0 and one dot remains. A
        // negative count gives none.
        var count = (int)(free / m_bridgeDotInterval);
        for (var i = 0; i <= count; i++)
        {
            // A single one lies in the middle.
            var share = count == 0 ? 0.5f : i / (float)count;
            m_dots.Add(m_bridgeDotTemplate.Instantiate(m_dotsContainer, from + direction * (m_bridgeDotOffsetRadius + free * share)));
        }
    }

    private void PlaceButton(Vector2 from, Vector2 to)
    {
        if (m_button == null)
            return;
        var way = to - from;
        m_button.Object.Position = (from + to) / 2;
        // A vertical bridge would divide by zero. Otherwise the angle lies between -90 and 90, so
        // swapping the ends changes nothing: (2, 2) and (-2, -2) both give 45.
        m_button.Object.Rotation = way.X == 0 ? 90 : MathF.Atan(way.Y / way.X).ToDegrees();
        // Length 5 with offset 1 gives a width of 3; length 2 gives 0, so the minimum holds.
        // Dividing by the world scale turns world units into the button's own.
        m_button.Size = m_minButtonSize with { X = MathF.Max(m_minButtonSize.X, way.Length() - 2 * m_cellOffset) } / m_button.Object.WorldScale;
    }
}
