namespace Mirelo;

/// <summary>What a carousel shows in each of its places; on the root of the item's template.</summary>
public abstract class CarouselItem : Component
{
    /// <summary>Its place in the carousel, from the left.</summary>
    public int index { get; set; }

    public abstract void OnAddedToCarousel(Carousel carousel);

    /// <summary>The carousel has come to rest with this one in the middle.</summary>
    public abstract void OnAnimationFinishedSelected();
}

/// <summary>The place of one item. Out of view it isn't drawn.</summary>
public class CarouselItemContainer : Component
{
    public CanvasGroup m_canvasGroup = null!;

    public UiRect Rect => Object.UiRect!;

    public void CullingShow() => m_canvasGroup.Alpha = 1;

    public void CullingHide() => m_canvasGroup.Alpha = 0;
}
