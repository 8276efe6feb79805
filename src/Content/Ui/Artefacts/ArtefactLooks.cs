using static Mirelo.ArtefactEffectIds;

namespace Mirelo.Content;

internal static class ArtefactLooks
{
    /// <summary>Behind the icons of effects that last.</summary>
    private static readonly Dictionary<string, Candy> s_effectColors = new()
    {
        [LIGHTNING] = Candy.Night, [REPEL] = Candy.Pink, [SUNDEL] = Candy.Gold, [GUB_RAIN] = Candy.Grape, [LEVITATE] = Candy.Grape,
        [BLORVA] = Candy.Leaf, [TRANQUILITY] = Candy.Mint, [FLOOD] = Candy.Sky, [MERGE] = Candy.Pink, [METEOR_SHOWER] = Candy.Berry,
    };

    [Asset("Settings/ArtefactVisualSettings")]
    public static ArtefactVisualSettings Make() => new()
    {
        m_artefactSpritesList = [.. Resources.PathsIn("Pictures/Artefacts").Select(path => new ArtefactVisualSettings.ArtefactSpriteSetting
        {
            artefactId = path[(path.LastIndexOf('/') + 1)..],
            sprite = Resources.Require<Sprite>(path),
        })],
        m_artefactStatusBarList = [.. s_effectColors.Select(entry => new ArtefactVisualSettings.ArtefactStatusBarSettings
        {
            artefactId = entry.Key,
            statusBarEffectFrontGradient = entry.Value.Face,
            statusBarEffectBackColor = entry.Value.Lip,
        })],
        m_artefactRaritySettings = [.. Enum.GetValues<GubRarity>().Select(rarity => new ArtefactVisualSettings.ArtefactRaritySetting
        {
            rarity = rarity.ToString(),
            activePlate = MakePlate(Palette.Of(rarity)) with { Radius = 84 },
            passivePlate = MakePlate(Palette.Of(rarity)),
        })],
        m_artefactTribeSettings =
        [
            Tribe(Tribes.Trickster, 32, "#8340E8"), Tribe(Tribes.Misfit, 33, "#F57A1F"), Tribe(Tribes.Naturalist, 34, "#55C040"), Tribe(Tribes.Explorer, 35, "#2A8DF2"),
        ],
    };

    private static ArtefactVisualSettings.ArtefactTribeSetting Tribe(string id, int textIcon, string color) =>
        new() { tribeId = id, sprite = Resources.Require<Sprite>($"Pictures/Icons/{id}"), fontIconId = textIcon, baseColor = Color.FromHex(color) };

    private static PlateStyle MakePlate(Color color) => PlateStyles.Card with
    {
        Face = new VerticalGradient(Color.Lerp(color, Color.White, 0.55f), color),
        LipColor = Color.Lerp(color, Palette.Outline, 0.35f),
    };
}
