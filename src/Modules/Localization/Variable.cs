namespace QModules.Localization;

/// <summary>A value that stands in texts as %NAME%; until it is set it shows its own name.</summary>
internal sealed class Variable(string bareName)
{
    private string m_value = bareName;

    public string name { get; } = $"%{bareName}%";

    public event Action? onChange;

    public string value
    {
        get => m_value;
        set
        {
            if (m_value == value)
                return;
            m_value = value;
            onChange?.Invoke();
        }
    }
}

/// <summary>The variables that all texts of one translator share.</summary>
internal sealed class VariablesManager
{
    private readonly Dictionary<string, Variable> m_variables = [];

    public Variable Get(string bareName)
    {
        if (!m_variables.TryGetValue(bareName, out var variable))
            m_variables[bareName] = variable = new Variable(bareName);
        return variable;
    }
}
