/*
 * Lays out the popup for a newly unlocked Gub: a sound, rays, room for its icon, name and
 * description, and a button. The template knows no race, so whoever instantiates it hands one over
 * through Init, as PopupShots does.
 */
namespace Mirelo.Content;

/// <summary>A new Gub introduces itself.</summary>
internal static class GubUnlockedPopup
{
    [Asset("Popups/StageSelection/PopupGubUnlock")]
    public static Template<UnlockGubPopup> Template() => PopupTemplates.Make<UnlockGubPopup>("MRL_STR_NEW_GUB_UNLOCKED", 980, 880, Fill, Candy.Gold);

    private static void Fill(UnlockGubPopup popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        sheet.AddRays(Candy.Gold.Light.WithAlpha(0.7f), 640).At(Anchor.Top, 0, 10);
        // Only an empty frame, because the Gub that goes into it depends on the race.
        popup.m_gubIconContainer = sheet.AddRect("Gub").Size(320, 320).At(Anchor.Top, 0, -110);
        popup.m_gubName = sheet.AddLabel("", TextStyles.InkHeading with { Size = 60 }).At(Anchor.Bottom, 0, 334).With(label => label.MaxWidth = 860);
        popup.m_gubDescription = sheet.AddLabel("", TextStyles.Text with { Size = 36 }).Size(860, 130).At(Anchor.Bottom, 0, 186);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_NEW_GUB_UNLOCKED_BUTTON").At(Anchor.Bottom, 0, 38).Named("OK");
    }
}
