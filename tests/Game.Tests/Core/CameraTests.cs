/*
 * Drives a camera controller through simulated input and time and checks where the camera ends up.
 * The constructor builds one camera and one controller over a configuration with round numbers,
 * and the tests of this class work on that pair. A typical step feeds Input or calls the
 * controller, lets Frame or Run carry it out, then looks at the camera's Position or HalfHeight.
 * For a drag the tests feed the pointer and also call SetUserInputIsActive(true); passing false
 * lets go and starts the glide.
 */
namespace Mirelo.Tests;

public class CameraTests : GameTest
{
    private readonly Camera m_camera;
    private readonly CameraControllerBasic m_controller;

    public CameraTests()
    {
        // Expected numbers below rest on these values: zooming in stops at 3, and each frame of a
        // glide keeps half of the step before it.
        UseConfig(config =>
        {
            config.general[0].minCameraZoom = 3;
            config.general[0].maxCameraZoom = 7;
            config.general[0].cameraInertiaDumpenFactor = 0.5f;
        });
        m_camera = new SceneObject("Camera").Add<Camera>();
        m_controller = new SceneObject("Controller").Add<CameraControllerBasic>(c => c.m_camera = m_camera);
        Frame();
    }

    /// <summary>
    /// A negative durationOverride leaves the duration to the controller: 2 seconds without the
    /// curve, 1 with it. Looking 0.1 seconds before and after the expected end pins the duration
    /// without depending on the exact frame.
    /// </summary>
    [Theory]
    [InlineData(false, -1, 2)]
    [InlineData(true, -1, 1)]
    [InlineData(true, 2, 2)]
    public void MovesTakeTheirTime(bool useCurve, float durationOverride, float seconds)
    {
        m_controller.AnimateTo(new Vector2(-2, -1), useCurve, durationOverride);
        Run(seconds - 0.1f);
        Assert.True(m_controller.isCameraAnimating);
        Assert.False(m_controller.IsAtPosition(new Vector2(-2, -1)));
        Run(0.2f);
        Assert.True(m_controller.IsAtPosition(new Vector2(-2, -1)));
    }

    [Fact]
    public void AMoveBeyondTheBoundsComesToRestGently()
    {
        m_controller.SetPositionBounds(-20, 20, -20, 20);
        // The target x of 30 lies outside the bounds. Were the position merely cut off on the way,
        // the view would already rest at the edge after 0.9 seconds and the difference below would
        // be 0. The minimum of 0.1 asks for a move that slows down into the reachable end.
        m_controller.AnimateTo(new Vector2(30, 0), useCurve: true);
        Run(0.9f);
        var almost = m_camera.Position.X;
        Run(0.2f);
        Assert.InRange(m_camera.Position.X - almost, 0.1f, 1);
        Assert.False(m_controller.isCameraAnimating);
    }

    [Fact]
    public void APressDuringAMoveDragsOnFromItsEnd()
    {
        m_controller.AnimateTo(new Vector2(20, 0), useCurve: true);
        Run(0.5f);
        Input.FeedPointerDown(new Vector2(900, 540));
        Frame();
        // The press does not stop the move: a second later the camera has still arrived at 20.
        m_controller.SetUserInputIsActive(true);
        Run(1);
        Assert.Equal(20, m_camera.Position.X, 4);
        // The grabbed point is read only after the move has ended. Had the drag held on to the
        // world point from the moment of the press, the view would jump back by the distance
        // travelled since.
        var pressed = m_camera.ScreenToWorld(new Vector2(900, 540));
        Input.FeedPointerMove(new Vector2(700, 540));
        Frame();
        Assert.Equal(pressed.X, m_camera.ScreenToWorld(new Vector2(700, 540)).X, 4);
    }

    [Fact]
    public void TheViewStaysWithinBounds()
    {
        m_controller.SetPositionBounds(0, 100, 0, 50);
        m_camera.HalfHeight = 10;
        m_controller.PlaceAt(new Vector2(200, -200));
        // Both axes are inset by the HalfHeight of 10, so x stops at 100 - 10 = 90 and y at 0 + 10
        // = 10.
        Assert.Equal(new Vector2(90, 10), m_camera.Position);
        m_controller.SetIgnoreBounds(true);
        m_controller.PlaceAt(new Vector2(200, 20));
        Assert.Equal(200, m_camera.Position.X);
    }

