namespace Mirelo.Content;

/// <summary>What the player sees first, read from the files while there is no window yet.</summary>
public static class FirstPicture
{
    public static void ReadAhead() => Parallel.Invoke(
        () => Resources.Load<Sprite>(BootScenes.Background)?.ReadAhead(),
        () => Resources.Load<Sprite>(BootScenes.Logo)?.ReadAhead(),
        TitleCast.ReadAhead);
}
