/*
 * Creates a button for each spell of the human's race and one for an active artefact, then updates
 * them in every frame once the match has started. OnFrame takes mana and the permission to cast
 * from the human and turns them into the state of each button. Buttons hand in their animators
 * through OnButtonReadyAnimation, and PlayReadyAnimations works through that queue with a pause
 * between two. The camera asks IsAiming, to stand still under a finger that aims.
 */
namespace Mirelo;

/// <summary>The row of buttons with which the human casts.</summary>
public partial class SpellsPanel : Component
{
    public Template<SpellButton> m_spellCardPrefab = null!;
    public UiRect m_spellCardsContainer = null!;
    public Template<ArtefactButton> m_artefactCardPrefab = null!;
    public UiRect m_artefactCardContainer = null!;

    /// <summary>Buttons that get ready together show it one after another, so far apart.</summary>
    public float m_delayBewteenBtnAnimations;

    private readonly Dictionary<SpellID, SpellButton> m_spellButtons = [];
    /// <summary>
    /// Animators that wait for their turn, the oldest first.
    /// </summary>
    private readonly List<StateAnimator> m_btnAnimatorList = [];
    private ArtefactButton? m_artefactButton;
    private float m_btnAnimTimer;

    /// <summary>
    /// Valid once CreatePlayerManager has set the human; before that it gives null in spite of its
    /// type.
    /// </summary>
    private static PlayerManager Human => GameManager.Instance!.HumanPlayer!;

    public void Setup()
    {
        var human = Human;
        foreach (var spell in MetagameInfo.Instance.GubsData.GetAllSpellIDs(human.playerInfo.mmrInfo.gubRaceId))
        {
            var button = m_spellCardPrefab.Instantiate(m_spellCardsContainer.Object);
            button.Object.Name = spell.ToString();
            button.Setup(spell, human.playerConfiguration.GetSpellManaCost(spell), human, this);
            // Taken before the button joins the dictionary, so the count is its own place in the
            // row: four spells get 0 to 3, and the artefact gets 4 afterwards.
            button.frozenEffect.buttonIndex = m_spellButtons.Count;
            m_spellButtons[spell] = button;
        }
        AddArtefactButton(human);
        m_feedbackText.Object.SetActive(false);
    }

    public SceneObject GetSpellButton(SpellID spellId) => m_spellButtons[spellId].Object;

    public bool HasCastingButton() => m_spellButtons.Values.Any(button => button.isCasting);

    /// <summary>A finger has taken a spell or the artefact and not let go yet.</summary>
    public bool IsAiming => HasCastingButton() || m_artefactButton is { IsCasting: true };

    public void OnButtonReadyAnimation(StateAnimator animator)
    {
        m_btnAnimatorList.Add(animator);
        // At 0 no wait is running, so the timer is filled up and the next turn plays at once. With
        // a delay of 0.2, two buttons ready in the same frame play at that turn and about 0.2
        // seconds later.
        if (m_btnAnimTimer == 0)
            m_btnAnimTimer = m_delayBewteenBtnAnimations;
    }

    protected override void OnFrame()
    {
        if (GameManager.Instance is not { GameHasStarted: true })
            return;
        UpdateStates(Human.manaPoints, Human.spellsCastingEnabled);
        PlayReadyAnimations();
        MoveFeedbackText();
    }

    private void AddArtefactButton(PlayerManager human)
    {
        var artefacts = human.GetActiveArtefacts().Values;
        if (artefacts.Count > 1)
            Log.Warning("More than 1 active artefact found! Will take only first of them.");
        if (artefacts.FirstOrDefault() is not { } artefact)
            return;
        m_artefactButton = m_artefactCardPrefab.Instantiate(m_artefactCardContainer.Object);
        m_artefactButton.Setup(artefact, this);
        m_artefactButton.frozenEffect.buttonIndex = m_spellButtons.Count;
    }

    private void UpdateStates(float mana, bool enabled)
    {
        m_artefactButton?.frozenEffect.SetFrozen(!enabled);
        foreach (var button in m_spellButtons.Values)
        {
            button.frozenEffect.SetFrozen(!enabled);
            // A locked button keeps its state whatever the mana; it would look usable otherwise.
            if (button.state == SpellButton.State.Locked)
                continue;
            // Frozen goes before lack of mana. Mana equal to the cost is enough: at a cost of 5,
            // 4.9 gives NotEnoughMana and 5 gives Ready.
            button.state = !enabled ? SpellButton.State.Frozen
                : mana < button.castCost ? SpellButton.State.NotEnoughMana
                : SpellButton.State.Ready;
        }
    }

    private void PlayReadyAnimations()
    {
        if (m_btnAnimatorList.Count == 0)
            return;
        m_btnAnimTimer += Time.Delta;
        if (m_btnAnimTimer < m_delayBewteenBtnAnimations)
            return;
        m_btnAnimatorList[0].SetBool("Ready", true);
        m_btnAnimatorList.RemoveAt(0);
        m_btnAnimTimer = 0;
    }
}
