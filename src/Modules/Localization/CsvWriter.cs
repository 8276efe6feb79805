/*
 * Joins values into one text, each in quotes, with the separator only between them.
 */
using System.Text;

namespace QModules.Localization;

/// <summary>Writes what <see cref="CsvReader"/> reads.</summary>
public class CsvWriter(string separator = ",")
{
    private readonly StringBuilder m_text = new();

    public void Write(string value)
    {
        ArgumentNullException.ThrowIfNull(value);
        // Reading back depends on it: "a" and "b" with nothing between them would be read as one
        // value, a"b.
        if (m_text.Length > 0)
            m_text.Append(separator);
        // The value a"b is written as "a""b".
        m_text.Append('"').Append(value.Replace("\"", "\"\"")).Append('"');
    }

    public void WriteMultiple(string[] values)
    {
        foreach (var value in values)
            Write(value);
    }

    public void Clear() => m_text.Clear();

    public override string ToString() => m_text.ToString();
}
