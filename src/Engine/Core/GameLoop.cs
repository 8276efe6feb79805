namespace Engine;

/// <summary>One frame, from top to bottom. The window, the tests and the workbench all run the game through this.</summary>
public static class GameLoop
{
    /// <summary>Everything before drawing. Feed the input first.</summary>
    public static void Frame(float realSeconds)
    {
        MainThread.Install();
        Time.BeginFrame(realSeconds);
        Input.BeginFrame();
        Scenes.RunPendingLoads();
        Lifecycle.StartNewOnes();
        Pointers.Update();
        while (Time.TakeFixedStep())
        {
            FixedStep();
            Lifecycle.StartNewOnes();
        }
        Lifecycle.Raise(Callback.Frame);
        RoutineRunner.Update();
        TweenRunner.Update();
        MainThread.Pump();
        Lifecycle.Raise(Callback.LateFrame);
        // What was made in this frame is about to be seen.
        Lifecycle.StartNewOnes();
        Canvases.Arrange();
        Sound.Update();
        PhysicsWorld.ShowBetweenSteps();
    }

    /// <summary>The rest of the frame, after it was drawn.</summary>
    public static void EndFrame()
    {
        PhysicsWorld.ShowExactly();
        Lifecycle.Raise(Callback.EndOfFrame);
        RoutineRunner.UpdateAtEndOfFrame();
        Lifecycle.DestroyDoomedOnes();
        Scenes.RunUnloads();
        if (Scenes.HasJustLoaded)
            SystemHeap.Tidy();
    }

    /// <summary>A whole frame that nobody sees, driven by hand.</summary>
    public static void FrameUndrawn(float realSeconds)
    {
        SideWork.LetFinish();
        Frame(realSeconds);
        EndFrame();
    }

    private static void FixedStep()
    {
        Lifecycle.Raise(Callback.FixedStep);
        PhysicsWorld.Step();
    }
}
