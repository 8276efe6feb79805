/*
 * Gives the children equal shares of the width, keeps their heights and centres each of them in
 * the height of the row.
 */
namespace Mirelo.Content;

/// <summary>Children side by side, all of the same width.</summary>
internal sealed class EvenRow : LayoutGroup
{
    public float Spacing { get; set; }

    protected override void AddSettings(ref HashCode state) => state.Add(Spacing);

    protected override Vector2 Measure(List<UiRect> items) => new(Room.X, items.Count == 0 ? 0 : items.Max(item => item.Size.Y));

    protected override void Place(List<UiRect> items)
    {
        // Three children in 316 with a spacing of 8 get (316 - 16) / 3 = 100 each, at 0, 108 and
        // 216. Max guards the division when there are none.
        var width = (Room.X - Spacing * (items.Count - 1)) / Math.Max(1, items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Size = items[i].Size with { X = width };
            PutAt(items[i], new Vector2(i * (width + Spacing), (Room.Y - items[i].Size.Y) / 2));
        }
    }
}
