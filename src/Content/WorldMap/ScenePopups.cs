/*
 * Builds the shared frame of popups in scenes of their own: dimming, sheet, sound, show and hide
 * clips. Add wires these first and calls fill last, so the caller's code finds a popup with its
 * clips and player set.
 */
namespace Mirelo.Content;

/// <summary>Popups that live in a scene of their own and are shown and hidden by their owner.</summary>
internal static class ScenePopups
{
    /// <summary>
    /// OnShowFinished comes at 0.16 s, when the popup is opaque but the sheet still springs until
    /// 0.32 s.
    /// </summary>
    private static readonly Clip s_show = new Clip("Show")
        .Alpha("", (0, 0), (0.12f, 1))
        .Scale("Sheet", Ease.OutBack, (0, 0.6f), (0.32f, 1))
        .Event(0.16f, nameof(SimplePopup.OnShowFinished))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/PopupOpen");

    private static readonly Clip s_hide = new Clip("Hide")
        .Scale("Sheet", Ease.InBack, (0, 1), (0.2f, 0.7f))
        .Alpha("", (0.08f, 1), (0.2f, 0))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/PopupClose");

    public static T Add<T>(Canvas canvas, string title, float width, float height, Candy ribbon, Action<T, Plate> fill) where T : SceneSimplePopup, new()
    {
        var root = canvas.AddRect("Popup").Fill();
        root.AddChild<Dimming>().Fill();
        var sheet = root.AddPopupSheet(title, width, height, ribbon);
        root.Object.Add<SoundCue>();
        return root.Object.Add<T>(popup =>
        {
            (popup.m_showClip, popup.m_hideClip, popup.m_closeOnBackground) = (s_show, s_hide, false);
            popup.m_animation = root.Object.Add<ClipPlayer>().Add(s_show, s_hide);
            // Starts invisible; the show clip brings alpha to 1.
            popup.m_popupCanvasGroup = root.Object.Add<CanvasGroup>(group => group.Alpha = 0);
            fill(popup, sheet);
        });
    }
}
