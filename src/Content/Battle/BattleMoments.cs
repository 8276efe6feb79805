namespace Mirelo.Content;

/// <summary>The great moments of a match: the picture shakes, the sky answers, Gubs are beside themselves with joy.</summary>
internal sealed class BattleMoments : Component
{
    private const float StormSeconds = 600;

    private const float CheerPause = 1.5f;

    /// <summary>When many fall at once, one whistle is enough.</summary>
    private const float FallPause = 0.4f;

    /// <summary>As long as a Gub chews.</summary>
    private const float BitePause = 0.45f;

    /// <summary>Rings around the player's own Gubs, which it has to find at first.</summary>
    private static readonly Template s_here = Particles.Moment("Here", root =>
    {
        root.Ring(3.2f, 0.6f, Color.White);
        root.Ring(3.2f, 0.6f, Candy.Gold.Light, delay: 0.25f);
    });

    private bool m_hasBegun;
    private bool m_hasEnded;
    private float m_nextCheer;
    private double m_nextFall;
    private double m_nextBite;

    private static GameManager? Game => GameManager.Instance;

    protected override void OnEnabled()
    {
        this.Hear<SpellCasted>(OnSpell);
        this.Hear<SuddenDeathStarted>(OnSuddenDeath);
        this.Hear<GubFell>(OnFall);
        this.Hear<ShrinkableElementConsumption>(OnBite);
    }

    protected override void OnFrame()
    {
        if (Game is not { GameHasStarted: true } game)
            return;
        if (!m_hasBegun && game.HumanPlayer is { } human)
        {
            m_hasBegun = true;
            Cheer(human);
            foreach (var gub in human.GetAliveGubs())
                s_here.ShowAt(gub.Object.Position, 1);
        }
        if (!game.GameHasEnded)
            return;
        if (!m_hasEnded)
            End();
        m_nextCheer -= Time.Delta;
        if (m_nextCheer > 0)
            return;
        m_nextCheer = CheerPause;
        if (MatchInfo.instance.playersInfos is [var first, ..] && game.GetPlayerManager(first.index) is { } winner)
            Cheer(winner);
    }

    private void End()
    {
        m_hasEnded = true;
        SoundManager.Instance.SoftenMusic();
        if (!MatchInfo.instance.forfeitedGame)
            SoundCue.Play("Battle/End");
    }

    private static void Cheer(PlayerManager player)
    {
        foreach (var gub in player.GetAliveGubs())
            gub.GetVisual.PlayAnimation("unit_cheer", Rng.ForLooks.NextSingle() * 0.2f);
    }

    private static void OnSpell(SpellCasted message)
    {
        // What others blow up is felt only when one sees it.
        if (message.spellID == SpellID.Explosion && Game?.GetPlayerManager(message.playerIndex) is { } caster
            && (caster.playerInfo.human || Camera.Main?.View.Contains(caster.MedianGubsPosition) == true))
            Game.CameraControllerGame?.Shake(0.3f, 50);
    }

    /// <summary>One hears one's own, seen or not.</summary>
    private void OnFall(GubFell message)
    {
        if (message.gub.isUnteamed || !message.gub.playerManager.playerInfo.human || Time.Now < m_nextFall)
            return;
        m_nextFall = Time.Now + FallPause;
        SoundCue.Play("Battle/Fall");
    }

    /// <summary>
    /// Flowers and bugs are heard being eaten only where one sees it, or a far meal would take the sound from a near one. Trees are heard
    /// by the leaves that fly from them.
    /// </summary>
    private void OnBite(ShrinkableElementConsumption message)
    {
        if (message.shrinkableElement is null or Tree || Time.Now < m_nextBite || Camera.Main?.View.Contains(message.shrinkableElement.Object.Position) != true)
            return;
        m_nextBite = Time.Now + BitePause;
        SoundCue.Play("Battle/Munch", message.shrinkableElement.Object.Position);
    }

    private static void OnSuddenDeath(SuddenDeathStarted message)
    {
        Game?.CameraControllerGame?.Shake(0.8f, 35);
        Game?.skyEffects?.MakeSkyDark(StormSeconds);
        SoundCue.Play("Battle/Thunder");
    }
}
