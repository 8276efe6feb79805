/*
 * Joins two translations with a fixed text between them. The label is given a function instead of
 * a finished string, and each enabling sets it again.
 */
namespace Mirelo;

/// <summary>Two texts of the localization in one label.</summary>
public class ConcatenatedTranslatedTexts : Component
{
    public Label? m_text;
    public string m_identifier_text_1 = "";
    public string m_identifier_text_2 = "";
    public string m_inbetween_text = "";

    public void UpdateText() => m_text?.Word(() =>
        Localization.GetTranslation(m_identifier_text_1) + m_inbetween_text + Localization.GetTranslation(m_identifier_text_2));

    protected override void OnEnabled() => UpdateText();
}
