/*
 * Lays two bars of one size over each other and hands both, with their labels, to a GubShardsBar
 * on the group.
 */
namespace Mirelo.Content;

public static class ShardsBars
{
    /// <summary>Blue while shards are missing, green when the next level can be had.</summary>
    public static GubShardsBar AddShardsBar(this EngineObject parent, float width, float height = 52, bool alwaysShowsAmount = true)
    {
        var group = parent.AddRect("Shards bar").Size(width, height);
        return group.Object.Add<GubShardsBar>(bar =>
        {
            bar.m_value = group.AddBar(Candy.Sky, width, height);
            bar.m_text = bar.m_value.GetInChildren<Label>()!;
            var full = group.AddBar(Candy.Leaf, width, height).Named("Full");
            // This bar stays filled to its end, as it stands for the complete state; the blue one
            // has the changing value.
            full.Value = 1;
            bar.m_fullBar = full.Object;
            bar.m_fullBarText = full.GetInChildren<Label>();
            bar.m_alwaysShowShardsAmount = alwaysShowsAmount;
        });
    }
}
