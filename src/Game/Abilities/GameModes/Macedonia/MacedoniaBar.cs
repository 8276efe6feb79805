/*
 * Hands the counts for the left and the right edge to one indicator each. It keeps no count
 * itself, and Show only switches the root object, so the indicators are reset by Clear and not by
 * hiding.
 */
namespace Mirelo;

public interface IMacedoniaBar
{
    void Show(bool show);

    void Clear();

    void SetLeftFruits(int count);

    void SetRightFruits(int count);
}

/// <summary>Tells at both edges of the screen how many fruits wait beyond them.</summary>
public class MacedoniaBar : Component, IMacedoniaBar
{
    public SceneObject m_root = null!;
    public MacedoniaUISideIndicator _leftSideIndicator = null!;
    public MacedoniaUISideIndicator _rightSideIndicator = null!;

    public void Show(bool show) => m_root.SetActive(show);

    public void Clear()
    {
        _leftSideIndicator.Clear();
        _rightSideIndicator.Clear();
    }

    public void SetLeftFruits(int count) => _leftSideIndicator.SetCounterFruits(count);

    public void SetRightFruits(int count) => _rightSideIndicator.SetCounterFruits(count);
}