    [Fact]
    public void ZoomGoesToThePointerAndStopsAtItsLimit()
    {
        var target = m_camera.ScreenToWorld(new Vector2(100, 100));
        Input.FeedPointerMove(new Vector2(100, 100));
        Input.FeedWheel(1);
        Frame();
        Assert.Equal(4.5f, m_camera.HalfHeight, 4);
        Assert.True(Vector2.Distance(m_camera.WorldToScreen(target), new Vector2(100, 100)) < 20);

        Input.FeedWheel(100);
        Frame();
        Assert.Equal(3, m_camera.HalfHeight);
        Assert.InRange(m_camera.WorldToScreen(target).X, 0, Screen.Size.X / 2);
        var place = m_camera.Position;
        // At the limit a further notch must not shift the view either, or scrolling on would make
        // it creep towards the pointer.
        Input.FeedWheel(1);
        Frame();
        Assert.Equal(place, m_camera.Position);
    }

    [Fact]
    public void APinchZoomsAndEndsTheDrag()
    {
        Input.FeedPointerDown(new Vector2(800, 540));
        Frame();
        m_controller.SetUserInputIsActive(true);
        Input.FeedPointerMove(new Vector2(900, 540));
        Frame();
        // The second finger lands 100 pixels from the first and then spreads to 200, which brings
        // HalfHeight to 4.
        Input.Feed(new InputEvent(InputKind.PointerDown, new Vector2(1000, 540), 1));
        Frame();
        Input.Feed(new InputEvent(InputKind.PointerMoved, new Vector2(1100, 540), 1));
        Frame();
        Assert.Equal(4, m_camera.HalfHeight, 4);

        var place = m_camera.Position;
        // The first finger is still down and user input still active, yet lifting the second must
        // neither move the view nor let it glide.
        Input.Feed(new InputEvent(InputKind.PointerUp, new Vector2(1100, 540), 1));
        Frame();
        Assert.Equal(place, m_camera.Position);
    }

    [Fact]
    public void TheWorldSticksToTheDraggingFingerAndGlidesOn()
    {
        Input.FeedPointerDown(new Vector2(500, 500));
        Frame();
        m_controller.SetUserInputIsActive(true);
        var held = m_camera.ScreenToWorld(new Vector2(500, 500));
        Input.FeedPointerMove(new Vector2(608, 500));
        Frame();
        Assert.Equal(held.X, m_camera.ScreenToWorld(new Vector2(608, 500)).X, 3);
        // At this zoom 108 pixels are one world unit, so pulling the world to the right takes the
        // camera from 0 to -1.
        Assert.Equal(-1, m_camera.Position.X, 3);

        m_controller.SetUserInputIsActive(false);
        Frame();
        Frame();
        // The glide starts with the last drag step of -1, and the inertia factor halves it for the
        // next frame: -1 - 1 - 0.5 = -2.5.
        Assert.Equal(-2.5f, m_camera.Position.X, 3);
    }

    /// <summary>Who drags on at the edge throws the view against it. It stands still then, so the next press is a tap and a nearer view has its room for itself.</summary>
    [Fact]
    public void AThrowEndsAtTheEdge()
    {
        // With a HalfHeight of 7 these bounds leave the camera only -1 to 1 in x and 0 in y, so
        // the long drag below is sure to hit the edge.
        m_controller.SetPositionBounds(-8, 8, -7, 7);
        m_camera.HalfHeight = 7;
        Input.FeedPointerDown(new Vector2(500, 500));
        Frame();
        m_controller.SetUserInputIsActive(true);
        Input.FeedPointerMove(new Vector2(1500, 900));
        Frame();
        Input.FeedPointerUp(new Vector2(1500, 900));
        m_controller.SetUserInputIsActive(false);
        Run(0.1f);
        m_controller.SetUserInputIsActive(true);
        Assert.False(m_controller.WasHandled);

        m_controller.SetUserInputIsActive(false);
        // Zooming in widens the range the camera may move in. Speed left over from the throw would
        // now show as a drift.
        Input.FeedWheel(10);
        Frame();
        var place = m_camera.Position;
        Run(0.5f);
        Assert.Equal(place, m_camera.Position);
    }

