namespace Mirelo.Content;

/// <summary>How a family's growth depends on its share of the Gubs that win, where rubber-banding is on.</summary>
internal static class GrowthCurves
{
    [Asset("Settings/GubReproductionRateControllersDatabase")]
    public static GubReproductionRateControllersDatabase Make() => new()
    {
        m_defaultController = Controller("Growth", new AnimationCurve(new(0, 1.3f), new(0.3f, 1), new(0.7f, 0.6f), new(1, 0.45f))),
    };

    private static Template<GubReproductionRateController> Controller(string name, AnimationCurve curve) =>
        new(name, root => root.Add<GubReproductionRateController>(controller => controller.m_animationCurve = curve));
}
