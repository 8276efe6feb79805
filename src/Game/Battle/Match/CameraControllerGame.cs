namespace Mirelo;

/// <summary>The battle's camera. It follows the player's hand only while a match is prepared or played.</summary>
public class CameraControllerGame : CameraControllerBasic
{
    private static readonly AppWide<CameraControllerGame> s_instance = new();

    private const float SpaceBelow = 0.25f;

    public static CameraControllerGame? Instance { get => s_instance.Current; private set => s_instance.Current = value; }

    public Camera GameCamera => m_camera!;

    protected override bool IsPinched => base.IsPinched && !IsAiming;

    /// <summary>Then the view stands still, whatever other fingers do: it would move away under the aim.</summary>
    private static bool IsAiming => GUIManager.instance is { m_spellsPanel.IsAiming: true };

    /// <summary>Where to stand to have this height a little below the middle: the display covers the picture's lower edge.</summary>
    public float HeightToSee(float y) => y + CurrentZoom * SpaceBelow;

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
            SetUserInputIsActive(false);
        if (Sandbox.instance.IsAlive() || GameManager.Instance is { } game && (game.GameIsPreparing || game.GameHasStarted))
            base.CustomUpdate();
    }
}
