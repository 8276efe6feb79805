namespace Mirelo.Content;

/// <summary>The great moments of a match: the picture shakes, the sky answers.</summary>
internal sealed class BattleMoments : Component
{
    private const float StormSeconds = 600;

    private static GameManager? Game => GameManager.Instance;

    protected override void OnEnabled()
    {
        EventManager.Instance.AddListener<SpellCasted>(OnSpell);
        EventManager.Instance.AddListener<SuddenDeathStarted>(OnSuddenDeath);
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveListener<SpellCasted>(OnSpell);
        EventManager.Instance.RemoveListener<SuddenDeathStarted>(OnSuddenDeath);
    }

    private static void OnSpell(SpellCasted message)
    {
        // What others blow up is felt only when one sees it.
        if (message.spellID == SpellID.Explosion && Game?.GetPlayerManager(message.playerIndex) is { } caster
            && (caster.playerInfo.human || Camera.Main?.View.Contains(caster.MedianGubsPosition) == true))
            Game.CameraControllerGame?.Shake(0.3f, 50);
    }

    private static void OnSuddenDeath(SuddenDeathStarted message)
    {
        Game?.CameraControllerGame?.Shake(0.8f, 35);
        Game?.skyEffects?.MakeSkyDark(StormSeconds);
        SoundCue.Play("Battle/Thunder");
    }
}
