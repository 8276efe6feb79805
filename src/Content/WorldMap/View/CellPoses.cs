/*
 * Describes the looks of a map cell as Pose values and turns them into the clips that
 * HexMapCellClips holds. Stand, Jump, Open and Celebrate add movement and sound and go through
 * Show, which writes the state of the cell's parts at time 0 and again at the moment of change.
 * Because these parts are set at the start, they don't depend on the clip that played before.
 * ToDeselected and MigrationBounce skip Show and leave the plates as they are. A new part of the
 * cell therefore belongs in Show.
 */
namespace Mirelo.Content;

/// <summary>
/// All looks of a cell of the map, as poses. A standing look shows its pose; a change shows the pose it leads to with a jump,
/// and what opens shakes first.
/// </summary>
internal static class CellPoses
{
    private enum Plate { Locked, Open, Won, Prize }

    /// <summary>
    /// Dim is drawn at 0.6, Shown and Ready at full strength; Ready also wobbles while the cell
    /// stands, and a small one gets its shine.
    /// </summary>
    private enum Prize { Hidden, Dim, Shown, Ready }

    /// <param name="Icon">How opaque the picture of the battle is; null hides it.</param>
    /// <param name="Big">What lies in a cell that is only a prize.</param>
    /// <param name="Small">What a battle has at its corner.</param>
    private record Pose(Plate Plate, float? Icon = 1, Prize Big = Prize.Hidden, Prize Small = Prize.Hidden, bool IsSelected = false, bool IsNew = false, bool IsDone = false)
    {
        /// <summary>
        /// Selecting clears IsNew and keeps the rest, so a new and an open cell end in equal poses,
        /// and NewToSelected and ProgressToSelected can share s_open.Selected.
        /// </summary>
        public Pose Selected => this with { IsSelected = true, IsNew = false };
    }

    private const float FadedIcon = 0.54902f;

    private static readonly Pose s_locked = new(Plate.Locked, Small: Prize.Dim);
    private static readonly Pose s_open = new(Plate.Open, Small: Prize.Shown);
    private static readonly Pose s_new = s_open with { IsNew = true };
    private static readonly Pose s_won = new(Plate.Won, FadedIcon, IsDone: true);
    private static readonly Pose s_wonPrize = new(Plate.Won, FadedIcon, Small: Prize.Ready);
    private static readonly Pose s_prizeLocked = new(Plate.Locked, Icon: null, Prize.Dim);
    private static readonly Pose s_prize = new(Plate.Prize, Icon: null, Prize.Shown);
    private static readonly Pose s_prizeReady = new(Plate.Prize, Icon: null, Prize.Ready);
    private static readonly Pose s_collected = new(Plate.Won, Icon: null, IsDone: true);

    /// <summary>
    /// Static fields are set in the order they are written, so the poses have to stay above this;
    /// moved below, they would still be null here and reading them would fail.
    /// </summary>
    public static readonly HexMapCellClips Clips = new()
    {
        m_clipCompleted = Stand("Completed", s_won),
        m_clipUnlockedNew = Stand("New", s_new),
        m_clipUnlockedProgress = Stand("Progress", s_open),
        m_clipLocked = Stand("Locked", s_locked),
        m_clipSelected = Stand("Selected", s_open.Selected),
        m_clipBattleSelectedCompleted = Stand("CompletedSelected", s_won.Selected),
        m_clipBattleSelectedRewardReady = Stand("PrizeReadySelected", s_wonPrize.Selected),
        m_clipBattleDeselectedRewardReady = Stand("PrizeReady", s_wonPrize),
        m_clipRewardLocked = Stand("PrizeLocked", s_prizeLocked),
        m_clipRewardUnlocked = Stand("PrizeOpen", s_prize),
        m_clipRewardCollected = Stand("Collected", s_collected),
        m_clipRewardLockedSelected = Stand("PrizeLockedSelected", s_prizeLocked.Selected),
        m_clipRewardCollectedSelected = Stand("CollectedSelected", s_collected.Selected),
        m_clipRewardSmallReadyToCollect = Stand("PrizeWaiting", s_prizeReady),
        m_clipRewardBigReadyToCollect = Stand("PrizeWaitingSelected", s_prizeReady.Selected),

        m_clipBattleNewToSelected = Jump("NewToSelected", s_open.Selected),
        m_clipBattleProgressToSelected = Jump("ProgressToSelected", s_open.Selected),
        m_clipBattleCompletedToSelected = Jump("CompletedToSelected", s_won.Selected),
        m_clipBattleLockedToUnlocked = Open("LockedToUnlocked", s_locked, s_new),
        m_clipBattleSelectedToRewardReady = Celebrate("SelectedToPrizeReady", s_wonPrize.Selected, "Battle/Born1", from: s_open.Selected),
        m_clipBattleSelectedToCollected = Celebrate("SelectedToCollected", s_won.Selected, "Ui/Coin"),
        m_clipRewardLockedToUnlocked = Open("PrizeLockedToUnlocked", s_prizeLocked, s_prizeReady),
        m_clipRewardLockedToSelected = Jump("LockedToSelected", s_locked.Selected),
        m_clipRewardUnlockedToCollected = Celebrate("PrizeToCollected", s_collected, "Ui/Coin"),
        m_clipRewardLockedToSelected2 = Jump("PrizeLockedToSelected", s_prizeLocked.Selected),
        m_clipRewardUnlockedToSelected = Jump("PrizeToSelected", s_prizeReady.Selected),
        m_clipRewardToCollectedSelected = Jump("CollectedToSelected", s_collected.Selected),
        m_clipRewardToCollected = Celebrate("SelectedPrizeToCollected", s_collected.Selected, "Ui/Coin"),
        // The cell itself shows its plates afterwards.
        m_clipGenericToDeselectedState = new Clip("ToDeselected").Scale("Body", (0, 1), (0.08f, 0.94f), (0.2f, 1)).Active("Glow", (0, false)).Active("Arrow", (0, false)).NoFlash(),
        m_clipMigrationBounce = new Clip("MigrationBounce").Scale("Body", Ease.OutBack, (0, 0.7f), (0.35f, 1)).NoFlash().Event(0, nameof(SoundCue.PlaySound), "Battle/Pop"),
    };

