/*
 * Lists the effects an artefact can have, as text constants. The configuration names an effect by
 * text, and GetGameplayData passes that text to the match unchanged, so the spelling has to agree
 * to the letter, capitals too. The two groups are only a reading aid: whether an artefact is
 * active comes from its configuration row, not from here.
 */
namespace Mirelo;

public static class ArtefactEffectIds
{
    // Cast by the player.
    public const string LEVITATE = "Levitate";
    public const string SUNDEL = "Sundel";
    public const string LIGHTNING = "Lightning";
    public const string TRANQUILITY = "Tranquility";
    public const string FLOOD = "Flood";
    public const string METEOR_SHOWER = "MeteorShower";
    public const string GUB_RAIN = "GubRain";
    public const string MERGE = "Merge";
    public const string REPEL = "Repel";
    public const string BLORVA = "Blorva";

    // Work by themselves.
    public const string RAW_POWER = "RawPower";
    public const string DEFENSE = "Defense";
    public const string CHOMPET = "Chompet";
    public const string SORCERER = "Sorcerer";
    public const string CASTER = "Caster";
    public const string LIGHTWEIGHT = "Lightweight";
    public const string HEAVYWEIGHT = "Heavyweight";
    public const string JUMPY = "Jumpy";
    public const string CARNIVOROUS = "Carnivorous";
    public const string METABOLISM = "Metabolism";
    public const string SWIMMER = "Swimmer";
    public const string CHEATER = "Cheater";
    public const string JUMPSTART = "Jumpstart";
    public const string MANABANK = "ManaBank";
}
