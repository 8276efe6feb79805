using System.Collections;

namespace Mirelo;

/// <summary>
/// Leads the player through a battle of the tutorial. It is made together with the stage's arena and lives until the battle ends,
/// which completes the stage, whoever won. At first no spell may be cast.
/// </summary>
public partial class BaseTutorialBattleProcessor : BaseTutorialProcessor
{
    private readonly HashSet<SpellID> m_enabledSpells = [];
    private GameManager? m_battle;

    protected static GameManager Game => GameManager.Instance!;

    public override void Init()
    {
        m_enabledSpells.Clear();
        base.Init();
    }

    /// <summary>Who left the battle before its end begins it anew. Another battle may have taken its place at once.</summary>
    protected override void OnFrame()
    {
        if (m_battle == null && GameHasStarted())
            m_battle = GameManager.Instance;
        if (m_battle == null || m_battle.IsAlive())
            return;
        StopScript();
        // It points at what has gone, in this frame too.
        Object.SetActive(false);
        Object.Destroy();
    }

    public bool IsEnabledForTutorial(SpellID spellId) => m_enabledSpells.Contains(spellId);

    public void EnableSpell(SpellID spellId) => m_enabledSpells.Add(spellId);

    public void DisableSpell(SpellID spellId) => m_enabledSpells.Remove(spellId);

    public void EnableAllSpells() => m_enabledSpells.UnionWith(Enum.GetValues<SpellID>());

    public void DisableAllSpells() => m_enabledSpells.Clear();

    public static bool GameHasStarted() =>
        GUIManager.instance.IsAlive() && GameManager.Instance is { IsDestroyed: false, GameHasStarted: true } && CameraControllerGame.Instance.IsAlive();

    public IEnumerator WaitForGameStart()
    {
        while (!GameHasStarted())
            yield return null;
    }

    public void CameraLock(bool locked) => CameraControllerGame.Instance?.SetControlsBlocked(locked);

    /// <summary>Until the player has cast this spell nothing else can be cast, and the Gub that is pointed at doesn't multiply.</summary>
    public IEnumerator LaunchFingerAnimationAndWaitForSpellCasted(SpellID spellId)
    {
        var isCast = false;
        DisableAllSpells();
        EnableSpell(spellId);
        void OnCast(SpellCasted message) => isCast |= message.playerIndex == 0 && message.spellID == spellId;
        EventManager.Instance.AddListener<SpellCasted>(OnCast);
        try
        {
            // The Gub may be eaten meanwhile; then the finger points at another one.
            while (!isCast && GameManager.Instance?.HumanPlayer?.FirstGub is { } gub)
            {
                gub.ToggleNoHealthGrowth(true);
                // The finger locks the view, which the player may have moved away from the Gub behind a popup.
                if (CameraControllerGame.Instance.OrNull() is { } camera)
                    camera.AnimateTo(new Vector2(gub.XCoord, camera.HeightToSee(gub.Object.Position.Y)), useCurve: true);
                yield return LaunchFingerAnimation(GUIManager.instance!.GetSpellButton(spellId), gub.Object, () => isCast, useTutorialCanvas: false);
                gub.OrNull()?.ToggleNoHealthGrowth(false);
                yield return null;
            }
        }
        finally
        {
            EventManager.Instance.RemoveListener<SpellCasted>(OnCast);
            EnableAllSpells();
        }
    }

    /// <summary>The battle is over, whoever won.</summary>
    public void OnPlayerWin()
    {
        StopScript();
        Complete();
    }
}
