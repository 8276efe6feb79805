/*
 * Lets the player step through a ring of arenas with two arrow buttons, where a null match.Arena
 * stands for any arena. Step changes the match and Refresh redraws the name, the number and the
 * background from it. Add must run before Refresh, as it makes the labels.
 */
using static QModules.Localization.Localization;

namespace Mirelo.Content;

/// <summary>Leafs through the arenas of the chosen mode. The menu's background shows the present one.</summary>
internal sealed class ArenaChoice(FreeMatch match, ArenaView view)
{
    private Label m_name = null!;
    private Label m_number = null!;

    public void Add(RowLayout choices)
    {
        var row = choices.AddRow(10);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: () => Step(-1), icon: "Pictures/Icons/Back").Named("Previous arena");
        var texts = row.AddRect("Arena").Size(270, 130);
        m_name = texts.AddLabel("", TextStyles.InkNumber).Moved(0, 20).With(label => label.MaxWidth = 270);
        m_number = texts.AddLabel("", TextStyles.Text with { Size = 34 }).Moved(0, -30);
        row.AddButton(ButtonStyles.Square(Candy.Sky, 84), clicked: () => Step(1), icon: "Pictures/Icons/Forward").Named("Next arena");
        Refresh();
    }

    public void Refresh()
    {
        var arenas = match.Arenas;
        // No arena gives -1, which blanks the number and centres the name. The background then
        // falls back on arenas[0], so the list must not be empty.
        var index = arenas.IndexOf(match.Arena ?? "");
        m_name.Text = GetTranslation("MRL_STR_ARENA_" + (match.Arena == null ? "ANY" : NameOf(match.Arena)));
        m_number.Text = index < 0 ? "" : $"{index + 1}/{arenas.Count}";
        m_name.UiRect.AnchoredPosition = new Vector2(0, index < 0 ? 0 : 20);
        view.Show(Resources.Require<ArenaTemplate>(match.Arena ?? arenas[0]));
    }

    /// <summary>Any arena stands between the last and the first.</summary>
    private void Step(int by)
    {
        var arenas = match.Arenas;
        // Place 0 is "any" and place n is arenas[n - 1]. With three arenas, stepping back from
        // "any" gives (-1 + 1 - 1 + 4) % 4 = 3, the last one. The added count keeps the remainder
        // from going negative.
        var index = (arenas.IndexOf(match.Arena ?? "") + 1 + by + arenas.Count + 1) % (arenas.Count + 1);
        match.Arena = index == 0 ? null : arenas[index - 1];
        Refresh();
    }

    private static string NameOf(string arena) => arena[(arena.LastIndexOf('/') + 1)..].ToUpperInvariant();
}
