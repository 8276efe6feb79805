using System.Collections;

namespace Mirelo;

/// <summary>
/// Leads the player through one stage of the tutorial. The screen that runs the stage makes it from its template and calls
/// <see cref="Init"/> right after. A stage overrides <see cref="BootTutorial"/> to prepare itself and to start its script,
/// a routine that darkens the screen, shows what matters, points at what is to be pressed and waits for the player. At its end
/// it calls <see cref="Complete"/>. Better than for a message the script waits for what has come true: whoever is in a hurry
/// may be ahead of it. If the screen is left or the game ends before, the stage begins anew next time.
/// The template lies on a canvas of its own, above everything that it explains.
/// </summary>
public partial class BaseTutorialProcessor : Component
{
    private const string ScriptName = "StartTutorial";

    /// <summary>While it is on, spells and artefacts in the battle obey the tutorial.</summary>
    public bool m_isActive = true;

    private Routine? m_script;
    private bool m_initialized;
    private bool m_destroyed;

    /// <summary>The stage's entry in the list.</summary>
    public TutorialSettings? settings { get; private set; }

    public bool IsActive => m_isActive;

    public string TutorialStepAnalyticsName => $"TutorialStep{Hub.CurrentTutorialStage}";

    private static MetagameInfo Hub => MetagameInfo.Instance;

    public virtual void Init()
    {
        ReportStart();
        BootTutorial();
        m_handGo = Resources.Load<Template>("Tutorial/TutorialHand")?.Instantiate(Object);
        ClearHand();
        m_initialized = true;
    }

    public virtual void BootTutorial() { }

    /// <summary>After each frame, once items and hand stand in their places.</summary>
    public virtual void ProcessorUpdate() { }

    public virtual void OnProcessorDestroyed()
    {
        m_attentionItems.ForEach(item => item.objectFinder = null);
        DeactivateAllAttentionItems();
        StopAllRoutines();
    }

    /// <summary>The stage is done, once and for all.</summary>
    public void Complete()
    {
        if (m_destroyed)
            return;
        m_destroyed = true;
        Hub.CurrentTutorialStage++;
        AnalyticsController.Instance.OnTutorialStepFinished(TutorialStepAnalyticsName, isArtefactsTutorial: false);
        Object.Destroy();
    }

    public void Deinitialize()
    {
        AppRoutines.Stop(ScriptName);
        StopAllRoutines();
    }

    /// <summary>The script begins with the next frame, when the screen stands.</summary>
    protected void StartScript(IEnumerator steps) => m_script = AppRoutines.Start(ScriptName, steps);

    protected void StopScript()
    {
        m_script?.Stop();
        StopAllRoutines();
    }

    protected virtual void ReportStart() =>
        AnalyticsController.Instance.OnTutorialStepStarted(TutorialStepAnalyticsName, isArtefactsTutorial: false);

    protected override void OnCreated()
    {
        settings = Hub.CurrentTutorialEntry;
        Control.Guard = LetsUse;
    }

    protected override void OnLateFrame()
    {
        if (!m_initialized)
            return;
        FollowTargets();
        ProcessorUpdate();
    }

    protected override void OnDestroyed()
    {
        OnProcessorDestroyed();
        m_script?.Stop();
        if (Control.Guard == LetsUse)
            Control.Guard = null;
    }
}
