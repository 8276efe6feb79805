namespace Mirelo;

/// <summary>The motions that all parts of the battle's display share.</summary>
public class TransitionSettings : SettingsAsset
{
    /// <summary>From 0, where it comes from, to 1, where it goes.</summary>
    public AnimationCurve transitionInOutCurve = AnimationCurve.EaseInOut();

    /// <summary>From -1 to 1 and back, over and over.</summary>
    public AnimationCurve transitionShakeCurve = AnimationCurve.Constant(0);

    private static TransitionSettings? m_instance;

    static TransitionSettings() => App.OnReset(() => m_instance = null);

    public static void Load(string path) => m_instance = Resources.Require<TransitionSettings>(path);

    public static AnimationCurve GetInOutCurve() => Instance.transitionInOutCurve;

    public static AnimationCurve GetShakeCurve() => Instance.transitionShakeCurve;

    private static TransitionSettings Instance
    {
        get
        {
            if (m_instance == null)
                Load("Settings/TransitionSettings");
            return m_instance!;
        }
    }
}
