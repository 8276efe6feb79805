namespace Mirelo;

/// <summary>The battle's camera. It follows the player's hand only while a match is prepared or played.</summary>
public class CameraControllerGame : CameraControllerBasic
{
    static CameraControllerGame() => App.OnReset(() => Instance = null);

    public static CameraControllerGame? Instance { get; private set; }

    public Camera GameCamera => m_camera!;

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
        if (Sandbox.instance.IsAlive() || GameManager.Instance is { } game && (game.GameIsPreparing || game.GameHasStarted))
            base.CustomUpdate();
    }
}
