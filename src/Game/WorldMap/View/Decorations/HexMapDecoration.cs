using System.Collections;

namespace Mirelo;

/// <summary>A decoration of the map that lives: after each clip follows another, drawn by weights. It answers when it is pressed.</summary>
public class HexMapDecoration : UiElement, IPointerClick
{
    public ClipPlayer? m_animation;

    /// <summary>Seconds until the first clip, so that equal ones don't move together.</summary>
    public Vector2 m_startAnimationDelayRange = new(0.1f, 0.5f);
    public List<WeightedAnimation> m_startAnimationList = [];

    /// <summary>Every clip that may play needs an entry; one without ends the chain.</summary>
    public List<WeightedAnimationTransition> m_transitionsList = [];

    /// <summary>Plays one of the first clips and nothing else.</summary>
    public bool m_staticAnimations;

    /// <summary>Takes the place of the present clip when the player presses the decoration.</summary>
    public Clip? m_pressedAnimation;

    public MapTouch? m_mapTouch;

    private Dictionary<Clip, List<WeightedAnimation>> m_animationTransitionDict = [];
    private Clip? m_current;
    private float m_anmimTime;
    private float m_timer;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (m_pressedAnimation == null || m_mapTouch is { WasDragged: true })
            return;
        Choose(m_pressedAnimation);
        m_animation?.Play(m_pressedAnimation);
    }

    public static Clip? SelectWeightedAnimation(List<WeightedAnimation> candidates)
    {
        var drawn = Rng.Range(0, candidates.Sum(candidate => candidate.weight));
        foreach (var candidate in candidates)
        {
            drawn -= candidate.weight;
            if (drawn < 0)
                return candidate.clip;
        }
        Log.Error("Dind't find any weighted candidate!");
        return null;
    }

    /// <summary>Pooled, it comes into view again and again, and its clip has stopped each time it went.</summary>
    protected override void OnEnabled()
    {
        if (m_current != null)
            m_animation?.Play(m_current, m_timer / m_anmimTime);
    }

    protected override void OnStart()
    {
        if (m_animation == null)
            return;
        if (m_staticAnimations)
        {
            Choose(SelectWeightedAnimation(m_startAnimationList));
            m_animation.Play(m_current);
            return;
        }
        foreach (var transition in m_transitionsList)
            m_animationTransitionDict[transition.originClip] = transition.nextClipList;
        Run(StartAnimation());
    }

    protected override void OnFrame()
    {
        if (m_animation == null || m_staticAnimations || m_current == null)
            return;
        m_timer += Time.Delta;
        if (m_timer < m_anmimTime)
            return;
        m_animation.Stop();
        Choose(m_animationTransitionDict.TryGetValue(m_current, out var next) ? SelectWeightedAnimation(next) : null);
        m_animation.Play(m_current);
    }

    /// <summary>The time of the first clip runs while it waits.</summary>
    private IEnumerator StartAnimation()
    {
        Choose(SelectWeightedAnimation(m_startAnimationList));
        yield return Wait.Seconds(Rng.Range(m_startAnimationDelayRange.X, m_startAnimationDelayRange.Y));
        m_animation!.Play(m_current);
    }

    private void Choose(Clip? clip) => (m_current, m_anmimTime, m_timer) = (clip, clip?.Length ?? 0, 0);

    public record WeightedAnimation(Clip clip, int weight);

    public record WeightedAnimationTransition(Clip originClip, List<WeightedAnimation> nextClipList);
}
