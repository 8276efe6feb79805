namespace Mirelo.Content;

/// <summary>What the player sees first, read from the files while there is no window yet.</summary>
public static class FirstPicture
{
    public static void ReadAhead()
    {
        try
        {
            Parallel.Invoke(
                () => Resources.Load<Sprite>(BootScenes.Background)?.ReadAhead(),
                () => Resources.Load<Sprite>(BootScenes.Logo)?.ReadAhead(),
                TitleCast.ReadAhead);
        }
        catch (AggregateException error)
        {
            // The game starts without a picture that is damaged, too.
            Log.Error($"The first picture can't be read ahead: {error.InnerException}");
        }
    }
}
