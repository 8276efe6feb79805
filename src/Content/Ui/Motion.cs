namespace Mirelo.Content;

internal static class Motion
{
    /// <summary>Begins as soon as the thing is there.</summary>
    public static ClipPlayer PlayAtOnce(this SceneObject thing, Clip clip) =>
        thing.Add<ClipPlayer>(player => player.PlaysAutomatically = true).Add(clip);
}