    /// <summary>
    /// The pointer moves 1500 pixels a second at each rate, which is 150 pixels per frame at 10
    /// frames a second and 25 at 60. Damping by 0.9 once a frame, whatever its length, would carry
    /// the view about 150 × 6.5 = 975 pixels at 10 but 250 at 60, so the range holds only if the
    /// damping follows the elapsed time.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(60)]
    public void AFlickCarriesTheViewAboutAsFarOnASlowMachine(int framesPerSecond)
    {
        Settings.general.cameraInertiaDumpenFactor = 0.9f;
        var frame = 1f / framesPerSecond;
        Input.FeedPointerDown(new Vector2(500, 500));
        Frame(frame);
        m_controller.SetUserInputIsActive(true);
        Input.FeedPointerMove(new Vector2(500 + 1500 * frame, 500));
        Frame(frame);
        m_controller.SetUserInputIsActive(false);
        var released = m_camera.WorldToScreen(Vector2.Zero).X;
        for (var i = 0; i < framesPerSecond; i++)
            Frame(frame);
        Assert.InRange(m_camera.WorldToScreen(Vector2.Zero).X - released, 240, 380);
    }

    [Fact]
    public void ShakesMixLikeSoundsAndEndWithoutAWord()
    {
        var shake = new CameraShake();
        shake.Shake(1, 5);
        shake.Shake(1, 5);
        var farthest = 0f;
        for (var i = 0; i < 60; i++)
        {
            Frame();
            // No controller drives this shake, so the loop has to update it after each frame.
            shake.Update();
            farthest = MathF.Max(farthest, MathF.Abs(shake.GetCurrentShakeOffset().X));
        }
        // Plain addition of the two shakes could reach 10. The upper limit demands a weaker mix,
        // the lower one that it is no weaker than a single shake of 5.
        Assert.InRange(farthest, 5, 8.02f);
        Assert.Equal(Vector2.Zero, shake.GetCurrentShakeOffset());
        Assert.DoesNotContain(Logged, line => line.Level != LogLevel.Info);
    }

    [Fact]
    public void AShakenViewComesBackToItsPlace()
    {
        m_controller.SetPositionBounds(-20, 20, -20, 20);
        m_controller.PlaceAt(new Vector2(1, 2));
        m_controller.Shake(1, 90);
        Input.FeedPointerMove(new Vector2(900, 540));
        var farthest = 0f;
        // Presses fall into the midst of the shake: down at 5, 15, 25 and so on, active for two
        // rounds, up at 7, 17, 27. If a press took the shaken position for the camera's own, the
        // view would come to rest beside (1, 2).
        for (var i = 0; i < 50; i++)
        {
            Frame();
            farthest = MathF.Max(farthest, Vector2.Distance(m_camera.Position, new Vector2(1, 2)));
            // Nor does a tap leave it elsewhere.
            if (i % 10 == 5)
                Input.FeedPointerDown(new Vector2(900, 540));
            else if (i % 10 == 7)
                Input.FeedPointerUp(new Vector2(900, 540));
            m_controller.SetUserInputIsActive(i % 10 is 5 or 6);
        }
        Assert.InRange(farthest, 0.1f, 0.33f);
        Run(1);
        Assert.Equal(1, m_camera.Position.X, 3);
        Assert.Equal(2, m_camera.Position.Y, 3);
    }

    [Fact]
    public void FarLayersMoveByTheirShare()
    {
        var layer = new SceneObject("Hills");
        layer.Add<ParallaxCameraFollow>(follow => follow.m_parallaxFactor = 0.5f);
        m_camera.Position = new Vector2(4, 0);
        Frame();
        m_camera.Position = new Vector2(6, 2);
        Frame();
        // Both camera moves count: 0.5 × (4, 0) + 0.5 × (2, 2) = (3, 1).
        Assert.Equal(new Vector2(3, 1), layer.Position);
    }
}
