/*
 * Shows a line of text that is fixed or comes from a getter. A fixed text is written at start; a
 * getter is asked again on each frame, and the label is assigned only when the text differs.
 */
namespace Mirelo;

public interface ILabel;

public class DefaultLabel : Component, ILabel
{
    public Label m_text = null!;

    private string m_initialText = "";
    private Func<string?>? m_textGetter;

    public DefaultLabel SetText(string text)
    {
        m_initialText = text;
        return this;
    }

    public DefaultLabel SetText(Func<string?> textGetter)
    {
        m_textGetter = textGetter;
        return this;
    }

    protected override void OnStart() => Show();

    protected override void OnFrame()
    {
        if (m_textGetter != null)
            Show();
    }

    private void Show()
    {
        // A null from the getter brings the fixed text back.
        var text = m_textGetter?.Invoke() ?? m_initialText;
        if (text != m_text.Text)
            m_text.Text = text;
    }
}
