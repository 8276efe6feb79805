namespace Mirelo;

public static partial class Extension
{
    /// <summary>Turns an object, on top of its present rotation, by the angle from up to the target.</summary>
    public static void LookAt2D(this SceneObject me, Vector2 target, Vector2 up)
    {
        var direction = target - me.Position;
        var angle = Angle(up, direction);
        var isClockwise = Angle(up, new Vector2(-direction.Y, direction.X)) < 90;
        me.Rotation += isClockwise ? -angle : angle;
    }

    public static void LookAt2D(this SceneObject me, SceneObject target, Vector2 up) => me.LookAt2D(target.Position, up);

    private static float Angle(Vector2 a, Vector2 b)
    {
        var lengths = a.Length() * b.Length();
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector2.Dot(a, b) / lengths, -1, 1)) * (180 / MathF.PI);
    }
}
