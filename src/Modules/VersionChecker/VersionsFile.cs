namespace QModules.VersionChecker;

/// <summary>The newest version and the oldest that may play. A missing part counts as lower than any: 1.2 comes before 1.2.0.</summary>
internal class VersionsFile
{
    public string last = "";
    public string min = "";

    /// <summary>These two throw when it is missing or no version.</summary>
    public Version lastVersion => Version.Parse(last);

    public Version minVersion => Version.Parse(min);
}