    /// <summary>
    /// The wrap mode is given when a clip is made, so a waiting prize gets a second clip that
    /// loops. It lasts 1.9 s: still for 1 s, wobbling until 1.7 s, still again. s_wonPrize has its
    /// Ready prize in Small and wobbles Body/SmallPrize; s_prizeReady has it in Big and wobbles
    /// Body/Prize.
    /// </summary>
    private static Clip Stand(string name, Pose pose)
    {
        var isWaiting = pose.Big == Prize.Ready || pose.Small == Prize.Ready;
        var clip = new Clip(name).Show(pose).NoFlash().Scale("Body", (0, 1)).Rotation("Body", (0, 0));
        if (!isWaiting)
            return clip;
        // Prizes that wait don't keep still.
        return new Clip(name, WrapMode.Loop).Show(pose).NoFlash().Scale("Body", (0, 1)).Lasts(1.9f)
            .Rotation(pose.Big == Prize.Ready ? "Body/Prize" : "Body/SmallPrize", (0, 0), (1, 0), (1.1f, -9), (1.25f, 9), (1.4f, -6), (1.55f, 4), (1.7f, 0));
    }

    /// <summary>
    /// Shows the target at once and lets the body spring until 0.32 s; CanShortcutAnimation is
    /// called at 0.18 s, before the spring has ended. The rotation is set to 0 because an Open that
    /// was cut off can leave the body tilted.
    /// </summary>
    private static Clip Jump(string name, Pose to) => new Clip(name).Show(to).NoFlash().Rotation("Body", (0, 0))
        .Stretch("Body", (0, new Vector2(1.06f, 0.9f)), (0.1f, new Vector2(0.95f, 1.1f)), (0.22f, new Vector2(1.03f, 0.97f)), (0.32f, Vector2.One))
        .Event(0.18f, nameof(HexMapCell.CanShortcutAnimation));

    /// <summary>Trembles, bursts open, and light spreads from it.</summary>
    private static Clip Open(string name, Pose from, Pose to)
    {
        // The steps are timed around this moment: the body has shrunk to 0.86 at 0.28 s, pose,
        // flash and sound change at 0.32 s, the body peaks at 1.16 at 0.44 s and rests at 0.62 s,
        // and the flash ends at 0.82 s.
        const float burst = 0.32f;
        return new Clip(name).Show(from, until: burst, to)
            .Rotation("Body", (0, 0), (0.06f, -5), (0.12f, 5), (0.18f, -6), (0.24f, 6), (burst, 0))
            .Scale("Body", (0, 1), (burst - 0.04f, 0.86f), (burst + 0.12f, 1.16f), (burst + 0.3f, 1))
            .Flash(burst)
            .Event(burst, nameof(SoundCue.PlaySound), "Battle/Pop");
    }

    /// <summary>
    /// Without from, the target shows from the start and just the spring and the flash are seen.
    /// With it, as in SelectedToPrizeReady, the open cell stays until 0.25 s and changes when the
    /// body is stretched highest, at 1.16.
    /// </summary>
    private static Clip Celebrate(string name, Pose to, string sound, Pose? from = null) => new Clip(name).Show(from ?? to, until: 0.25f, to).Rotation("Body", (0, 0))
        .Stretch("Body", (0, Vector2.One), (0.1f, new Vector2(1.12f, 0.84f)), (0.25f, new Vector2(0.92f, 1.16f)), (0.4f, new Vector2(1.04f, 0.96f)), (0.55f, Vector2.One))
        .Flash(0.05f)
        .Event(0.02f, nameof(SoundCue.PlaySound), sound);

