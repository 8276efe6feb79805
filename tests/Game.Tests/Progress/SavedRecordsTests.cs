/*
 * Pins the exact JSON of saved records, so that a renamed field, a changed order or another way of
 * writing an enum is noticed. Each row of Records pairs an object with its text; the theory writes
 * the object, then reads the text and writes it again. Both results must equal the text character
 * by character. Write and Read reach the generic serializer methods by reflection, because the
 * type is known only at run time.
 */
namespace Mirelo.Tests;

/// <summary>The saved form of single records. Other copies of the game and the cloud read the same texts.</summary>
public class SavedRecordsTests
{
    /// <summary>
    /// Each read of Records prepares this same instance again, so PrepareForSerialization must
    /// replace the pair lists. Appending to them would make the text longer from the second time
    /// on.
    /// </summary>
    private static readonly Reward s_bundle = new()
    {
        currencies = { [CurrencyType.Soft] = 100, [CurrencyType.MagicCurrency] = 5 },
        shards = { [GubRaceID.Frog] = 30 },
        gubs = { GubRaceID.Bee },
        gachas = { "Standard", "Standard" },
        randomGubsOfRarity = { GubRarity.Epic },
        shardsForGubGiven = 1,
        shardsForArtefactGiven = 2,
        energy = 3,
        trophies = -4,
        isSurprise = true,
        artefactIds = { "Flood" },
        artefactShards = { ["Merge"] = 6 },
    };

    /// <summary>
    /// Enums are written by name as dictionary keys but as numbers elsewhere: Frog is "Frog" in
    /// shards and 15 in shardPairs. Renaming a member therefore breaks the former, and renumbering
    /// it the latter.
    /// </summary>
    public static TheoryData<object, string> Records => new()
    {
        {
            Prepared(s_bundle),
            """
            {"currencies":{"Soft":100,"MagicCurrency":5},"shards":{"Frog":30},"gubs":[17],"gachas":["Standard","Standard"],
            "randomGubsOfRarity":[2],"shardsForGubGiven":1,"shardsForArtefactGiven":2,"energy":3,"trophies":-4,"isSurprise":true,
            "artefactIds":["Flood"],"artefactShards":{"Merge":6},"currencyPairs":[{"type":0,"value":100},{"type":5,"value":5}],
            "shardPairs":[{"gubRaceID":15,"amount":30}],"artefactShardPairs":[{"artefactId":"Merge","amount":6}]}
            """
        },
        {
            new ArtefactProgressData
            {
                // Fields that are not set here still appear in the text, such as
                // hasSeenGameplayTutorial as false: defaults are written out and not left away.
                artefactsGubData = { new() { gubRaceID = GubRaceID.Virus, assignedArtefacts = { new() { slotId = 1, artefactId = "Flood", isActive = true } } } },
                artefactsData = { new() { artefactId = "Flood", isUnlocked = true, level = 2, shards = 7, unseen = true } },
                completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.InitialRewardGiven,
            },
            """
            {"artefactsGubData":[{"gubRaceID":1,"assignedArtefacts":[{"slotId":1,"artefactId":"Flood","isActive":true}]}],
            "artefactsData":[{"artefactId":"Flood","isUnlocked":true,"level":2,"shards":7,"unseen":true}],
            "completedTutorialStep":3,"hasSeenGameplayTutorial":false,"featureUnlockedForBots":false}
            """
        },
        {
            new CurrencyData { currencyEntries = { ["Soft"] = new() { spent = -50, earnt = 80, current = 30 } } },
            """{"currencyEntries":{"Soft":{"spent":-50,"earnt":80,"current":30}}}"""
        },
        { new MMRData { playerSkill = 1500, matchesHistory = "VVD" }, """{"playerSkill":1500.0,"matchesHistory":"VVD"}""" },
        { new EnergyData { currentEnergy = 4, replenishTimestamp = 5_000_000_000, inited = true }, """{"currentEnergy":4,"replenishTimestamp":5000000000,"inited":true}""" },
        { new SmartOfferData { OfferId = "o", Status = SmartOfferStatus.Staged, ActivationTime = long.MaxValue },
            """
            {"OfferId":"o","Status":1,"ActivationTime":9223372036854775807,"Priority":0,"ExpirationTime":0,"Type":"","DecidedGubRaces":null,
            "DecidedArtefactIds":null,"WasShownTotalAmount":0,"WasShownMatchesAgoAmount":0,"MustCheckMatches":false,"timesShown":0,"timesBought":0,
            "wasActivated":false,"retriggerMatchesCooldown":0,"activatedInd":0}
            """ },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void RecordsKeepTheirSavedForm(object record, string text)
    {
        // The texts are wrapped only for reading. The line breaks go, and nothing takes their
        // place, so a space at the end of a wrapped line would make the comparison fail.
        text = text.ReplaceLineEndings("");
        Assert.Equal(text, Write(record));
        // A field that is written but not read back would show up here with its default. This
        // works without any equality on the records.
        Assert.Equal(text, Write(Read(text, record.GetType())));
    }

    /// <summary>
    /// Fills the pair lists, which s_bundle doesn't set itself, and hands back the same instance,
    /// not a copy.
    /// </summary>
    private static Reward Prepared(Reward reward)
    {
        reward.PrepareForSerialization();
        return reward;
    }

    /// <summary>
    /// The record's own type is used as type argument, since a plain call would infer object.
    /// GetMethod by name throws if there is more than one public overload, and an exception from
    /// the serializer arrives wrapped in a TargetInvocationException.
    /// </summary>
    private static string Write(object record) =>
        (string)typeof(MireloJson).GetMethod(nameof(MireloJson.SerializeObject))!.MakeGenericMethod(record.GetType()).Invoke(null, [record])!;

    private static object Read(string text, Type type) =>
        typeof(MireloJson).GetMethod(nameof(MireloJson.DeserializeObject))!.MakeGenericMethod(type).Invoke(null, [text])!;
}
