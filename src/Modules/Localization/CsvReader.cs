using System.Text;

namespace QModules.Localization;

/// <summary>
/// Reads a sequence of quoted values. A doubled quote inside a value stands for one; whatever stands between
/// the values is passed over, so a file may name what each of them is.
/// </summary>
public class CsvReader(string text)
{
    private readonly string m_text = text ?? throw new ArgumentNullException(nameof(text));
    private int m_position;

    public bool hasReachedEnd => m_position >= m_text.Length;

    public string[] ReadAll()
    {
        var values = new List<string>();
        while (Read() is { } value)
            values.Add(value);
        return [.. values];
    }

    public string? Read()
    {
        var start = m_text.IndexOf('"', m_position);
        m_position = start < 0 ? m_text.Length : start + 1;
        if (start < 0)
            return null;

        var value = new StringBuilder();
        while (!hasReachedEnd)
        {
            var sign = m_text[m_position++];
            // The sign after a quote belongs to it: a second quote is meant, anything else ends the value.
            if (sign == '"' && (hasReachedEnd || m_text[m_position++] != '"'))
                break;
            value.Append(sign);
        }
        return value.ToString();
    }
}
