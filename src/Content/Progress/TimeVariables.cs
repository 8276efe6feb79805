/*
 * Makes the variables for days, hours, minutes and seconds, whose names also end the asset paths
 * they are found under, so that a name and its path have to change together.
 */
namespace Mirelo.Content;

/// <summary>The places of figures in texts like "5h 30m".</summary>
internal static class TimeVariables
{
    private const string Folder = "Localization/Variables/Time/";

    [Asset(Folder + "MRL_STR_VAR_DAYS")]
    public static LocalizationVariable Days() => new("MRL_STR_VAR_DAYS");

    [Asset(Folder + "MRL_STR_VAR_HOURS")]
    public static LocalizationVariable Hours() => new("MRL_STR_VAR_HOURS");

    [Asset(Folder + "MRL_STR_VAR_MINUTES")]
    public static LocalizationVariable Minutes() => new("MRL_STR_VAR_MINUTES");

    [Asset(Folder + "MRL_STR_VAR_SECONDS")]
    public static LocalizationVariable Seconds() => new("MRL_STR_VAR_SECONDS");
}
