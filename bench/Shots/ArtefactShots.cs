/*
 * Supplies pictures of active artefacts on a crowd staged for the purpose. Aim is the common base:
 * it starts a match with the one artefact equipped, lets Gather spawn friends and foes, moves the
 * camera there and returns the target; Cast goes on from it to the moment worth seeing. Timing is
 * counted back from the picture, because Shots lets the screen settle for 20 more steps after the
 * action returns. All names its pictures by artefact id, while the marked methods are found
 * through their attribute.
 */
using Mirelo.Content;

namespace Mirelo.Bench;

/// <summary>Each active artefact in a running match: while it is aimed, and at the height of its effect.</summary>
internal static class ArtefactShots
{
    /// <summary>Every picture settles for so long before it is taken.</summary>
    private const float SecondsToPicture = 1 / 3f;

    /// <summary>Seconds from the cast until the picture settles, where half a second doesn't do.</summary>
    private static readonly Dictionary<string, float> s_heights = new()
    {
        [ArtefactEffectIds.LIGHTNING] = 1.27f, [ArtefactEffectIds.REPEL] = 0.4f, [ArtefactEffectIds.SUNDEL] = 1.5f,
        [ArtefactEffectIds.GUB_RAIN] = 0.6f, [ArtefactEffectIds.LEVITATE] = 2.3f, [ArtefactEffectIds.TRANQUILITY] = 0.6f,
        [ArtefactEffectIds.FLOOD] = 13, [ArtefactEffectIds.MERGE] = 0.1f, [ArtefactEffectIds.METEOR_SHOWER] = 0.9f,
    };

    /// <summary>An enemy casts: one reads what, and from whom.</summary>
    [Shot("ArtefactAnnounced")]
    public static void Announce(HeadlessScreen screen)
    {
        // Aim equips the human with the artefact, which is where the data comes from; the effect
        // is then created for player 1 and cast directly, past the human's own way of casting.
        Aim(screen, ArtefactEffectIds.METEOR_SHOWER);
        var data = Human.GetActiveArtefact(ArtefactEffectIds.METEOR_SHOWER)!.artefactData;
        var effect = ActiveArtefactEffectFactory.Create(data, ownerPlayerIndex: 1)!;
        effect.Cast([], Vector2.Zero);
        Show(screen, 1);
    }

    /// <summary>Everybody it can strike is out of sight.</summary>
    [Shot("ArtefactFar")]
    public static void StrikeFar(HeadlessScreen screen)
    {
        Aim(screen, ArtefactEffectIds.LIGHTNING);
        var camera = CameraControllerGame.Instance!;
        // Moves the view 14 units to the left of the crowd that Aim has just centred, so the
        // strike lands outside it.
        camera.PlaceAt(camera.GameCamera.Position - new Vector2(14, 0));
        Human.CastArtefactSpell(ArtefactEffectIds.LIGHTNING, Vector2.Zero);
        Show(screen, 1.4f);
    }

    /// <summary>
    /// Looked up at each use, because each shot starts a match of its own. It needs a running
    /// match, so nothing may read it before MatchRunner.Start.
    /// </summary>
    private static PlayerManager Human => GameManager.Instance!.HumanPlayer!;

    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> All()
    {
        foreach (var id in GameConfigSource.Build().artefacts.Where(artefact => artefact.active).Select(artefact => artefact.id))
        {
            // Half a second is the default height; s_heights overrides it by id.
            yield return ($"Artefact-{id}", screen => Cast(screen, id, s_heights.GetValueOrDefault(id, 0.5f)));
            if (id is ArtefactEffectIds.REPEL or ArtefactEffectIds.GUB_RAIN or ArtefactEffectIds.BLORVA or ArtefactEffectIds.MERGE)
                yield return ($"Artefact-{id}-Aiming", screen => Aim(screen, id));
        }
    }

    private static void Cast(HeadlessScreen screen, string id, float seconds)
    {
        var place = Aim(screen, id);
        var pointer = Human.GetActiveArtefact(id)!.GetFingerPointer();
        // A refused cast would leave a picture of an ordinary match under the artefact's name, so
        // it stops the run instead.
        if (!Human.CastArtefactSpell(id, place))
            throw new InvalidOperationException($"{id} was not cast");
        pointer?.Hide();
        Show(screen, seconds);
        // Goes on in steps of a sixtieth of a second, at most 200 of them, until something is
        // falling in view. For artefacts that don't come from the sky the test is true at once and
        // the loop does nothing.
        for (var i = 0; i < 200 && !IsSomethingFalling(id); i++)
            Show(screen, 1 / 60f);
    }

