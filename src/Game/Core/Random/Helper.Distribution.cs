namespace Mirelo;

public static partial class Helper
{
    /// <summary>One weighted draw from a map of key to weight; the default value when there is nothing to draw from.</summary>
    public static class Distribution
    {
        /// <summary>Keys without a positive weight never come up while another key has one.</summary>
        public static T? GetRandomButWeight<T>(IReadOnlyDictionary<T, int>? data)
        {
            if (data == null || data.Count == 0)
                return default;
            var drawn = Rng.Range(0, data.Values.Sum(Usable));
            var sum = 0;
            foreach (var (key, weight) in data)
            {
                sum += Usable(weight);
                if (sum > drawn)
                    return key;
            }
            Log.Warning("Something's got wrong with GetRandomButWeight");
            return data.First().Key;
        }

        public static T? GetRandomButWeight<T>(IReadOnlyDictionary<T, float>? data)
        {
            if (data == null || data.Count == 0)
                return default;
            var drawn = Rng.Range(0, data.Values.Sum(Usable));
            var sum = 0f;
            foreach (var (key, weight) in data)
            {
                sum += Usable(weight);
                if (drawn <= sum)
                    return key;
            }
            Log.Warning("Something's got wrong with GetRandomButWeight (float version)");
            return data.First().Key;
        }

        // A configuration row that is missing reads as weight -1, and a negative total has no valid draw.
        private static int Usable(int weight) => System.Math.Max(0, weight);

        private static float Usable(float weight) => MathF.Max(0, weight);
    }
}
