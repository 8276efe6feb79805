namespace Mirelo.Content;

/// <summary>Lets one hear every spell where it is cast; those of others are softer by their distance.</summary>
internal sealed class SpellSounds : Component
{
    protected override void OnEnabled() => this.Hear<SpellCasted>(Play);

    private static void Play(SpellCasted message)
    {
        var caster = GameManager.Instance?.GetPlayerManager(message.playerIndex);
        SoundCue.Play("Battle/" + SoundOf(message.spellID), caster is { playerInfo.human: false } ? caster.MedianGubsPosition : null);
    }

    private static string SoundOf(SpellID spell) => spell switch
    {
        SpellID.Grow => "SpellGrow",
        SpellID.Shrink => "SpellShrink",
        SpellID.Explosion => "Explosion",
        SpellID.Jump => "Jump",
        _ => "SpellCast",
    };
}
