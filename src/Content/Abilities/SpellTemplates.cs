namespace Mirelo.Content;

/// <summary>What the spells put into the world and how they look on buttons.</summary>
internal static class SpellTemplates
{
    private const float BlastRadius = 1.8f;

    /// <summary>Its place in lists. All races share the pictures.</summary>
    [Asset("Settings/Spells/SpellsDatabase")]
    public static SpellsDatabase Database() => new() { allSpells = [.. Enum.GetValues<SpellID>().Select(MakeSettings)] };

    /// <summary>The blow of an explosion. Strength and size come from the spell.</summary>
    [Asset("Explosion")]
    public static Template Explosion() => MakeForce("Explosion", BlastRadius);

    /// <summary>The pull around a Gub.</summary>
    [Asset("Attract")]
    public static Template Attract() => MakeForce("Attract", 1);

    private static Template MakeForce(string name, float radius) => new(name, root =>
    {
        root.Layer = BattleLayers.Force;
        root.Add<CircleCollider>(area => (area.Radius, area.IsTrigger) = (radius, true));
        root.Add<PointEffector>();
    });

    private static SpellSettings MakeSettings(SpellID spell) => new()
    {
        spellId = spell,
        spellImages =
        [
            .. Enum.GetValues<GubRaceID>().Select(race => new SpellSettings.SpellImage
            {
                gubRaceId = race,
                spellImage = Resources.Require<Sprite>($"Pictures/Spells/{spell}"),
            }),
        ],
    };
}
