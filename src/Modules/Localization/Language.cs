namespace QModules.Localization;

/// <summary>A language by its English name, which is also the name of its file, and its code.</summary>
public sealed record Language(string name, string code);
