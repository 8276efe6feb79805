using System.Text.Json.Serialization;

namespace QModules.Localization;

/// <summary>A language by its English name, which is also the name of its file, and its code.</summary>
[method: JsonConstructor]
public sealed record Language(string name, string code)
{
    public Language(string name) : this(name, name) { }
}

/// <summary>Languages that nobody speaks, to look at screens with: each is a file of that name.</summary>
public enum DebugMode
{
    /// <summary>Every text is its identifier.</summary>
    IDENTIFIERS,

    /// <summary>What the translators start from.</summary>
    SOURCES,

    /// <summary>Whatever is still readable doesn't come from the language files.</summary>
    EMPTY,

    /// <summary>The longest translation of each text: what fits now fits in every language.</summary>
    LONGEST,
}
