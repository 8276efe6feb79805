namespace Mirelo;

/// <summary>The title of a group in the list of artefacts.</summary>
public class ArtefactGroupVisual : Component
{
    public Label m_localizedText = null!;

    public void Init(string textId) => m_localizedText.Say(textId);
}
