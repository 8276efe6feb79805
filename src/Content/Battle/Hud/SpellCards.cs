/*
 * Builds the spell cards, the panel that holds them and the ice that can cover a card. Add gives
 * SpellsPanel the template s_card, a row for the cards and the text ids of its messages. Each card
 * carries a StateAnimator whose states are the clips at the top, linked in SetUpStates by the
 * values "Ready", "Selected" and "Unavailable". The clips address children by path, such as
 * "Card/Front", so names and nesting in s_card must agree with them.
 */
namespace Mirelo.Content;

/// <summary>
/// The spells' buttons. While mana is short, gold rises around the dim picture like the hand of a clock; ready, the card
/// jumps and shines; held, it sinks.
/// </summary>
internal static class SpellCards
{
    public const float Width = 152;
    public const float Height = 160;

    /// <summary>
    /// Sets scale and position too, because Dim can cut Pop short in the middle of its jump.
    /// </summary>
    private static readonly Clip s_dim = new Clip("Dim").Alpha("Card/Front", (0, 0)).Alpha("Card/Shine", (0, 0)).Scale("Card", (0, 1)).Position("Card", (0, Vector2.Zero));

    /// <summary>
    /// Squashed flat at 0.08 s, stretched tall at 0.2 s while 22 up, then back to its true shape.
    /// The front picture is bright from the first moment.
    /// </summary>
    private static readonly Clip s_pop = new Clip("Pop")
        .Alpha("Card/Front", (0, 1))
        .Stretch("Card", (0, Vector2.One), (0.08f, new(1.12f, 0.86f)), (0.2f, new(0.94f, 1.2f)), (0.32f, new(1.05f, 0.96f)), (0.42f, Vector2.One))
        .Position("Card", (0, Vector2.Zero), (0.08f, new(0, -6)), (0.2f, new(0, 22)), (0.32f, Vector2.Zero))
        .Alpha("Card/Shine", (0, 0), (0.1f, 0.4f), (0.45f, 0));

    /// <summary>
    /// The state of rest for a ready card. Pop, Released and Denied all end here, so it sets the
    /// front picture, scale and position whichever of them came before.
    /// </summary>
    private static readonly Clip s_bright = new Clip("Bright").Alpha("Card/Front", (0, 1)).Scale("Card", (0, 1)).Position("Card", (0, Vector2.Zero));

    public static readonly Clip Held = new Clip("Held")
        .Scale("Card", Ease.OutCubic, (0, 1), (0.08f, 0.88f))
        .Position("Card", (0, Vector2.Zero), (0.08f, new(0, -8)))
        .Alpha("Aura", (0, 0), (0.1f, 1))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/Click");

    /// <summary>
    /// Starts from the values Held ends with, 0.88, -8 and a full aura, so letting go shows no
    /// jump. Change the two clips together.
    /// </summary>
    public static readonly Clip Released = new Clip("Released")
        .Scale("Card", Ease.OutBack, (0, 0.88f), (0.2f, 1))
        .Position("Card", (0, new(0, -8)), (0.12f, Vector2.Zero))
        .Alpha("Aura", (0, 1), (0.2f, 0));

    /// <summary>
    /// Can interrupt Held, so it first puts the scale back to 1 and the aura to 0. The shaking gets
    /// smaller, 12, 11, 7, 4, and ends at the middle.
    /// </summary>
    public static readonly Clip Denied = new Clip("Denied")
        .Scale("Card", (0, 1))
        .Alpha("Aura", (0, 0))
        .Position("Card", (0, Vector2.Zero), (0.05f, new(-12, 0)), (0.13f, new(11, 0)), (0.21f, new(-7, 0)), (0.29f, new(4, 0)), (0.35f, Vector2.Zero))
        .Event(0, nameof(SoundCue.PlaySound), "Ui/Error");

    private static readonly Template<SpellButton> s_card = new("Spell", root =>
    {
        root.Add<UiRect>().Size = new Vector2(Width, Height);
        root.Add<ScaleTween>();
        // Has to be on the root beside the animator, since the Held and Denied clips call its
        // PlaySound.
        root.Add<SoundCue>();
        root.Add<SpellButton>(button =>
        {
            button.m_group = root.Add<CanvasGroup>();
            // A child of the root and not of "Card", so it keeps its size and place while the card
            // sinks or shakes.
            var aura = button.AddImage("Pictures/Effects/Glow").Size(Width * 2, Height * 2).Named("Aura");
            aura.Color = Candy.Gold.Light.WithAlpha(0);
            var card = button.AddRect("Card").Fill();
            card.AddImage("Pictures/Hud/SpellEmpty").Fill().Named("Socket");
            // Starts empty and fills clockwise from the top, between the socket and the icons.
            button.m_manaMask = card.AddImage("Pictures/Hud/SpellReady").Fill().Named("Charge");
            (button.m_manaMask.Fill, button.m_manaMask.FillFrom, button.m_manaMask.FillAmount) = (ImageFill.Radial, FillFrom.Top, 0);
            // Two icons lie exactly on each other, a tinted one and a white one. The clips change
            // only the alpha of the front one, which turns the picture from dim to bright.
            button.m_backgroundAbilityIcon = AddIcon(card, "Back", Color.FromHex("#8C7FB0"));
            button.m_frontAbilityIcon = AddIcon(card, "Front", Color.White.WithAlpha(0));
            var shine = card.AddPlate(new PlateStyle { Radius = 40, Face = Color.White }).Fill(3).Named("Shine");
            (shine.CatchesPointer, shine.Color) = (false, Color.White.WithAlpha(0));
            button.m_lock = card.AddImage("Pictures/Icons/Lock", 72).Moved(0, 4).Named("Lock").Object;
            // Receives the whole cost picture with its number, not just a border.
            button.m_yellowBorderOncost = AddCost(card, button);
            button.m_frozenEffect = AddIce(card);
            button.m_animator = root.Add<StateAnimator>(SetUpStates);
        });
    });

