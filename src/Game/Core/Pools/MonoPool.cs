namespace Mirelo;

/// <summary>
/// A pool of scene objects made from a template. Free ones lie inactive under the container; a taken one is active
/// under the parent it was taken for. Call <see cref="Setup"/> before Init, and <see cref="Clear"/> at the end.
/// </summary>
public class MonoPool<T> : BaseObjectPool<T> where T : Component
{
    private SceneObject m_poolContainer = null!;
    private Template<T> m_template = null!;

    public SceneObject PoolContainer => m_poolContainer;

    public void Setup(SceneObject poolContainer, Template<T> template)
    {
        m_poolContainer = poolContainer;
        m_template = template;
    }

    public T? GetFreeElement(SceneObject goToContainer)
    {
        var element = GetFreeElement();
        if (element == null)
            return null;
        element.Object.SetParent(goToContainer);
        element.Object.SetActive(true);
        return element;
    }

    public override void ReturnElement(T obj)
    {
        base.ReturnElement(obj);
        obj.Object.SetActive(false);
        obj.Object.SetParent(m_poolContainer);
    }

    /// <summary>Destroys every instance, handed out or not.</summary>
    public void Clear()
    {
        foreach (var element in UsedElements.Concat(FreeElements))
            if (element.IsAlive())
                element.Object.Destroy();
        UsedElements.Clear();
        FreeElements.Clear();
    }

    protected override T? Create()
    {
        var element = m_template.Instantiate(m_poolContainer);
        element.Object.SetActive(false);
        return element;
    }
}
