namespace Mirelo;

// What matches get: the figures of an installed artefact, and the choice of artefacts for computer opponents.
public partial class ArtefactManager
{
    public MatchInfo.GameplayArtefactData? GetGameplayData(string artefactId, int level, int slotId)
    {
        if (GetLevelData(artefactId, level) is not { } data)
        {
            QDebug.LogError($"no level data for {artefactId} at {level}");
            return null;
        }
        if (GetArtefactConfigData(artefactId) is not { } row)
        {
            QDebug.LogError($"can't find config for {artefactId}");
            return null;
        }
        return new MatchInfo.GameplayArtefactData
        {
            slotId = slotId,
            artefactId = artefactId,
            level = level,
            isActive = row.active,
            effectId = row.efffectId,
            customParam1 = data.customParam1,
            customParam2 = data.customParam2,
            numberOfUses = data.numberOfUses,
            initialCooldownSeconds = data.initialCooldownSeconds,
            repeatedCooldownSeconds = data.repeatedCooldownSeconds,
            powerIncrease = data.powerIncrease,
        };
    }

    /// <summary>Opponents carry artefacts once the player knows them or comes near to a slot.</summary>
    public bool FeatureUnlockedForBots() => HasTutorialStarted || Record.featureUnlockedForBots;

    public void CheckFeatureUnlockForBots()
    {
        if (Record.featureUnlockedForBots || !(HasTutorialStarted || IsAnyGubNearASlot()))
            return;
        Record.featureUnlockedForBots = true;
        Progress.SaveToPrefs(false);
    }

    /// <summary>An artefact for one slot of an opponent, whether the player owns it or not.</summary>
    public string? ChooseRandomArtefact(GubRaceID race, bool isActive, int gubLevel, List<string> alreadySelected,
        MatchPreparer.MinMaxSelection minMaxSelection)
    {
        var tribe = GetTribe(race);
        var banned = Gubs.GetBannedArtefactsForMatchmaking(race);
        var rarity = ChooseArtefactRarity(isActive, minMaxSelection);
        var fitting = (isActive ? GetActiveArtefactIDs() : GetPassiveArtefactIDs())
            .Where(id => GetArtefactConfigData(id) is { } row
                && (!IsSpecificTribeId(row.tribe) || row.tribe == tribe)
                && row.minGubLevel - 1 <= gubLevel
                && !banned.Contains(id)
                && !alreadySelected.Contains(id));
        // Not every tribe has some of each rarity; then the nearest will do.
        var candidates = fitting.GroupBy(id => Math.Abs(Rank(GetArtefactConfigData(id)!.rarity) - Rank(rarity))).MinBy(group => group.Key);
        // No rarity at all means that opponents shall have none of this kind.
        if (rarity != null && candidates != null)
            return candidates.ToList().TakeRandom();
        QDebug.LogError($"couldn't select artefact for {race} active({isActive}) slot with rarity {rarity} and tribe {tribe}");
        return null;
    }

    public string? ChooseArtefactRarity(bool isActive, MatchPreparer.MinMaxSelection minMaxSelection) => minMaxSelection switch
    {
        MatchPreparer.MinMaxSelection.MaxStats => GetLowestRarity(GetArtefactRarityWeightsList(isActive), reverse: true),
        MatchPreparer.MinMaxSelection.MinStats => GetLowestRarity(GetArtefactRarityWeightsList(isActive), reverse: false),
        _ => Helper.Distribution.GetRandomButWeight(GetArtefactRarityWeights(isActive)),
    };

    /// <summary>The first rarity that can come up; from the other end when reversed.</summary>
    public static string GetLowestRarity(List<RarityPair> rarities, bool reverse)
    {
        if (reverse)
            rarities.Reverse();
        return rarities.Find(pair => pair.weight > 0)?.rarityId ?? "Epic";
    }

    public Dictionary<string, int> GetArtefactRarityWeights(bool isActive) =>
        GetArtefactRarityWeightsList(isActive).Where(pair => pair.weight > 0).ToDictionary(pair => pair.rarityId, pair => pair.weight);

    /// <summary>From the lowest rarity to the highest.</summary>
    public List<RarityPair> GetArtefactRarityWeightsList(bool isActive)
    {
        var row = Settings.artefactSettings;
        return
        [
            new("Common", isActive ? row.matchmakingArtefactCommonWeightActive : row.matchmakingArtefactCommonWeightPassive),
            new("Rare", isActive ? row.matchmakingArtefactRareWeightActive : row.matchmakingArtefactRareWeightPassive),
            new("Epic", isActive ? row.matchmakingArtefactEpicWeightActive : row.matchmakingArtefactEpicWeightPassive),
            new("Legendary", isActive ? row.matchmakingArtefactLegendaryWeightActive : row.matchmakingArtefactLegendaryWeightPassive),
            new("Absolute", isActive ? row.matchmakingArtefactAbsoluteWeightActive : row.matchmakingArtefactAbsoluteWeightPassive),
        ];
    }

    private static int Rank(string? rarity) => (int)(Settings.Helper.FindEnum<GubRarity>(rarity) ?? GubRarity.Common);

    private static bool HasTutorialStarted =>
        ArtefactTutorialController.GetCurrentStep() != ArtefactTutorialController.ArtefactTutorialStep.NotStarted;

    private static bool IsAnyGubNearASlot() => Progress.GetUnlockedGubs().Any(race =>
    {
        // Without a further slot the next level is -1, which counts as near too.
        var level = Progress.GetGubLevel(race);
        return Gubs.GetLevelOfNextArtefactSlotUnlock(race, level) - level <= Settings.artefactSettings.levelsToBotsUsingArtefacts;
    });

    public record RarityPair(string rarityId, int weight);
}
