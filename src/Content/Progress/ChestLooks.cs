/*
 * Finds the chest sprites by the last part of their path. That part has to be unique, because
 * ToDictionary throws on a duplicate.
 */
namespace Mirelo.Content;

internal static class ChestLooks
{
    [Asset("Settings/GachaSettings")]
    public static GachaItemVisualSettings Make() => new()
    {
        m_gachaIcons = Resources.PathsIn("Pictures/Chests").ToDictionary(
            path => path[(path.LastIndexOf('/') + 1)..], path => Resources.Require<Sprite>(path)),
    };
}
