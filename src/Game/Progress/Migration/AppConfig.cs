/*
 * Names the versions that saved documents can carry and tells which of two is older. The
 * comparisons all go back to VersionIsLess, which looks both names up in m_allVersions and
 * compares their positions. The migration asks these methods which of its steps a document still
 * needs, so the order of that list decides what happens to a save.
 */
namespace Mirelo;

public enum ServerEnvironment
{
    Development,
    QA,
    Production,
}

/// <summary>
/// The versions of saved games. They are compared only by their place in the list, never as numbers: "1.0sl" belongs
/// between 1.9 and 1.11, and games saved under that name exist.
/// </summary>
public static class AppConfig
{
    /// <summary>
    /// The text is what counts, not the name of the constant. Changing a text would make documents
    /// that carry it unknown and thereby the oldest of all.
    /// </summary>
    public const string MireloVersion1_1 = "sl2";
    public const string MireloVersion1_2 = "1.2sl";
    public const string MireloVersion1_3 = "1.3sl";
    public const string MireloVersion1_7_1 = "1.7.1sl";
    public const string MireloVersion1_8 = "1.8sl";
    public const string MireloVersion1_9 = "1.9sl";
    public const string MireloVersion1_10 = "1.0sl";
    public const string MireloVersion1_11 = "1.11sl";
    public const string MireloVersion1_13 = "1.13sl";
    public const string MireloVersion2_0 = "2.0sl";
    public const string MireloVersion2_1_1 = "2.1.1sl";
    public const string MireloVersion2_2 = "2.2sl";
    public const string MireloVersion2_3 = "2.3sl";
    public const string MireloVersion2_3_1 = "2.3.1";
    public const string MireloVersion2_4 = "2.4";
    public const string MireloVersion2_5 = "2.5";
    public const string MireloVersion2_5_2 = "2.5.2";
    public const string MireloVersion2_6 = "2.6";
    public const string MireloVersion2_7 = "2.7";
    public const string MireloVersion2_7_2 = "2.7.2";
    public const string MireloVersion2_8 = "2.8";
    public const string MireloVersion2_8_1 = "2.8.1";
    public const string MireloVersion2_9 = "2.9";
    public const string MireloVersion2_9_1 = "2.9.1";

    /// <summary>
    /// Has to be in m_allVersions as well, or it would count as older than every listed version.
    /// </summary>
    public const string CurrentSaveVersion = MireloVersion2_9_1;

    public const ServerEnvironment CurrentEnvironment = ServerEnvironment.Development;

    /// <summary>
    /// Runs from the oldest to the newest, and a new version goes at the end. "1.0sl" stands at
    /// index 6, between "1.9sl" at 5 and "1.11sl" at 7, so it is less than "1.11sl" and greater
    /// than "1.9sl".
    /// </summary>
    private static readonly List<string> m_allVersions =
    [
        MireloVersion1_1, MireloVersion1_2, MireloVersion1_3, MireloVersion1_7_1, MireloVersion1_8, MireloVersion1_9,
        MireloVersion1_10, MireloVersion1_11, MireloVersion1_13, MireloVersion2_0, MireloVersion2_1_1, MireloVersion2_2,
        MireloVersion2_3, MireloVersion2_3_1, MireloVersion2_4, MireloVersion2_5, MireloVersion2_5_2, MireloVersion2_6,
        MireloVersion2_7, MireloVersion2_7_2, MireloVersion2_8, MireloVersion2_8_1, MireloVersion2_9, MireloVersion2_9_1,
    ];

    /// <summary>The access keys of the backend come with the deployment; without one nobody can log in.</summary>
    public static IReadOnlyDictionary<ServerEnvironment, string> ChilliConnectKeys { get; } =
        Enum.GetValues<ServerEnvironment>().ToDictionary(
            environment => environment, _ => Environment.GetEnvironmentVariable("GUBS_BACKEND_KEY") ?? "");

    /// <summary>
    /// The match is exact: "2.3.1" is known, "2.3.1sl" is not.
    /// </summary>
    public static bool IsKnownVersion(string version) => m_allVersions.Contains(version);

    /// <summary>
    /// Only reports and doesn't stop the caller, which goes on with a version that compares as the
    /// oldest.
    /// </summary>
    public static void CheckIfVersionIsCorrect(string version)
    {
        if (!IsKnownVersion(version))
            QDebug.LogError($"version {version} not added to version list");
    }

    /// <summary>A version that isn't listed counts as older than all others.</summary>
    public static bool VersionIsLess(string a, string b) => m_allVersions.IndexOf(a) < m_allVersions.IndexOf(b);

    public static bool VersionIsGreater(string a, string b) => VersionIsLess(b, a);

    /// <summary>
    /// Equal positions count too, so this also holds for two different unlisted names, both at -1.
    /// </summary>
    public static bool VersionIsGreaterOrEqual(string a, string b) => !VersionIsLess(a, b);
}