    private static Clip Flash(this Clip clip, float at) => clip
        .Active("Flash", (0, false), (at, true), (at + 0.5f, false))
        .Scale("Flash", Ease.OutQuad, (at, 0.5f), (at + 0.5f, 1.7f))
        .Alpha("Flash", (at, 0.95f), (at + 0.5f, 0));

    /// <summary>The clip before may have been cut off in the middle of one.</summary>
    private static Clip NoFlash(this Clip clip) => clip.Active("Flash", (0, false));

    /// <summary>
    /// Both sets of keys fall on time 0 with equal values, so a standing look has no change in it.
    /// </summary>
    private static Clip Show(this Clip clip, Pose pose) => clip.Show(pose, until: 0, pose);

    /// <summary>
    /// Switched parts flip at until, while places, sizes and alphas run from one pose to the other
    /// up to that time. In LockedToUnlocked the locked plate is on from 0 and off at 0.32 s.
    /// </summary>
    private static Clip Show(this Clip clip, Pose from, float until, Pose to)
    {
        // Exactly one of these three is on for a pose. Open, Won and Prize lie under Default, so a
        // selected cell shows none of them.
        Switch("Body/Locked", pose => pose.Plate == Plate.Locked && !pose.IsSelected);
        Switch("Body/Default", pose => pose.Plate != Plate.Locked && !pose.IsSelected);
        Switch("Body/Selected", pose => pose.IsSelected);
        Switch("Body/Default/Open", pose => pose.Plate == Plate.Open);
        Switch("Body/Default/Won", pose => pose.Plate == Plate.Won);
        Switch("Body/Default/Prize", pose => pose.Plate == Plate.Prize);
        // Golden until the won plate takes over; without it the cell would look unplayed for a moment.
        Switch("Body/Segments/Root/Fill", pose => pose.Plate != Plate.Won);
        Switch("Body/Icon", pose => pose.Icon != null && pose.Plate != Plate.Locked);
        Switch("Body/LockedIcon", pose => pose.Icon != null && pose.Plate == Plate.Locked);
        Switch("Body/Lock", pose => pose.Plate == Plate.Locked);
        Switch("Body/Done", pose => pose.IsDone);
        Switch("Body/Prize", pose => pose.Big != Prize.Hidden);
        Switch("Body/SmallPrize/Plate", pose => pose.Small != Prize.Hidden);
        Switch("Body/SmallPrize/Shine", pose => pose.Small == Prize.Ready);
        Switch("Body/New", pose => pose.IsNew);
        Switch("Glow", pose => pose.IsSelected);
        Switch("Arrow", pose => pose.IsSelected);
        // Where nothing else is left, the tick fills the cell.
        clip.Position("Body/Done", (0, TickPlace(from)), (until, TickPlace(to)));
        clip.Scale("Body/Done", (0, TickSize(from)), (until, TickSize(to)));
        clip.Position("Body/SmallPrize", (0, PrizePlace(from)), (until, PrizePlace(to)));
        clip.Scale("Body/SmallPrize", (0, PrizeSize(from)), (until, PrizeSize(to)));
        clip.Position("Body/Lock", (0, LockPlace(from)), (until, LockPlace(to)));
        clip.Alpha("Body/Icon", (0, from.Icon ?? 1), (until, to.Icon ?? 1));
        clip.Alpha("Body/Prize", (0, Strength(from.Big)), (until, Strength(to.Big)));
        clip.Alpha("Body/SmallPrize", (0, Strength(from.Small)), (until, Strength(to.Small)));
        // A view may have left its last cell while the prize there was wobbling.
        clip.Rotation("Body/Prize", (0, 0)).Rotation("Body/SmallPrize", (0, 0));
        return clip;

        void Switch(string path, Func<Pose, bool> isOn) => clip.Active(path, (0, isOn(from)), (until, isOn(to)));
    }

    /// <summary>
    /// A collected prize has no Icon and gets its tick in the middle, at 1.6 through TickSize; a
    /// won battle has it at the corner in size 1.
    /// </summary>
    private static Vector2 TickPlace(Pose pose) => pose.Icon == null ? new(0, 4) : new(44, -46);

    /// <summary>A won prize comes from its corner to the middle, so that nobody overlooks it: only what is collected opens the way on.</summary>
    private static Vector2 PrizePlace(Pose pose) => pose.Small == Prize.Ready ? new(0, 4) : new(54, 58);

    private static float PrizeSize(Pose pose) => pose.Small == Prize.Ready ? 1.6f : 1;

    /// <summary>Beside the amount of a prize.</summary>
    private static Vector2 LockPlace(Pose pose) => new(46, pose.Icon == null ? 46 : -50);

    private static float TickSize(Pose pose) => pose.Icon == null ? 1.6f : 1;

    /// <summary>
    /// Hidden gives 1 as well, which doesn't show, since Show switches off what is hidden.
    /// </summary>
    private static float Strength(Prize prize) => prize == Prize.Dim ? 0.6f : 1;
}
