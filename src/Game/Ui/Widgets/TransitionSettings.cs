namespace Mirelo;

/// <summary>The motions that all parts of the battle's display share.</summary>
public class TransitionSettings : SettingsAsset
{
    /// <summary>From 0, where it comes from, to 1, where it goes.</summary>
    public AnimationCurve transitionInOutCurve = AnimationCurve.EaseInOut();

    /// <summary>From -1 to 1 and back, over and over.</summary>
    public AnimationCurve transitionShakeCurve = AnimationCurve.Constant(0);

    private static readonly AppWide<TransitionSettings> m_instance = new(() => Resources.Require<TransitionSettings>("Settings/TransitionSettings"));

    public static void Load(string path) => m_instance.Value = Resources.Require<TransitionSettings>(path);

    public static AnimationCurve GetInOutCurve() => Instance.transitionInOutCurve;

    public static AnimationCurve GetShakeCurve() => Instance.transitionShakeCurve;

    private static TransitionSettings Instance => m_instance.Value;
}
