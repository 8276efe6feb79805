namespace Engine;

/// <summary>The desktop's clipboard; without a window, one of our own.</summary>
public static class Clipboard
{
    private static string s_text = "";

    internal static Func<string>? Read { get; set; }
    internal static Action<string>? Write { get; set; }

    public static string Text
    {
        get => Read?.Invoke() ?? s_text;
        set
        {
            s_text = value;
            Write?.Invoke(value);
        }
    }
}
