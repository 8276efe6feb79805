namespace QModules.VersionChecker;

/// <summary>The newest version and the oldest that may play. A missing part counts as lower than any: 1.2 comes before 1.2.0.</summary>
internal class VersionsFile
{
    public string last = "";
    public string min = "";

    public Version lastVersion { get; private set; } = new();
    public Version minVersion { get; private set; } = new();

    /// <summary>Throws when one of them is missing or no version.</summary>
    public static VersionsFile Read(string json)
    {
        var file = PlainJson.Read<VersionsFile>(json);
        (file.lastVersion, file.minVersion) = (Version.Parse(file.last), Version.Parse(file.min));
        return file;
    }
}
