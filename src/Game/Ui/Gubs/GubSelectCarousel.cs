/*
 * Sorts the collection with GubCarouselSortCommand and gives each carousel item its card: the
 * item's index goes through the sorter to a race.
 */
namespace Mirelo;

/// <summary>The carousel of the player's collection.</summary>
public class GubSelectCarousel : Carousel
{
    protected override void InitElementSort() => m_sorter = new GubCarouselSortCommand(RealItems).Execute();
}

public class GubCardCarouselProxy : CarouselItem
{
    public GubSelectionCard m_card = null!;

    private Carousel m_carousel = null!;

    public Carousel GetCarousel => m_carousel;

    public override void OnAddedToCarousel(Carousel carousel)
    {
        // Must be set before the card's Setup, which asks it for the selected index.
        m_carousel = carousel;
        m_card.Setup(MetagameInfo.Instance.GubsData.GetGubRaceIdByIndex(carousel.GetSorterIdByIndex(index)), this);
    }

    public override void OnAnimationFinishedSelected() => m_card.Greet();
}
