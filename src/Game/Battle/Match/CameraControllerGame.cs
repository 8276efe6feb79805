namespace Mirelo;

/// <summary>The battle's camera. It follows the player's hand only while a match is prepared or played.</summary>
public class CameraControllerGame : CameraControllerBasic
{
    private static readonly AppWide<CameraControllerGame> s_instance = new();

    private const float SpaceBelow = 0.1f;
    private const float RisingStep = 0.5f;
    private const float SmallestStep = 0.005f;
    private const float HighestRise = 20;

    /// <summary>How far a view of 16:9 reaches beyond the field, in halves of its height.</summary>
    private const float SightBeyondTheField = 7 / 9f;

    public static CameraControllerGame? Instance { get => s_instance.Current; private set => s_instance.Current = value; }

    public Camera GameCamera => m_camera!;

    /// <summary>A very wide window would be filled with earth, up to its end. If all of the field fits in, it lies in the middle.</summary>
    protected override float MarginBeside =>
        MathF.Max(base.MarginBeside, MathF.Min(GameCamera.HalfWidth - SightBeyondTheField * CurrentZoom, (horizontalBounds.Y - horizontalBounds.X) / 2));

    protected override bool IsPinched => base.IsPinched && !IsAiming;

    /// <summary>Then the view stands still, whatever other fingers do: it would move away under the aim.</summary>
    private static bool IsAiming => GUIManager.instance is { m_spellsPanel.IsAiming: true };

    /// <summary>
    /// Where to stand to have this height a little above the middle: homes lie on hills, food and fights below them, and the display
    /// covers the picture's lower edge.
    /// </summary>
    public float HeightToSee(float y) => y - CurrentZoom * SpaceBelow;

    protected override void CustomAwake()
    {
        base.CustomAwake();
        if (Instance.OrNull() is { } other && other != this)
            Object.Destroy();
        else
            Instance = this;
    }

    protected override void CustomUpdate()
    {
        if (IsAiming)
            HoldStill();
        if (Sandbox.instance.IsAlive() || GameManager.Instance is { } game && (game.GameIsPreparing || game.GameHasStarted))
        {
            base.CustomUpdate();
            if (!isCameraAnimating && !isIgnoringBounds)
                RiseToTheSurface();
        }
    }

    /// <summary>Whoever drags the view into the ground would see nothing there, so it follows the surface.</summary>
    private void RiseToTheSurface()
    {
        if (SeesTheOpen(0))
            return;
        var rise = RisingStep;
        while (rise < HighestRise && !SeesTheOpen(rise))
            rise += RisingStep;
        // Exactly, or the picture would jump from step to step along a slope.
        for (var step = RisingStep / 2; step > SmallestStep; step /= 2)
            rise += SeesTheOpen(rise - step) ? -step : 0;
        GameCamera.Position += new Vector2(0, rise);
        EnsureCameraBounds();
    }

    /// <summary>The sky, or a cave. What lies far below the middle is covered by the display.</summary>
    /// <param name="rise">How much higher the camera would stand.</param>
    private bool SeesTheOpen(float rise)
    {
        for (var x = -0.6f; x < 0.7f; x += 0.3f)
            for (var y = -0.3f; y < 0.4f; y += 0.3f)
            {
                var place = GameCamera.Position + new Vector2(x * GameCamera.HalfWidth, y * GameCamera.HalfHeight + rise);
                if (Physics.OverlapPoint(place, 1 << BattleLayers.Terrain) == null)
                    return true;
            }
        return false;
    }
}
