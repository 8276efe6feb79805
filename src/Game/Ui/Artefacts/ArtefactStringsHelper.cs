/*
 * Turns an artefact's level data into sentences by choosing figures for its effect and filling
 * them into translated texts. The current figures come from GetFigures; the preview of the next
 * level adds the gains in green, and falls back on GetFigures for effects with several figures.
 * The sentence about a past upgrade compares the current level with the one before and names just
 * one figure. The effect lists in these methods must be kept in step, since an effect missing from
 * them ends in an error and an empty text.
 */
using static Mirelo.ArtefactEffectIds;

namespace Mirelo;

/// <summary>
/// The sentences about an artefact's figures: as they are, as the next level makes them, and what the last level has made
/// better. Which figures a sentence shows depends on the effect; an unknown one gives an empty text and an error.
/// </summary>
public static class ArtefactStringsHelper
{
    /// <summary>
    /// JUMPSTART's parameter is a share of this: 0.25 with a maximum of 100 is shown as 25.
    /// </summary>
    private static int MaxMana => Settings.general.maxMana;

    public static string GetDescriptionString(string artefactId) => Localization.GetTranslation(ArtefactManager.Instance.GetArtefactData(artefactId).descriptionId);

    public static string GetStatsString(string artefactId)
    {
        var data = ArtefactManager.Instance.GetArtefactData(artefactId);
        return Fill(data, GetFigures(data.effectId, LevelOf(data, 0)), "stat string not found for ");
    }

    /// <summary>For artefacts below their highest level.</summary>
    public static string GetStatsUpgradedString(string artefactId)
    {
        var data = ArtefactManager.Instance.GetArtefactData(artefactId);
        return Fill(data, GetGrowingFigures(data.effectId, LevelOf(data, 0), LevelOf(data, 1)), "stat string upgraded not found for ");
    }

    /// <summary>For artefacts that have risen at least once.</summary>
    public static string GetUpgradeString(string artefactId)
    {
        var data = ArtefactManager.Instance.GetArtefactData(artefactId);
        var (now, before) = (LevelOf(data, 0), LevelOf(data, -1));
        var first = now.customParam1;
        // More than one figure means that the effect has uses, which holds for each list in
        // GetFigures. A new effect with two figures but no uses would be misread here.
        var hasUses = GetFigures(data.effectId, now)?.Length > 1;
        // With the first parameter unchanged, the level raised something else: the second
        // parameter where the effect has one and it differs, or else the uses.
        if (hasUses && first == before.customParam1)
            return data.effectId is BLORVA or MERGE or REPEL && now.customParam2 != before.customParam2
                ? Say(data.statsUpgrade2Id, Plain(now.customParam2))
                : Say("MRL_STR_ARTEFACT_CHARGESUPGRADE", now.numberOfUses.ToString());
        // Its figure is the second parameter, so it can't go through the choice below, which works
        // on the first.
        if (data.effectId == CARNIVOROUS)
            return Say(data.statsUpgrade2Id, Plain(now.customParam2));
        // These are the new values, not the gains. A first parameter of 0.25 reads 25 for
        // SORCERER, 0.75 for LIGHTWEIGHT and 1.25 for HEAVYWEIGHT.
        var figure = data.effectId switch
        {
            RAW_POWER or DEFENSE => Plain(MathF.Round(first)),
            JUMPY => Decimals.Write(first, "0.0"),
            JUMPSTART => Plain(first * MaxMana),
            SORCERER or CHOMPET or METABOLISM or CASTER => Plain(MathF.Round(first * 100)),
            LIGHTWEIGHT => Plain(1 - first),
            HEAVYWEIGHT => Plain(first + 1),
            CHEATER or SWIMMER or SUNDEL or MANABANK => Plain(first),
            _ => hasUses ? Plain(first) : null,
        };
        return figure == null ? Complain("upgade string not found for " + data.effectId) : Say(data.statsUpgrade1Id, figure);
    }

    /// <summary>A gain in green, with its sign.</summary>
    public static string FormatUpgradeText(string value, bool plus) => $"<color=#78C117>{(plus ? " + " : " - ")}{value}</color> <sprite=20>";

