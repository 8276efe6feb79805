namespace Mirelo;

public enum TooltipTargetDirection { Left, Right, Top, Bottom }

/// <summary>A speech bubble with a word of advice.</summary>
public class Tooltip : Component
{
    public TooltipTargetDirection m_targetDirection;

    /// <summary>An arrow for each direction, in their order.</summary>
    public List<SceneObject> m_arrowContainers = [];
    public Label m_caption = null!;

    public void SetDirection(TooltipTargetDirection direction)
    {
        for (var i = 0; i < m_arrowContainers.Count; i++)
            m_arrowContainers[i].SetActive(i == (int)direction);
    }

    public void SetCaption(string identifier) => m_caption.Say(identifier);

    protected override void OnCreated() => SetDirection(m_targetDirection);
}
