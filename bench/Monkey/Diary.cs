namespace Mirelo.Bench;

/// <summary>What was done and what came of it, in order.</summary>
/// <param name="isLoud">Prints everything at once.</param>
internal sealed class Diary(bool isLoud)
{
    private const int Remembered = 14;

    private readonly Queue<string> m_last = [];
    private string m_what = "";

    /// <summary>The last of what hasn't been asked for yet.</summary>
    public List<string> TakeLast()
    {
        var last = m_last.ToList();
        m_last.Clear();
        return last;
    }

    /// <summary>Done again and again, it counts once.</summary>
    public void Write(string what)
    {
        if (what == m_what)
            return;
        m_what = what;
        var line = $"{Time.Now,8:0.00} {Scenes.Current.Name}: {what}";
        m_last.Enqueue(line);
        if (m_last.Count > Remembered)
            m_last.Dequeue();
        if (isLoud)
            Console.WriteLine(line);
    }
}
