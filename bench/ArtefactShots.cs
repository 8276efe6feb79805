/*
 * Prepares pictures of active artefacts in a real match. All yields a name and an action for each
 * shot, and a match is only set up when its action runs. Aim starts the match with the artefact,
 * picks a target and shows the pointer if there is one. Cast builds on Aim: it casts at the
 * returned place and lets time pass up to the chosen moment.
 */
namespace Mirelo.Bench;

/// <summary>Each active artefact in a running match: while it is aimed, and at the height of its effect.</summary>
internal static class ArtefactShots
{
    /// <summary>
    /// Seconds from the cast to the picture. An artefact that isn't listed here gets no shot at
    /// all.
    /// </summary>
    private static readonly (string Id, float Seconds)[] s_heights =
    [
        (ArtefactEffectIds.LIGHTNING, 1.62f), (ArtefactEffectIds.REPEL, 0.7f), (ArtefactEffectIds.SUNDEL, 1.5f),
        (ArtefactEffectIds.GUB_RAIN, 0.55f), (ArtefactEffectIds.LEVITATE, 2.6f), (ArtefactEffectIds.BLORVA, 0.8f),
        (ArtefactEffectIds.TRANQUILITY, 0.9f), (ArtefactEffectIds.FLOOD, 4.5f), (ArtefactEffectIds.MERGE, 0.9f),
        (ArtefactEffectIds.METEOR_SHOWER, 2.1f),
    ];

    private static PlayerManager Human => GameManager.Instance!.HumanPlayer!;

    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> All()
    {
        foreach (var (id, seconds) in s_heights)
        {
            yield return ($"Artefact-{id}", screen => Cast(screen, id, seconds));
            if (id is ArtefactEffectIds.REPEL or ArtefactEffectIds.GUB_RAIN or ArtefactEffectIds.BLORVA or ArtefactEffectIds.MERGE)
                yield return ($"Artefact-{id}-Aiming", screen => Aim(screen, id));
        }
    }

    private static void Cast(HeadlessScreen screen, string id, float seconds)
    {
        var place = Aim(screen, id);
        var pointer = Human.GetActiveArtefact(id)!.GetFingerPointer();
        if (!Human.CastArtefactSpell(id, place))
            throw new InvalidOperationException($"{id} was not cast");
        // The aiming mark shouldn't stand in a picture of the effect; artefacts without a pointer
        // give null here.
        pointer?.Hide();
        Show(screen, seconds);
    }

    private static Vector2 Aim(HeadlessScreen screen, string id)
    {
        MatchRunner.SetUp(seed: 13);
        MetagameInfo.Instance.CreateArena(new MatchSettings
        {
            numEnemies = 2,
            neededGubsToWin = Settings.general.gubsVictoryAmount,
            spellsIdsAvailable = [.. Enum.GetValues<SpellID>()],
            customEquippedArtefacts = [new() { playerIndex = 0, artefacts = [ArtefactManager.Instance.GetGameplayData(id, 4, 0)!] }],
        });
        Scenes.Load("GameplayScene");
        for (var i = 0; i < 3000 && GameManager.Instance is not { GameHasStarted: true }; i++)
            screen.Frame();
        screen.Run(18);
        var artefact = Human.GetActiveArtefact(id)!;
        // A cooldown left over from the start of the match could keep the cast from happening.
        artefact.SetCooldown(0);
        var crowd = Human.MedianGubsPosition;
        // The median may fall into a gap of the crowd, so the living Gub nearest to it becomes the
        // target. At least one must be alive.
        var place = Human.GetAliveGubs().MinBy(gub => Vector2.Distance(gub.Object.Position, crowd))!.Object.Position;
        CameraControllerGame.Instance!.PlaceAt(place + new Vector2(0, 2));
        if (artefact.GetFingerPointer() is not { } pointer)
            return place;
        if (id == ArtefactEffectIds.BLORVA)
            place += new Vector2(1.2f, 1);
        // The pointer stands where the artefact allows a target, or at the wanted place if
        // validation gives null. The place returned to Cast is the wanted one.
        pointer.Object.Position = artefact.ValidateTargetPosition(place) ?? place;
        pointer.Show();
        Show(screen, 0.4f);
        return place;
    }

    /// <summary>
    /// For 1.62 s this runs 1.42 s and then draws 12 frames, which make up the last 0.2 s at 60
    /// frames a second. The argument must not be below 0.2.
    /// </summary>
    private static void Show(HeadlessScreen screen, float seconds)
    {
        // Bodies and trails move while they are drawn.
        screen.Run(seconds - 0.2f);
        for (var i = 0; i < 12; i++)
        {
            screen.Frame();
            screen.Draw().Dispose();
        }
    }
}