    /// <summary>
    /// The order is that of the placeholders in the translated text, with the uses last.
    /// MarkWhatGrows and GetUpgradeString rely on that order and on the count.
    /// </summary>
    private static string[]? GetFigures(string effect, ArtefactManager.ArtefactLevelData now)
    {
        var (first, second, uses) = (now.customParam1, now.customParam2, now.numberOfUses.ToString());
        return effect switch
        {
            CHEATER or RAW_POWER or SWIMMER or JUMPY or SUNDEL or MANABANK or DEFENSE => [Plain(first)],
            JUMPSTART => [Plain(first * MaxMana)],
            CARNIVOROUS => [Plain(second)],
            SORCERER or CHOMPET or CASTER => [Plain(first * 100)],
            METABOLISM => [Decimals.Write(first * 100, "00")],
            LIGHTWEIGHT => [Decimals.Write(1 - first, "0.00")],
            HEAVYWEIGHT => [Plain(first + 1)],
            TRANQUILITY or LIGHTNING or FLOOD or GUB_RAIN or LEVITATE or METEOR_SHOWER => [Plain(first), uses],
            BLORVA or MERGE or REPEL => [Plain(first), Plain(second), uses],
            _ => null,
        };
    }

    private static string[]? GetGrowingFigures(string effect, ArtefactManager.ArtefactLevelData now, ArtefactManager.ArtefactLevelData next)
    {
        var first = now.customParam1;
        // Taken from the raw parameter, so it must be scaled like the figure beside it: from 0.25
        // to 0.5, SORCERER shows 25 and a gain of 25. LIGHTWEIGHT shows 1 minus the parameter,
        // which sinks from 0.75, so its gain carries a minus.
        var gain = next.customParam1 - first;
        return effect switch
        {
            CHEATER or RAW_POWER or SWIMMER or SUNDEL or MANABANK or DEFENSE => [Plain(first) + Up(Plain(gain))],
            JUMPY => [Plain(first) + Up(Decimals.Write(gain, "0.0"))],
            HEAVYWEIGHT => [Plain(first + 1) + Up(Decimals.Write(gain, "0.00"))],
            CARNIVOROUS => [Plain(now.customParam2) + Up(Plain(next.customParam2 - now.customParam2))],
            SORCERER or CASTER or METABOLISM => [Plain(first * 100) + Up(Decimals.Write(gain * 100, "0"))],
            JUMPSTART => [Plain(first * MaxMana) + Up(Decimals.Write(gain * MaxMana, "0"))],
            CHOMPET => [Decimals.Write(first * 100, "00") + Up(Decimals.Write(gain * 100, "00"))],
            LIGHTWEIGHT => [Decimals.Write(1 - first, "0.00") + FormatUpgradeText(Decimals.Write(gain, "0.00"), plus: false)],
            _ => GetFigures(effect, now) is { } figures ? MarkWhatGrows(effect, figures, now, next) : null,
        };
    }

    /// <summary>Of several figures a level raises one; the uses come last.</summary>
    private static string[] MarkWhatGrows(string effect, string[] figures, ArtefactManager.ArtefactLevelData now, ArtefactManager.ArtefactLevelData next)
    {
        // Written anew with one decimal, to match the gain that may follow it.
        if (effect is MERGE or REPEL)
            figures[0] = Decimals.Write(now.customParam1, "0.0");
        var (first, second) = (next.customParam1 - now.customParam1, next.customParam2 - now.customParam2);
        // The first change found gets the mark, and any other goes unmarked. With only two figures
        // the second one is the uses, hence the check of the length. LIGHTNING going from 2 to 3
        // uses with the same first parameter gets its + 1 on the last figure.
        if (first != 0)
            figures[0] += Up(effect is GUB_RAIN or LEVITATE or MERGE or REPEL ? Decimals.Write(first, "0.0") : Plain(first));
        else if (second != 0 && figures.Length > 2)
            figures[1] += Up(Plain(second));
        else
            figures[^1] += Up(Plain(next.numberOfUses - now.numberOfUses));
        return figures;
    }

    /// <summary>
    /// Counts from the artefact's current level: 1 is the next, -1 the one before. A level that
    /// doesn't exist gives fresh default data instead of null, so the callers must make sure that
    /// it exists for the gains to mean anything.
    /// </summary>
    private static ArtefactManager.ArtefactLevelData LevelOf(ArtefactData data, int above) =>
        ArtefactManager.Instance.GetLevelData(data.id, data.level + above) ?? new();

    private static string Fill(ArtefactData data, string[]? figures, string complaint)
    {
        if (figures == null)
            return Complain(complaint + data.effectId);
        // A text may not ask for more placeholders than there are figures, or string.Format
        // throws.
        var text = string.Format(Localization.GetTranslation(data.statsStringId), [.. figures]);
        // Texts with several figures may carry a written-out \n, which becomes a real line break
        // only here.
        return figures.Length > 1 ? text.Replace("\\n", "\n") : text;
    }

    private static string Say(string identifier, string figure) => string.Format(Localization.GetTranslation(identifier), figure);

    private static string Complain(string problem)
    {
        QDebug.LogError(problem);
        return "";
    }

    private static string Up(string value) => FormatUpgradeText(value, plus: true);

    private static string Plain(float value) => Decimals.Write(value);
}
