namespace Mirelo;

public static partial class Helper
{
    public static class Math
    {
        /// <summary>The area within a closed outline, whichever way it runs.</summary>
        public static float CalculateArea(Vector2[] points)
        {
            var sum = 0f;
            for (var i = 0; i < points.Length; i++)
            {
                var next = points[(i + 1) % points.Length];
                sum += points[i].X * next.Y - next.X * points[i].Y;
            }
            return MathF.Abs(sum) * 0.5f;
        }
    }
}
