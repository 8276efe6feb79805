using System.Collections;

namespace Mirelo.Bench;

/// <summary>
/// Plays as a sensible person would who has understood the game but does nothing clever: looks for the place where a
/// spell brings most for its mana, saves up for it, aims and casts.
/// </summary>
internal sealed class MatchHuman : Component
{
    private const float EnemyNear = 2.5f;
    private const float Touching = 0.9f;
    private const float OneSize = 0.25f;

    /// <summary>What a cast has to bring for a point of mana; less isn't worth the while.</summary>
    private const float WorthIt = 0.3f;

    private PlayerManager m_player = null!;

    private readonly record struct Idea(SpellID Spell, Vector2 Place, float Worth);

    protected override void OnStart()
    {
        m_player = Get<PlayerManager>()!;
        Run(Play());
    }

    private IEnumerator Play()
    {
        while (GameManager.Instance is { GameHasEnded: false })
        {
            yield return Wait.Seconds(Rng.Range(0.3f, 0.8f));
            var idea = FindBestIdea();
            if (idea.Worth < WorthIt || m_player.manaPoints < m_player.playerConfiguration.GetSpellManaCost(idea.Spell))
                continue;
            m_player.beingCastedSpell = idea.Spell;
            var circle = m_player.GetPlayerSpellCircle(idea.Spell, idea.Place, 1)!;
            yield return Wait.Seconds(Rng.Range(0.4f, 0.7f));
            m_player.CastSpell(idea.Spell, circle.Object.Position, circle.Object.LocalScale.X);
            circle.Hide();
        }
    }

    private Idea FindBestIdea()
    {
        var enemies = GameManager.Instance!.GetEnemyList().SelectMany(enemy => enemy.GetAliveGubs()).ToList();
        var best = new Idea();
        foreach (var spell in m_player.playerConfiguration.GetSpellIds())
        {
            var radius = m_player.playerConfiguration.GetSpellCastRadius(spell);
            var cost = MathF.Max(1, m_player.playerConfiguration.GetSpellManaCost(spell));
            foreach (var center in m_player.GetAliveGubs())
            {
                var place = center.Object.Position;
                var worth = m_player.GetAliveGubs().Where(gub => Vector2.Distance(gub.Object.Position, place) < radius)
                    .Sum(gub => WorthOf(spell, gub, enemies)) / cost;
                if (worth > best.Worth)
                    best = new Idea(spell, place, worth);
            }
        }
        return best;
    }

    /// <summary>In Gubs won.</summary>
    private static float WorthOf(SpellID spell, Gub gub, List<Gub> enemies) => spell switch
    {
        SpellID.Offspring => 1,
        SpellID.Subdivide => gub.sizeLevel * gub.playerManager.playerConfiguration.GetSubdivideSpellMultipler() - 1,
        // Whoever has no children by a spell makes giants.
        SpellID.Grow => (gub.playerManager.HasSpell(SpellID.Offspring) ? 0.1f : 0.25f) + enemies.Count(enemy => Vector2.Distance(enemy.Object.Position, gub.Object.Position) < Touching
            && gub.sizeFactor - enemy.sizeFactor is >= 0 and < OneSize),
        SpellID.Explosion or SpellID.Jump => IsMet(gub, enemies, lead: -0.1f) ? 0.8f : 0,
        SpellID.Attract => IsMet(gub, enemies, lead: 2) && !IsMet(gub, enemies, lead: 0.1f) ? 1 : 0,
        // What brings no Gubs only helps against enemies, so nobody casts it over and over on a family in peace.
        _ => IsMet(gub, enemies, lead: 0.25f) ? 0.05f : 0,
    };

    /// <summary>By an enemy that is no more than so much smaller.</summary>
    private static bool IsMet(Gub gub, List<Gub> enemies, float lead) =>
        enemies.Exists(enemy => Vector2.Distance(enemy.Object.Position, gub.Object.Position) < EnemyNear && gub.sizeFactor - enemy.sizeFactor < lead);
}