    public static SpellsPanel Add(EngineObject parent) => parent.AddRect("Spells").Fill().Object.Add<SpellsPanel>(panel =>
    {
        panel.m_spellCardPrefab = s_card;
        // Spells and artefacts share this row, so it is also given as the artefacts' container.
        panel.m_spellCardsContainer = panel.AddRow(22).Named("Cards").At(Anchor.Bottom, 0, 102).UiRect;
        (panel.m_artefactCardPrefab, panel.m_artefactCardContainer) = (ArtefactButtons.Template, panel.m_spellCardsContainer);
        panel.m_delayBewteenBtnAnimations = 0.1f;
        panel.m_feedbackText = panel.AddLabel("", TextStyles.Heading).Named("Feedback");
        (panel.m_feedbackTime, panel.m_fbTextAnimHeight, panel.m_fbTextMinAlphaValue, panel.m_fbTextstartOffset) = (2, 90, 0, 30);
        panel.m_fbTextAnimC = new(new(0, 0, 0, 1.5f), new(0.3f, 0.25f, 0.1f, 0.1f), new(0.75f, 0.35f, 0.4f, 0.4f), new(1, 1, 3));
        (panel.m_noManaFbTextId, panel.m_lockedFbTextId, panel.m_frozenFbTextId) = ("MRL_STR_SPELL_NOMANA", "MRL_STR_SPELL_LOCKED", "MRL_STR_SPELL_FROZEN");
        (panel.m_onCooldownFbTextId, panel.m_noChargesFbTextId) = ("MRL_STR_ARTEFACT_COOLDOWN", "MRL_STR_ARTEFACT_NOCHARGES");
        (panel.m_dragFbTextId, panel.m_tapFbTextId, panel.m_noTargetFbTextId) = ("MRL_STR_SPELL_DRAG", "MRL_STR_ARTEFACT_TAP", "MRL_STR_SPELL_NOTARGET");
        panel.m_outOfSightFbTextId = "MRL_STR_SPELL_OUTOFSIGHT";
    });

    private static Image AddIcon(EngineObject card, string name, Color color) =>
        card.AddChild<Image>(icon => (icon.Color, icon.KeepAspect) = (color, true), name).Size(112, 112).Moved(0, 6);

    /// <summary>
    /// Also sets the button's m_manaText, besides returning the picture's object.
    /// </summary>
    private static SceneObject AddCost(EngineObject card, SpellButton button)
    {
        var cost = card.AddImage("Pictures/Icons/Mana", 74).At(Anchor.TopRight, 18, 24).Named("Cost");
        button.m_manaText = cost.AddLabel("0", TextStyles.Number with { Size = 38, OutlineWidth = 0.13f }).Moved(0, -6).Named("Mana");
        return cost.Object;
    }

    /// <summary>
    /// The ice reaches 10 beyond the card on all sides and starts switched off, as do both flashes;
    /// SpellButtonFrozenEffect gets them to show in turn.
    /// </summary>
    public static SpellButtonFrozenEffect AddIce(EngineObject card) => card.AddRect("Frost").Fill().Object.Add<SpellButtonFrozenEffect>(frost =>
    {
        var ice = frost.AddImage("Pictures/Hud/SpellIce").Fill(-10).Named("Ice");
        ice.Object.Add<ScaleTween>();
        ice.Object.SetActive(false);
        frost.m_frozenSprite = ice;
        frost.m_appearParticles = AddFlash(frost, "Freezing");
        frost.m_disappearParticles = AddFlash(frost, "Thawing");
        (frost.m_frozenSpriteAppearDelay, frost.m_frozenSpriteDisappearDelay, frost.m_delayPerButtonNumber) = (0.08f, 0.08f, 0.05f);
    });

    private static SceneObject AddFlash(EngineObject parent, string name)
    {
        var flake = parent.AddImage("Pictures/Effects/Flake").Size(190, 190).Named(name);
        // The flake grows from 0.3 to 1.2, turns by 60 and is gone after 0.4 s. The empty path
        // means the flake itself.
        var clip = new Clip(name).Scale("", Ease.OutCubic, (0, 0.3f), (0.4f, 1.2f)).Alpha("", (0, 1), (0.4f, 0)).Rotation("", (0, 0), (0.4f, 60));
        flake.Object.PlayAtOnce(clip);
        flake.Object.SetActive(false);
        return flake.Object;
    }

    /// <summary>
    /// A way without a source starts from any state, one without a value is taken when its clip has
    /// ended. A card let go while mana is short thus runs Held, Released, Bright and then Dim,
    /// since "Ready" is false; when mana returns, Dim leads to Pop and Bright.
    /// </summary>
    private static void SetUpStates(StateAnimator card) => card
        .State("Dim", s_dim).State("Pop", s_pop).State("Bright", s_bright).State("Held", Held).State("Released", Released).State("Denied", Denied)
        .Way(null, "Held", "Selected").Way("Held", "Released", "Selected", false)
        .Way(null, "Denied", "Unavailable")
        .Way("Released", "Bright").Way("Denied", "Bright").Way("Pop", "Bright")
        .Way("Dim", "Pop", "Ready")
        .Way("Pop", "Dim", "Ready", false).Way("Bright", "Dim", "Ready", false);
}
