/*
 * Decides which artefact belongs to which group and with which look its card appears. Both Init
 * overloads end in Build, which keeps the race, the mode and the callback, then hands the result
 * of GenerateArtefactGroups to FillArtefacts. A group's localization id is also its identity: the
 * title, the layout, the card template and the display options are all chosen by it. Init may be
 * called again, since the old cards are removed before new ones are made.
 */
namespace Mirelo;

/// <summary>
/// The cards of all artefacts in titled groups: owned, not owned yet, and for one Gub also those that don't fit it. Each
/// group is ordered by rarity and laid out in centred rows; the container grows with them.
/// </summary>
public partial class ArtefactsList : Component
{
    private const string UnlockedGroup = "MRL_STR_ARTEFACT_GROUPS_UNLOCKED";
    private const string LockedGroup = "MRL_STR_ARTEFACT_GROUPS_LOCKED";
    private const string NotFittingGroup = "MRL_STR_ARTEFACT_GROUPS_NOT_FITTING";

    /// <summary>
    /// The order here is the order of the cards within a group.
    /// </summary>
    private static readonly string[] rarities = ["Common", "Rare", "Epic", "Legendary", "Absolute"];

    /// <summary>Cards with and without the bar of shards.</summary>
    public Template<SlotDetailVisual> m_artefactButtonVisual = null!;
    public Template<SlotDetailVisual> m_artefactButtonVisualNoBar = null!;

    public UiRect m_artefactContainer = null!;
    public Template<ArtefactGroupVisual> m_artefactGroupTitle = null!;
    public List<GroupLayoutSettings> m_layoutSettings = [];
    public ArtefactVisual.ArtefactDisplayOptions? m_unlockedDisplayOptions;
    public ArtefactVisual.ArtefactDisplayOptions? m_lockedDisplayOptions;
    public ArtefactVisual.ArtefactDisplayOptions? m_unvailableDisplayOptions;

    private Action<string>? m_onArtefactPressed;
    private bool m_specificGub;
    private GubRaceID m_gubRaceId;

    /// <summary>For one Gub. The popup that shows the list hears of every pressed card.</summary>
    public void Init(GubRaceID race, Action<string> onArtefactPressed) => Build(race, specificGub: true, onArtefactPressed);

    /// <summary>The whole collection.</summary>
    public void Init(Action<string> onArtefactPressed) => Build(GubRaceID.Undefined, specificGub: false, onArtefactPressed);

    /// <summary>
    /// Does nothing before Init, when there is no callback yet.
    /// </summary>
    public void OnArtefactPressed(string artefactId) => m_onArtefactPressed?.Invoke(artefactId);

    public static List<ArtefactGroup> GenerateArtefactGroups(bool forSpecificGub, GubRaceID race)
    {
        var manager = ArtefactManager.Instance;
        ArtefactGroup unlocked = new(UnlockedGroup), locked = new(LockedGroup), notFitting = new(NotFittingGroup);
        foreach (var id in manager.GetAllArtefactIDs())
        {
            var fits = !forSpecificGub || manager.ArtefactMatchesGubType(id, race);
            // Fitting is asked first, so an owned artefact that doesn't fit the Gub lands in the
            // last group, not among the owned. For the whole collection everything fits, the race
            // isn't looked at and the last group stays empty.
            var group = !fits ? notFitting : manager.IsArtefactUnlocked(id) ? unlocked : locked;
            group.artefactsData.Add(manager.GetArtefactData(id));
        }
        List<ArtefactGroup> groups = [unlocked, locked, notFitting];
        // OrderBy is stable: artefacts of equal rarity keep the order in which the manager lists
        // them, which List.Sort wouldn't promise.
        foreach (var group in groups)
            group.artefactsData = [.. group.artefactsData.OrderBy(artefact => GetRarityIdx(artefact.rarity))];
        return groups;
    }

    private void Build(GubRaceID race, bool specificGub, Action<string> onArtefactPressed)
    {
        (m_gubRaceId, m_specificGub, m_onArtefactPressed) = (race, specificGub, onArtefactPressed);
        // The fields must be set before this, because FillRow and GetDisplayOptionsFromGroup read
        // them while the cards are made.
        FillArtefacts(GenerateArtefactGroups(specificGub, race));
    }

    /// <summary>
    /// The match is exact. "Epic" gives 2; a rarity that isn't listed gives -1 and so comes before
    /// "Common".
    /// </summary>
    private static int GetRarityIdx(string rarity) => Array.IndexOf(rarities, rarity);

    private static bool IsUnlockedGroup(ArtefactGroup group) => group.groupLocalizationId == UnlockedGroup;

    /// <summary>
    /// For one Gub the owned cards get a copy of the options with that Gub's present level, so the
    /// configured options stay unchanged. Without configured options the first case doesn't match
    /// and the second returns null.
    /// </summary>
    private ArtefactVisual.ArtefactDisplayOptions? GetDisplayOptionsFromGroup(ArtefactGroup group) => group.groupLocalizationId switch
    {
        UnlockedGroup when m_specificGub && m_unlockedDisplayOptions is { } options =>
            options with { gubLevel = MetagameInfo.Instance.PlayerProgress.GetGubLevel(m_gubRaceId) },
        UnlockedGroup => m_unlockedDisplayOptions,
        LockedGroup => m_lockedDisplayOptions,
        _ => m_unvailableDisplayOptions,
    };

    public class ArtefactGroup(string groupLocalizationId)
    {
        public readonly string groupLocalizationId = groupLocalizationId;
        public List<ArtefactData> artefactsData = [];
    }
}
