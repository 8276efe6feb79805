namespace Engine;

/// <summary>The names of the drawing layers of the world, from back to front.</summary>
public static class SortingLayers
{
    private static readonly List<string> s_names = ["Default"];

    /// <summary>Sets the order once, before anything is drawn.</summary>
    public static void Define(params string[] fromBackToFront)
    {
        s_names.Clear();
        s_names.AddRange(fromBackToFront);
        if (!s_names.Contains("Default"))
            s_names.Add("Default");
    }

    internal static int RankOf(string name)
    {
        var rank = s_names.IndexOf(name);
        if (rank >= 0)
            return rank;
        Log.Warning($"There is no sorting layer '{name}'; it comes to the front");
        s_names.Add(name);
        return s_names.Count - 1;
    }
}
