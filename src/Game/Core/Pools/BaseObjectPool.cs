namespace Mirelo;

/// <summary>
/// Recycles what appears and disappears often. Call <see cref="Init"/> first; take with GetFreeElement and give each
/// element back exactly once. Subclasses say in <see cref="Create"/> how one is made; null there is skipped.
/// </summary>
public class BaseObjectPool<T> : Component where T : class
{
    protected int StartSize { get; set; }

    protected int IncrementAmount { get; set; }

    protected int MaxIncrementAmount { get; set; }

    /// <summary>Handed out and not yet returned, in hand-out order.</summary>
    protected List<T> UsedElements { get; set; } = [];

    /// <summary>Ready to be handed out from the front; returned ones go to the back.</summary>
    protected List<T> FreeElements { get; set; } = [];

    public void Init(int startSize, int incrementAmount, int maxIncrementAmount)
    {
        FreeElements.Clear();
        StartSize = startSize;
        IncrementAmount = incrementAmount;
        MaxIncrementAmount = maxIncrementAmount;
        Grow(startSize);
    }

    /// <summary>Grows a dry pool; null when no element could be made.</summary>
    public virtual T? GetFreeElement()
    {
        if (FreeElements.Count == 0)
        {
            // The larger of the two, on purpose: a pool that ran dry once grows in big steps from then on.
            IncrementAmount = Math.Max(IncrementAmount, MaxIncrementAmount);
            Grow(IncrementAmount);
        }
        if (FreeElements.Count == 0)
            return null;
        var element = FreeElements[0];
        FreeElements.RemoveAt(0);
        UsedElements.Add(element);
        return element;
    }

    public virtual void ReturnElement(T obj)
    {
        UsedElements.Remove(obj);
        FreeElements.Add(obj);
    }

    protected virtual T? Create() => throw new NotImplementedException("Create method not implemneted!");

    private void Grow(int amount)
    {
        for (var i = 0; i < amount; i++)
            if (Create() is { } element)
                FreeElements.Add(element);
    }
}
