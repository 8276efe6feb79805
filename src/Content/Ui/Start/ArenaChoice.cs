
/*
 * Lets the player pick the arena of a free match with two arrows around a small window. The choice
 * lives in match.Arena, where null means any arena; Step changes it and Refresh brings the name,
 * the cover and the view into line. Add must come first, as it makes the widgets that Refresh
 * uses.
 */
namespace Mirelo.Content;

/// <summary>Leafs through the arenas of the chosen mode. A small window shows the present one.</summary>
internal sealed class ArenaChoice(FreeMatch match, ArenaView view)
{
    private Plate m_secret = null!;
    private Label m_name = null!;

    public void Add(RowLayout choices)
    {
        var row = choices.AddRow(12);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: () => Step(-1), icon: "Pictures/Icons/Back").Named("Previous arena");
        var window = row.AddImage("Pictures/Widgets/Window").Named("Arena");
        window.AddChild<CameraImage>(image => (image.Camera, image.Radius) = (view.m_camera, 9), "View").Fill(11);
        // Made after the camera's picture so that it covers it; Refresh shows it only while no
        // arena is chosen.
        m_secret = window.AddPlate(new PlateStyle { Radius = 9, Face = Candy.Grape.Face }).Fill(11).Named("Secret");
        m_secret.AddLabel("?", TextStyles.Title with { Size = 96 }).Moved(0, 20);
        m_name = window.AddLabel("", TextStyles.Number with { Size = 32 }).At(Anchor.Bottom, 0, 14).With(label => label.MaxWidth = 280);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: () => Step(1), icon: "Pictures/Icons/Forward").Named("Next arena");
        Refresh();
    }

    /// <summary>
    /// Reads everything from the match, so it has to be called whenever the arena is changed from
    /// elsewhere.
    /// </summary>
    public void Refresh()
    {
        m_name.Say("MRL_STR_ARENA_" + (match.Arena == null ? "ANY" : NameOf(match.Arena)));
        m_secret.Object.SetActive(match.Arena == null);
        view.Show(match.Arena == null ? null : Resources.Require<ArenaTemplate>(match.Arena));
    }

    /// <summary>Any arena stands between the last and the first.</summary>
    private void Step(int by)
    {
        var arenas = match.Arenas;
        // Any arena is place 0 and arenas[i] is place i + 1. With three arenas, a step back from
        // any gives (0 - 1 + 4) % 4 = 3, the last one, and a step on from there gives (3 + 1 + 4)
        // % 4 = 0. Adding the count keeps the remainder from being negative.
        var index = (arenas.IndexOf(match.Arena ?? "") + 1 + by + arenas.Count + 1) % (arenas.Count + 1);
        match.Arena = index == 0 ? null : arenas[index - 1];
        Refresh();
    }

    /// <summary>
    /// Takes what follows the last slash, so "Arenas/Ice" would become "ICE"; without a slash the
    /// whole name stays. The invariant culture keeps the text's identifier the same in every
    /// language.
    /// </summary>
    private static string NameOf(string arena) => arena[(arena.LastIndexOf('/') + 1)..].ToUpperInvariant();
}
