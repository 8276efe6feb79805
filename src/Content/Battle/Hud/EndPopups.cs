/*
 * Builds the two popups for the end of a match, both through Make, where isJoyful chooses between
 * crown and rain cloud, paper and rain, a celebrating and a sad Gub. Make hands the popup its
 * labels, its button and the entry, button, idle and hide clips. The clips find their targets by
 * child name, so a child renamed in Make must be renamed in the clips too. PlayersGub creates the
 * Gub's icon when it starts and then carries the crown along with its jumps.
 */
namespace Mirelo.Content;

/// <summary>The end of a match: the player's Gub large in the middle, in the sun or in the rain.</summary>
internal static class EndPopups
{
    private const string Amount = "MRL_STR_VAR_GUB_AMOUNT";

    /// <summary>
    /// The crown stays at scale 0 until 0.65 s and is at full size by 0.66 s, so it is seen falling
    /// from 700, not growing. The button is held at 0 here, because s_buttons brings it in
    /// separately.
    /// </summary>
    private static readonly Clip s_enter = new Clip("Enter")
        .Alpha("", (0, 0), (0.2f, 1))
        .Scale("Rays", Ease.OutCubic, (0, 0.2f), (0.7f, 1))
        .Scale("Gub", Ease.OutBack, (0, 0), (0.15f, 0), (0.55f, 1))
        .Scale("Ribbon", Ease.OutBack, (0, 0), (0.4f, 0), (0.75f, 1))
        .Scale("Crown", Ease.OutBounce, (0, 0), (0.65f, 0), (0.66f, 1), (1.2f, 1))
        .Position("Crown", Ease.OutBounce, (0, new(0, 700)), (0.65f, new(0, 700)), (1.2f, CrownPlace))
        .Scale("Description", Ease.OutBack, (0, 0), (0.9f, 0), (1.2f, 1))
        .Scale("Button", (0, 0));

    private static readonly Clip s_buttons = new Clip("Buttons").Scale("Button", Ease.OutBack, (0, 0), (0.3f, 1));

    /// <summary>
    /// The event comes at 0.3 s, when the slowest tracks, rays and ribbon, have reached 0. Fired
    /// earlier, it would report the end while they are still visible.
    /// </summary>
    private static readonly Clip s_leave = new Clip("Leave")
        .Scale("Gub", Ease.InBack, (0, 1), (0.25f, 0))
        .Scale("Rays", Ease.InCubic, (0, 1), (0.3f, 0))
        .Scale("Crown", Ease.InBack, (0, 1), (0.25f, 0))
        .Scale("Ribbon", Ease.InBack, (0, 1), (0.05f, 1), (0.3f, 0))
        .Scale("Description", Ease.InBack, (0, 1), (0.2f, 0))
        .Scale("Button", Ease.InBack, (0, 1), (0.2f, 0))
        .Event(0.3f, nameof(SimplePopup.OnCloseFinished));

    public static readonly Template<EndGamePopup> Win = Make("Win", Candy.Gold, "Ui/Win", isJoyful: true);

    public static readonly Template<EndGamePopup> Lose = Make("Lose", Candy.Sky, "Ui/Lose", isJoyful: false);

    /// <summary>
    /// A property rather than a field, so that s_enter can read it although its initialiser stands
    /// further up; a static field down here would still be zero then.
    /// </summary>
    private static Vector2 CrownPlace => new(0, 372);

    /// <summary>
    /// With hovering 12 the cloud rises from 372 to 384 and returns within 1.6 s. With 0 the
    /// crown's holder stays still, and only the Gub's jumps move the crown.
    /// </summary>
    private static Clip Idle(float hovering) => new Clip("Idle", WrapMode.Loop)
        .Position("Crown", (0, CrownPlace), (0.8f, CrownPlace + new Vector2(0, hovering)), (1.6f, CrownPlace))
        .Scale("Button", (0, 1), (0.8f, 1.05f), (1.6f, 1));

    private static Template<EndGamePopup> Make(string name, Candy candy, string sound, bool isJoyful) => new(name, root =>
    {
        var popup = root.Add<EndGamePopup>();
        root.GetOrAdd<UiRect>().Stretch();
        popup.m_closeOnBackground = false;
        popup.m_popupCanvasGroup = root.Add<CanvasGroup>();
        var idle = Idle(hovering: isJoyful ? 0 : 12);
        popup.m_animation = root.Add<ClipPlayer>().Add(s_enter, s_buttons, idle, s_leave);
        (popup.m_entryClip, popup.m_showButtonsClip, popup.m_idleClip, popup.m_hideClip) = (s_enter, s_buttons, idle, s_leave);
        root.AddColor(Palette.Dimmed.WithAlpha(0.84f)).Fill().Named("Ground").CatchesPointer = true;
        root.AddRays(candy.Light.WithAlpha(isJoyful ? 0.55f : 0.2f), 1500).Moved(0, 110);
        root.AddChild<FallingPaper>(paper => paper.IsRain = !isJoyful, "Paper").Fill();
        var gub = root.AddRect("Gub").Size(340, 340).Moved(0, 95).Object.Add<PlayersGub>(gub => gub.Celebrates = isJoyful);
        var above = root.AddRect("Crown").Size(190, 190);
        above.AnchoredPosition = CrownPlace;
        // The crown is worn, the cloud hangs above the tallest head.
        var picture = above.AddImage(isJoyful ? "Pictures/Icons/Crown" : "Pictures/Hud/RainCloud", isJoyful ? 190 : 150).Moved(0, isJoyful ? -65 : 65);
        // Just the picture is handed over, not its holder "Crown". The clips set the holder's
        // position while PlayersGub shifts the picture inside it, so neither overwrites the other.
        gub.Crown = isJoyful ? picture.UiRect : null;
        popup.m_labelText = root.AddTitleRibbon("", candy, 760, 160).Moved(0, -160).Object.Find("Title")!.Get<Label>()!;
        popup.m_descriptionText = root.AddLabel("", TextStyles.Heading).Moved(0, -290).Named("Description").With(label => label.MaxWidth = 1400);
        popup.m_victoryAmountGubs = new LocalizationVariable(Amount);
        popup.m_okButton = root.AddButton(ButtonStyles.Green, "MRL_STR_CONTINUE").Moved(0, -420).Named("Button");
        // Switched off without turning grey, so it looks normal while it grows into view.
        popup.m_okButton.Interactable = popup.m_okButton.GreysWhenOff = false;
        root.Add<SoundWhenMade>(player => (player.Clip, player.SpatialBlend) = (sound, 0));
    });

    private sealed class PlayersGub : Component
    {
        private GubIcon? m_icon;
        private float m_lift;

        public bool Celebrates { get; set; }

        /// <summary>Jumps with it.</summary>
        public UiRect? Crown { get; set; }

        /// <summary>
        /// Celebrates is read once, here, so it has to be set before the start, as Make does while
        /// adding the component.
        /// </summary>
        protected override void OnStart()
        {
            m_icon = GubFactory.CreateUIGub(MetagameInfo.Instance.PlayerGubSelected, Object);
            if (m_icon != null)
                (m_icon.Celebrates, m_icon.IsSad) = (Celebrates, !Celebrates);
        }

        protected override void OnFrame()
        {
            if (Crown == null || m_icon == null)
                return;
            // Moved adds to the present position, so only the change since the last frame is
            // passed. Jump heights of 0, 30 and 20 give shifts of 30 and then -10, which leaves
            // the crown 20 up.
            Crown.Moved(0, m_icon.JumpHeight - m_lift);
            m_lift = m_icon.JumpHeight;
        }
    }
}
