/*
 * Subscribes a label to the translation of one identifier while the component is enabled.
 * Localization calls Show with the text, and Show writes it to the label and logs a missing
 * translation.
 */
using Engine;

namespace QModules.Localization;

/// <summary>Keeps the label on the same object at the text of an identifier, in whatever language is spoken.</summary>
public class LocalizedText : Component
{
    private string m_identifier = "";
    private bool m_isListening;

    public Label label => field ??= Get<Label>() ?? throw new InvalidOperationException($"'{Object.FullName}' has no label to write on");

    public string identifier
    {
        get => m_identifier;
        set
        {
            // StopListening clears the flag, so it is remembered first. The old identifier must be
            // unsubscribed before it is overwritten, or Show would stay registered under it.
            var wasListening = m_isListening;
            StopListening();
            m_identifier = value;
            if (wasListening)
                StartListening();
        }
    }

    /// <summary>What stands there; a text set here stays until the identifier's text changes.</summary>
    public string text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void OnEnabled() => StartListening();

    protected override void OnDisabled() => StopListening();

    private void StartListening()
    {
        // Set even while the identifier is empty, so that one assigned later subscribes at once.
        m_isListening = true;
        if (m_identifier != "")
            Localization.StartListeningForChanges(m_identifier, Show);
    }

    private void StopListening()
    {
        if (m_isListening && m_identifier != "")
            Localization.StopListeningForChanges(m_identifier, Show);
        m_isListening = false;
    }

    private void Show(string translation)
    {
        text = translation;
        // An unknown identifier is translated as itself, so equal text counts as missing, except
        // in the language named IDENTIFIERS.
        if (translation == m_identifier && Localization.language.name != nameof(DebugMode.IDENTIFIERS))
            LocalizationDebug.LogError($"No translation found for identifier \"{m_identifier}\" of the {GetType().Name} on '{Object.Name}' in scene '{Object.Scene?.Name}'");
    }
}
