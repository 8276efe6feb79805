namespace Mirelo;

/// <summary>
/// Gives the back key to what stands in front: the newest popup or back button on the foremost canvas. One press means one
/// thing. On the bare main menu it asks whether to leave the game.
/// </summary>
public class BackButtonListener : Component
{
    private static BackButtonListener? m_cachedSingleton;
    private static bool m_isApplicationQuitting;

    private readonly List<ITakesBackKey> m_buttons = [];

    static BackButtonListener() => App.OnReset(() => (m_cachedSingleton, m_isApplicationQuitting) = (null, false));

    public static BackButtonListener m_singleton
    {
        get
        {
            if (m_cachedSingleton.IsAlive())
                return m_cachedSingleton;
            m_cachedSingleton = Scenes.FindComponent<BackButtonListener>();
            if (m_cachedSingleton == null)
            {
                var holder = new SceneObject("BackButtonListener");
                holder.KeepAcrossScenes();
                m_cachedSingleton = holder.Add<BackButtonListener>();
            }
            return m_cachedSingleton;
        }
    }

    public static void Init() => _ = m_singleton;

    public static void Push(ITakesBackKey button)
    {
        if (!m_isApplicationQuitting)
            m_singleton.m_buttons.Add(button);
    }

    public static void Remove(ITakesBackKey button)
    {
        if (!m_isApplicationQuitting)
            m_singleton.m_buttons.Remove(button);
    }

    /// <summary>A popup that goes lets go of the key together with its buttons.</summary>
    public static void RemoveAll(SimplePopup popup)
    {
        if (!m_isApplicationQuitting)
            m_singleton.m_buttons.RemoveAll(button => button.Object.GetInParents<SimplePopup>() == popup);
    }

    protected override void OnCreated() => App.Quitting += () => m_isApplicationQuitting = true;

    protected override void OnFrame()
    {
        // Another program that lies over the game has the key.
        if (!Input.Back || App.IsPaused)
            return;
        if (m_buttons.Count == 0)
        {
            if (Scenes.Current.Name == "StageSelectScene")
                CommonPopups.GetExitAppPopup()?.Instantiate(PopupCanvas.Front);
            return;
        }
        // What opens while a chest covers the screen came last, but lies behind it.
        var top = m_buttons.AsEnumerable().Reverse().MaxBy(button => CanvasOrder.Of(button.Object))!;
        if (top.Press())
            m_buttons.Remove(top);
    }
}
