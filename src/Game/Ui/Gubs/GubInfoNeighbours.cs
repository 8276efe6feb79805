/*
 * Lets the player leaf from one Gub's page to the one beside it. On start a button works out the
 * sorted order, finds the shown Gub in it and moves by Direction. A finished press names the new
 * Gub first and then loads the current scene again.
 */
namespace Mirelo;

/// <summary>Turns the page to the next Gub in the order of the collection; hidden where there is none.</summary>
public abstract class GubInfoNeighbourButton : Component
{
    public AnimatedButton button = null!;
    public GubInfoScreen infoScreen = null!;

    protected abstract int Direction { get; }

    protected override void OnStart()
    {
        var gubs = MetagameInfo.Instance.GubsData;
        var order = new GubCarouselSortCommand(gubs.GetGubsCount()).Execute().Select(gubs.GetGubRaceIdByIndex).ToList();
        var place = order.IndexOf(infoScreen.GubRaceID) + Direction;
        // Of five Gubs the last has place 4; its next would be 5, so that button goes.
        if (place < 0 || place >= order.Count)
        {
            Object.SetActive(false);
            return;
        }
        button.AnimationFinished += () =>
        {
            GubInfoScreen.SetOverridedGubId(order[place]);
            Scenes.Load(Scenes.Current.Name);
        };
    }
}

public class NextGubButton : GubInfoNeighbourButton
{
    protected override int Direction => 1;
}

public class PreviousGubButton : GubInfoNeighbourButton
{
    protected override int Direction => -1;
}
