namespace QModules.Localization;

/// <summary>One identifier with its text in the present language, and those who want to hear when that changes.</summary>
internal sealed class Translation(string identifier, string source, VariablesManager variables)
{
    private readonly List<Variable> m_variables = [];
    private readonly List<Action<string>> m_onChange = [];
    private string m_pseudoMeaning = identifier;
    private string? m_cachedMeaning;

    public string identifier { get; } = identifier;

    /// <summary>What it was first learnt with.</summary>
    public string source { get; } = source;

    /// <summary>The text with the variables' values in it.</summary>
    public string meaning => m_cachedMeaning ??= m_variables.Aggregate(m_pseudoMeaning, (text, variable) => text.Replace(variable.name, variable.value));

    public void ChangeMeaning(string text)
    {
        Forget();
        m_pseudoMeaning = text;
        foreach (var name in FindVariables(text).Distinct())
        {
            var variable = variables.Get(name);
            variable.onChange += Announce;
            m_variables.Add(variable);
        }
        Announce();
    }

    /// <summary>Lets go of the variables.</summary>
    public void Forget()
    {
        foreach (var variable in m_variables)
            variable.onChange -= Announce;
        m_variables.Clear();
    }

    public void AddListener(Action<string> listener)
    {
        m_onChange.Add(listener);
        listener(meaning);
    }

    public void RemoveListener(Action<string> listener) => m_onChange.Remove(listener);

    private void Announce()
    {
        m_cachedMeaning = null;
        // Who hears of it may stop listening at once.
        foreach (var listener in m_onChange.ToArray())
            listener(meaning);
    }

    /// <summary>The names between two percent signs. One after a backslash is only a sign.</summary>
    private static IEnumerable<string> FindVariables(string text)
    {
        var start = -1;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '%' || i > 0 && text[i - 1] == '\\')
                continue;
            if (start >= 0)
                yield return text[start..i];
            start = start < 0 ? i + 1 : -1;
        }
    }
}