    private static Vector2 Aim(HeadlessScreen screen, string id)
    {
        MatchRunner.SetUp(seed: 13, arena: "Arenas/Meadow/Valley");
        // Two enemies are needed, since Gather spawns gubs for players 1 and 2. The override must
        // be set before Start for the human to enter the match with the artefact.
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings
        {
            numEnemies = 2,
            neededGubsToWin = Settings.general.gubsVictoryAmount,
            spellsIdsAvailable = [.. Enum.GetValues<SpellID>()],
            customEquippedArtefacts = [new() { playerIndex = 0, artefacts = [ArtefactManager.Instance.GetGameplayData(id, 4, 0)!] }],
        };
        MatchRunner.Start();
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().hasSeenGameplayTutorial = true;
        screen.Run(1);
        Gather(id);
        screen.Run(0.9f);
        var artefact = Human.GetActiveArtefact(id)!;
        artefact.SetCooldown(0);
        var crowd = Human.MedianGubsPosition;
        // Takes the living gub nearest to the median, as the median itself may lie in a gap
        // between gubs where a strike would hit nobody.
        var place = Human.GetAliveGubs().MinBy(gub => Vector2.Distance(gub.Object.Position, crowd))!.Object.Position;
        var camera = CameraControllerGame.Instance!;
        camera.PlaceAt(place with { Y = camera.HeightToSee(place.Y) });
        if (artefact.GetFingerPointer() is not { } pointer)
            return place;
        if (id == ArtefactEffectIds.BLORVA)
            place += new Vector2(1.2f, 1);
        // The pointer goes to the validated spot, or to the place itself when validation gives
        // null. The caller gets the place unvalidated either way.
        pointer.Object.Position = artefact.ValidateTargetPosition(place) ?? place;
        pointer.Show();
        Show(screen, 0.4f);
        return place;
    }

    /// <summary>What comes from the sky may come down anywhere.</summary>
    private static bool IsSomethingFalling(string id) => id switch
    {
        ArtefactEffectIds.METEOR_SHOWER => GameManager.Instance!.GetObjectsContainer.GetAllInChildren<Meteor>()
            .Exists(meteor => meteor.m_triggerCollider.Enabled && IsInView(meteor.Object.Position + meteor.m_body.Velocity * SecondsToPicture)),
        ArtefactEffectIds.GUB_RAIN => Human.GetAliveGubs().Count(gub => gub.GetPhysics.Body.Velocity.Y < -3 && IsInView(gub.Object.Position)) > 0,
        _ => true,
    };

    private static bool IsInView(Vector2 place)
    {
        // As shares of the screen, so that the test holds at all sizes: at 960x540 a point must
        // lie between 192 and 768 across and between 108 and 324 in height. The edges themselves
        // don't count.
        var share = Camera.Main!.WorldToScreen(place) / Screen.Size;
        return share is { X: > 0.2f and < 0.8f, Y: > 0.2f and < 0.6f };
    }

    /// <summary>A crowd of friends and foes.</summary>
    private static void Gather(string id)
    {
        var place = Human.FirstGub!.Object.Position;
        // Listed before the spawning, so that the kill below takes the enemies' first gubs and
        // spares the new ones. By then both enemies have others in the crowd.
        var faraway = GameManager.Instance!.GetEnemyList().SelectMany(enemy => enemy.GetAliveGubs()).ToList();
        for (var i = 0; i < 16; i++)
        {
            // Spawns 0 and 2 to 8 are the human's; 1 and the odd ones from 9 go to player 2, the
            // even ones from 10 to player 1. That makes 8 friends and 8 foes, with one foe among
            // the friends.
            var player = GameManager.Instance!.GetPlayerManager(i is 1 or > 8 ? 1 + i % 2 : 0)!;
            var gub = player.SpawnNewGub(place + new Vector2((i - 5.5f) * 0.75f, 2.5f))!;
            if (i % 5 == 0)
                gub.UpgradeSize(playVFX: false);
        }
        faraway.ForEach(gub => gub.Kill());
        // Water to hold back, deep enough to see it in the valley.
        if (id == ArtefactEffectIds.SUNDEL)
            WaterSuddenDeathController.Instance!.ForceIncreaseWaterLevel(0.5f, 5.3f);
    }

    /// <summary>
    /// Spends the given time so that its last 0.2 seconds, or all of a shorter one, pass in Settle
    /// at 60 steps a second: 0.5 runs 0.3 and settles 12 steps, while 0.1 runs nothing and settles
    /// 6.
    /// </summary>
    private static void Show(HeadlessScreen screen, float seconds)
    {
        screen.Run(MathF.Max(0, seconds - 0.2f));
        screen.Settle((int)MathF.Ceiling(MathF.Min(12, seconds * 60)));
    }
}
