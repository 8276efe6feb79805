namespace Mirelo;

/// <summary>A number that runs to its new value instead of jumping there.</summary>
public class CountingLabel : Component
{
    public Label m_text = null!;

    private Tween? m_run;

    public int Value { get; private set; }

    public void Show(int value)
    {
        m_run?.Kill();
        Write(value);
    }

    public void CountTo(int value, float seconds)
    {
        m_run?.Kill();
        m_run = Tween.Value(Value, value, seconds, now => Write((int)MathF.Round(now)), Ease.OutCubic, Object);
    }

    private void Write(int value)
    {
        Value = value;
        m_text.Text = value.ToString();
    }
}
