using System.Collections;

namespace Mirelo;

/// <summary>The heart of the scene "Loading": runs the routine that <see cref="LoadingController"/> holds.</summary>
public class Loading : Component
{
    public LoadingScreenTransition m_loadingScreen = null!;

    protected override void OnStart()
    {
        m_loadingScreen.Init(isLoading: true, notSplash: LoadingController.Instance.FirstLoadingDone, "Loading");
        Run(Load());
    }

    private IEnumerator Load()
    {
        var controller = LoadingController.Instance;
        if (controller.LoadRoutine == null)
        {
            QDebug.LogError("Trying to load an empty routine! Aborting!");
            yield break;
        }
        controller.SetLoadingScreenTransition(m_loadingScreen);
        yield return null; // the screen is drawn once before the work begins
        var isOver = false;
        try
        {
            yield return controller.LoadRoutine;
            isOver = true;
        }
        finally
        {
            // Usually the next scene has taken this one away meanwhile. When it hasn't, the routine has failed.
            if (!isOver && Object.Active && MetagameInfo.HasInstance)
                FailedStart.GoToMenu("What was to be loaded failed");
        }
    }
}
