namespace Mirelo;

/// <summary>The picture that stands while the game loads, with a bar that always moves a little.</summary>
public class LoadingScreenTransition : Component
{
    private const float BarSpeed = 4;

    /// <summary>Shown during the first loading; later ones keep the picture that the scene has.</summary>
    public Sprite? m_splashSprite;

    public Image m_loadingImage = null!;
    public SceneObject m_gubAnimationObj = null!;

    public Slider? m_progressBar;

    /// <summary>A developer's switch: each point of the loading leaves a mark on the screen, named after it.</summary>
    public bool m_useVisualDebug;

    public SceneObject m_visualDebugContainer = null!;
    public Template m_visualDebugImage = null!;

    private string m_name = "";
    private int m_debugCounter;
    private float m_progress;
    private float m_shownProgress;

    public void Init(bool isLoading, bool notSplash, string name)
    {
        m_gubAnimationObj.SetActive(isLoading);
        m_visualDebugContainer.SetActive(m_useVisualDebug);
        m_name = name;
        if (!notSplash)
            m_loadingImage.Sprite = isLoading ? m_splashSprite : null;
        FillBar();
    }

    public void AddLoadingDebug(string pointName)
    {
        var text = $"{pointName}_{m_name}_{m_debugCounter++}";
        if (m_useVisualDebug)
            m_visualDebugImage.Instantiate(m_visualDebugContainer).Name = text;
    }

    public void ShowProgress(float share) => m_progress = MathF.Max(m_progress, share);

    protected override void OnFrame()
    {
        // Glides towards the goal and creeps on a little where a step takes long, but never reaches the end by itself.
        var goal = MathF.Min(1, m_progress + (1 - m_progress) * 0.05f);
        m_shownProgress += (goal - m_shownProgress) * MathF.Min(1, Time.UnscaledDelta * BarSpeed);
        FillBar();
    }

    private void FillBar()
    {
        if (m_progressBar != null)
            m_progressBar.Value = m_shownProgress;
    }
}
