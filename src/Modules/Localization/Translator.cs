using System.Diagnostics.CodeAnalysis;

namespace QModules.Localization;

/// <summary>
/// Knows a text for each identifier. Texts may hold variables, written %NAME%; whoever listens to a text hears of it again
/// when its language or one of its variables changes.
/// </summary>
public class Translator(Language language)
{
    private readonly Dictionary<string, Translation> m_knowledge = [];
    private readonly VariablesManager m_variablesManager = new();
    private string[]? m_cachedKnownIdentifiers;

    public Translator() : this(new Language("None")) { }

    public Translator(string name, string code) : this(new Language(name, code)) { }

    /// <summary>The language whose texts were learnt last.</summary>
    public Language language { get; set; } = language;

    public string[] knownIdentifiers => m_cachedKnownIdentifiers ??= [.. m_knowledge.Keys];

    public void Learn(string? identifier, string? meaning) => Learn(identifier, meaning, meaning);

    /// <summary>The source stays what an identifier was first learnt with.</summary>
    public void Learn(string? identifier, string? source, string? meaning)
    {
        if (identifier == null || meaning == null)
            return;
        if (!m_knowledge.TryGetValue(identifier, out var translation))
        {
            m_knowledge[identifier] = translation = new Translation(identifier, source ?? identifier, m_variablesManager);
            m_cachedKnownIdentifiers = null;
        }
        translation.ChangeMeaning(meaning);
    }

    /// <summary>An identifier that isn't known stands for itself.</summary>
    public string Translate(string identifier) => KnowsIdentifier(identifier, out var translation) ? translation.meaning : identifier;

    public string GetSource(string identifier) => KnowsIdentifier(identifier, out var translation) ? translation.source : identifier;

    /// <summary>True when the value is another one than before.</summary>
    public bool SetVariable(string? name, string? value)
    {
        if (name == null || value == null || m_variablesManager.Get(name) is var variable && variable.value == value)
            return false;
        variable.value = value;
        return true;
    }

    /// <summary>Calls back at once, and after each change.</summary>
    public void StartListeningForChanges(string identifier, Action<string> callback)
    {
        if (!KnowsIdentifier(identifier))
            Learn(identifier, identifier);
        m_knowledge[identifier].AddListener(callback);
    }

    public void StopListeningForChanges(string identifier, Action<string> callback)
    {
        if (KnowsIdentifier(identifier, out var translation))
            translation.RemoveListener(callback);
    }

    public bool KnowsIdentifier(string identifier) => m_knowledge.ContainsKey(identifier);

    public void Forget(string identifier)
    {
        if (!m_knowledge.Remove(identifier, out var translation))
            return;
        translation.Forget();
        m_cachedKnownIdentifiers = null;
    }

    public void ForgetEverything()
    {
        foreach (var identifier in knownIdentifiers)
            Forget(identifier);
    }

    public IReadOnlyList<string> GetAllTranslations() => [.. m_knowledge.Values.Select(translation => translation.meaning)];

    private bool KnowsIdentifier(string identifier, [NotNullWhen(true)] out Translation? translation) =>
        m_knowledge.TryGetValue(identifier, out translation);
}
