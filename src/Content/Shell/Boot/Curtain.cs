/*
 * Carries the loading picture over a change of scene. Add paints a hidden cloth in the loading
 * scene and keeps its canvas alive; OnFrame waits until another scene is current, then shows the
 * cloth, lifts it and destroys the object. IsCurtainDown is true for just as long as the component
 * lives.
 */
namespace Mirelo.Content;

/// <summary>The picture of the loading screen goes on into the next scene, hangs there for a moment and rises.</summary>
internal sealed class Curtain : Component
{
    private const float Duration = 0.55f;
    private const float LongestStep = 1 / 30f;
    private const float Fringe = 88;

    private UiRect m_cloth = null!;
    private Scene m_loading = null!;
    private float m_time;

    public static void Add(Scene loading, Action<UiRect> paint)
    {
        var canvas = loading.Add("Curtain").Add<Canvas>(canvas => canvas.Order = CanvasOrder.Curtain);
        var cloth = canvas.AddRect("Cloth").Fill();
        cloth.AddImage("Pictures/Scenery/Meadow/GroundEdge").FillWidth(Anchor.Bottom, Fringe, y: -Fringe + 14).Tiled = true;
        paint(cloth);
        cloth.Object.SetActive(false);
        canvas.Object.Add<Curtain>(curtain => (curtain.m_cloth, curtain.m_loading) = (cloth, loading));
        canvas.Object.KeepAcrossScenes();
    }

    protected override void OnCreated() => LoadingController.Instance.IsCurtainDown = true;

    protected override void OnDestroyed() => LoadingController.Instance.IsCurtainDown = false;

    protected override void OnFrame()
    {
        if (Scenes.Current == m_loading)
            return;
        // The first frames of a scene are long.
        m_time += MathF.Min(Time.UnscaledDelta, LongestStep);
        m_cloth.Object.SetActive(true);
        // Rises by its height plus the fringe, which hangs below the cloth and must leave the
        // screen too.
        m_cloth.AnchoredPosition = new Vector2(0, Ease.InCubic(MathF.Min(1, m_time / Duration)) * (m_cloth.Size.Y + Fringe));
        if (m_time > Duration)
            Object.Destroy();
    }
}
