using QModules.SafeArea;

namespace Mirelo.Content;

/// <summary>What the full screens of the menus have in common: ground, way back, and keeping clear of notches.</summary>
public static class Screens
{
    /// <summary>The first picture, which takes longest, shows something already: the bare ground would flash up between two screens.</summary>
    private static readonly Clip s_appears = new Clip("Appears").Alpha("", (0, 0.4f), (0.18f, 1));

    /// <summary>The canvas, on which popups hang too, and the part of it that nothing covers.</summary>
    public static (Canvas Canvas, UiRect Area) AddScreen(this Scene scene, string background)
    {
        // It is there at once, so that no screen comes out of the dark.
        scene.Add("Ground").Add<Canvas>(ground => ground.Order = CanvasOrder.BehindDisplay).AddImage(background).Object.Add<CoverParent>();
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<CanvasGroup>();
        canvas.Object.PlayAtOnce(s_appears);
        return (canvas, canvas.AddSafeArea("Screen"));
    }

    /// <summary>The part that neither a notch nor a system's bar covers. What can be read or pressed belongs there.</summary>
    public static UiRect AddSafeArea(this EngineObject parent, string name = "Safe area")
    {
        var area = parent.AddRect(name).Fill();
        area.Object.Add<SafeAreaContainer>(safe => safe.m_hasLeftSafeArea = safe.m_hasRightSafeArea = safe.m_hasTopSafeArea = safe.m_hasBottomSafeArea = true);
        return area;
    }

    /// <summary>The back key presses it too.</summary>
    public static Button AddBackButton(this EngineObject parent, Action clicked)
    {
        var button = parent.AddButton(ButtonStyles.Square(Candy.Berry, 100), clicked: clicked, icon: "Pictures/Icons/Back").At(Anchor.TopLeft, 28, -22).Named("Back");
        button.Sound = "Back";
        button.Object.Add<BackButton>().m_removeOnPress = false;
        return button;
    }
}
