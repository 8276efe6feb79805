/*
 * Keeps components sorted by FrameOrder and calls those that have started. While Raise runs,
 * positions stay fixed: Add parks newcomers aside, Remove leaves a null, and TakeChanges settles
 * both after the loop.
 */
namespace Engine;

/// <summary>The components that want one frame callback, in order; they may join and leave while it runs.</summary>
internal sealed class CallbackList(Callback callback)
{
    private readonly List<Component?> m_items = [];
    private readonly List<Component> m_joined = [];
    private bool m_hasHoles;
    private bool m_isRunning;

    public void Add(Component component)
    {
        if (m_isRunning)
            m_joined.Add(component);
        else
            Insert(component);
    }

    public void Remove(Component component)
    {
        if (m_joined.Remove(component))
            return;
        var index = m_items.IndexOf(component);
        if (index < 0)
            return;
        if (!m_isRunning)
        {
            m_items.RemoveAt(index);
            return;
        }
        // Taking it out would shift the later ones under the index of Raise, and one would miss
        // its turn.
        m_items[index] = null;
        m_hasHoles = true;
    }

    public void Raise()
    {
        m_isRunning = true;
        // What was born in this frame has its start before it.
        for (var i = 0; i < m_items.Count; i++)
            if (m_items[i] is { Stage: LifeStage.Started } component)
                component.Call(callback);
        m_isRunning = false;
        TakeChanges();
    }

    public void Clear()
    {
        m_items.Clear();
        m_joined.Clear();
        m_isRunning = false;
    }

    private void TakeChanges()
    {
        // Holes must go before the newcomers come in, since Insert reads the FrameOrder of its
        // neighbours.
        if (m_hasHoles)
            m_items.RemoveAll(item => item == null);
        m_hasHoles = false;
        foreach (var component in m_joined)
            Insert(component);
        m_joined.Clear();
    }

    private void Insert(Component component)
    {
        var index = m_items.Count;
        // Stops behind equal orders, so they keep their order of joining: a 0 put into -1, 0, 5
        // lands before the 5.
        while (index > 0 && m_items[index - 1]!.FrameOrder > component.FrameOrder)
            index--;
        m_items.Insert(index, component);
    }
}
