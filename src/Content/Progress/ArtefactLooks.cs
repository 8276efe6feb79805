/*
 * Collects the looks of the artefacts: a sprite for each picture in their folder, a card style for
 * each rarity and an icon for each of four tribes. A new picture is found without any change here,
 * while a new tribe has to be added to the list.
 */
namespace Mirelo.Content;

internal static class ArtefactLooks
{
    /// <summary>
    /// Matched by position with the names of GubRarity, which come in the order of their values. A
    /// rarity beyond the fifth needs a colour here, or Make fails with an index out of range.
    /// </summary>
    private static readonly string[] s_rarityColors = ["#8FB4D9", "#3DB4FF", "#A65BFF", "#FFAE1B", "#FF4F8B"];

    [Asset("Settings/ArtefactVisualSettings")]
    public static ArtefactVisualSettings Make() => new()
    {
        m_artefactSpritesList = [.. Resources.PathsIn("Pictures/Artefacts").Select(path => new ArtefactVisualSettings.ArtefactSpriteSetting
        {
            artefactId = path[(path.LastIndexOf('/') + 1)..],
            sprite = Resources.Require<Sprite>(path),
        })],
        m_artefactRaritySettings = [.. Enum.GetNames<GubRarity>().Select((rarity, i) => new ArtefactVisualSettings.ArtefactRaritySetting
        {
            rarity = rarity,
            plate = MakePlate(Color.FromHex(s_rarityColors[i])),
        })],
        m_artefactTribeSettings = [.. new[] { Tribes.Trickster, Tribes.Misfit, Tribes.Naturalist, Tribes.Explorer }
            .Select(tribe => new ArtefactVisualSettings.ArtefactTribeSetting { tribeId = tribe, sprite = Resources.Require<Sprite>($"Pictures/Icons/{tribe}") })],
    };

    private static PlateStyle MakePlate(Color color) => PlateStyles.Card with
    {
        Face = new VerticalGradient(Color.Lerp(color, Color.White, 0.55f), color),
        LipColor = Color.Lerp(color, Palette.Outline, 0.35f),
    };
}
