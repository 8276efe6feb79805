using Engine;

namespace QModules.Outside;

/// <summary>Five stars that reach nobody.</summary>
public sealed class TestReviewPanel : OutsidePanel
{
    /// <summary>How much one sees of a star that wasn't given.</summary>
    public const float Unchosen = 0.25f;

    public Image[] m_stars = [];
    public Button m_submit = null!;

    private Action m_answered = null!;

    public static void Ask(Action answered) => Show<TestReviewPanel>("Outside/ReviewPanel").m_answered = answered;

    public void Choose(int stars)
    {
        for (var i = 0; i < m_stars.Length; i++)
            m_stars[i].Color = i < stars ? Color.White : Color.White.WithAlpha(Unchosen);
        m_submit.Interactable = true;
    }

    public void Finish() => Close(m_answered);

    protected override void GoBack() => Finish();
}
