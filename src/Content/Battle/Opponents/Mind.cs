namespace Mirelo.Content;

/// <summary>
/// What a computer player thinks of each spell and active artefact: a few points to begin with, and senses that add or
/// take some. What ends above 0 may be cast; the more points, the more often.
/// </summary>
internal sealed class Mind
{
    private readonly Dictionary<SpellID, Thought> m_spells = [];
    private readonly Dictionary<string, Thought> m_artefacts = [];

    private sealed record Thought(float Start, Sense[] Senses);

    public Mind()
    {
    }

    /// <summary>Begins as a copy of another one.</summary>
    public Mind(Mind other)
    {
        m_spells = new(other.m_spells);
        m_artefacts = new(other.m_artefacts);
    }

    public Mind Spell(SpellID spell, float start, params Sense[] senses)
    {
        m_spells[spell] = new Thought(start, senses);
        return this;
    }

    public Mind Artefact(string artefact, float start, params Sense[] senses)
    {
        m_artefacts[artefact] = new Thought(start, senses);
        return this;
    }

    /// <summary>Thinks more of a spell, or less, and looks at more before it casts it.</summary>
    public Mind More(SpellID spell, float points, params Sense[] senses)
    {
        var thought = m_spells[spell];
        return Spell(spell, thought.Start + points, [.. thought.Senses, .. senses]);
    }

    public Template<AIAgent> Build(string name) => new(name, root =>
    {
        var agent = root.Add<AIAgent>();
        foreach (var (spell, thought) in m_spells)
            agent.m_spellCastDecisionEvaluators.Add(new() { spell = spell, decisionEvaluator = AddEvaluator(root, $"{spell}", thought, avoidsHarm: !IsHarmless(spell)) });
        foreach (var (artefact, thought) in m_artefacts)
            agent.m_artefactCastDecisionEvaluators.Add(new() { artefactId = artefact, decisionEvaluator = AddEvaluator(root, artefact, thought, avoidsHarm: true) });
    });

    /// <summary>Good wherever it is cast.</summary>
    private static bool IsHarmless(SpellID spell) => spell is SpellID.Offspring or SpellID.Impulse or SpellID.Grow or SpellID.Slide or SpellID.Subdivide;

    private static DecisionEvaluator AddEvaluator(SceneObject root, string name, Thought thought, bool avoidsHarm)
    {
        var holder = new SceneObject(name, root);
        return holder.Add<DecisionEvaluator>(evaluator =>
        {
            evaluator.m_valuedSensors = [.. thought.Senses.Select(sense => sense.AddTo(holder)), holder.Add<Slips>(slips => slips.AvoidsHarm = avoidsHarm)];
            evaluator.m_aggressiveBaseValue = thought.Start + Temperament.Aggressive.Whim;
            evaluator.m_passiveBaseValue = thought.Start + Temperament.Passive.Whim;
            evaluator.m_mixedBaseValue = thought.Start + Temperament.Mixed.Whim;
        });
    }
}
