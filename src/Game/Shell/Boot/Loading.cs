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
        yield return controller.LoadRoutine;
    }
}
