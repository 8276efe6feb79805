/*
 * Asks the config server for the newest and the oldest allowed version and turns the answer into a
 * status, then into a popup where one is due. PerformCheckAsync does both steps; a caller that
 * wants its own reaction takes GetVersionStatusAsync alone. The settings, shared by both steps,
 * give the address, the time limit and the popup templates.
 */
using Engine;

namespace QModules.VersionChecker;

public enum EVersionStatus
{
    UP_TO_DATE,
    UPDATE_AVAILABLE,
    DEPRECATED,
    ERROR,
}

/// <summary>Compares this version with the newest and the oldest that may play, and asks the player to update where that is due.</summary>
public static class VersionChecker
{
    /// <summary>
    /// Without the asset the defaults serve. They hold no canvas and no popups, so ShowPopup then
    /// ends at once.
    /// </summary>
    private static readonly AppWide<VersionCheckerSettings> s_settings =
        new(() => Resources.Load<VersionCheckerSettings>(VersionCheckerSettings.PATH) ?? new VersionCheckerSettings());

    public static VersionCheckerSettings settings => s_settings.Value;

    public static void Initialize() => _ = settings;

    /// <summary>ERROR when the list of versions didn't come or can't be read; the game then starts as usual.</summary>
    public static async Task<EVersionStatus> GetVersionStatusAsync()
    {
        var url = settings.GetConfigServerUrl();
        VersionCheckerDebug.Log("Getting versions from " + url);
        var reply = await Http.Get(url, TimeSpan.FromSeconds(settings.m_timeout));
        if (!reply.IsSuccess)
            VersionCheckerDebug.LogError("There was an error trying to download the versions file: " + reply.Error);
        try
        {
            // Compare belongs inside the try as well: lastVersion and minVersion parse only when
            // they are read, and throw there.
            return Compare(PlainJson.Read<VersionsFile>(reply.Text));
        }
        catch (Exception error)
        {
            VersionCheckerDebug.LogError("There was an error trying to parse the versions file: " + error.Message);
            return EVersionStatus.ERROR;
        }
    }

    /// <summary>Ends at once, or when the player has closed the popup.</summary>
    public static Task DoDefaultFlowAsync(EVersionStatus status) => status switch
    {
        EVersionStatus.DEPRECATED => ShowPopup(settings.m_forceUpdatePopup),
        EVersionStatus.UPDATE_AVAILABLE => ShowPopup(settings.m_suggestUpdatePopup),
        _ => Task.CompletedTask,
    };

    public static async Task PerformCheckAsync() => await DoDefaultFlowAsync(await GetVersionStatusAsync());

    /// <summary>
    /// With 1.5 as the newest and 1.3 as the oldest, 1.5 is UP_TO_DATE, 1.4 and 1.3 are
    /// UPDATE_AVAILABLE, and 1.2 is DEPRECATED. The newest is tested first, so the minimum doesn't
    /// matter to a game that has reached it.
    /// </summary>
    private static EVersionStatus Compare(VersionsFile versions)
    {
        var (current, last, min) = (Version.Parse(App.Version), versions.lastVersion, versions.minVersion);
        VersionCheckerDebug.Log($"Current Version: {current}, Latest Version: {last}, Minimum Version: {min}");
        if (current >= last)
            return EVersionStatus.UP_TO_DATE;
        return current >= min ? EVersionStatus.UPDATE_AVAILABLE : EVersionStatus.DEPRECATED;
    }

    private static async Task ShowPopup(Template<NotifyUpdatePopup>? template)
    {
        if (settings.m_canvas == null || template == null)
            return;
        var canvas = settings.m_canvas.Instantiate();
        // Ends on Close or when the popup is destroyed, but not when the store opens. The canvas
        // has to stay until then, since it holds the popup.
        await template.Instantiate(canvas).OpenAsync();
        canvas.Destroy();
    }
}

internal static class VersionCheckerDebug
{
    private const string Tag = "<color=#D9A9A9>[Version Checker] </color>";

    public static void Log(string message) => Engine.Log.Info(Tag + message);

    public static void LogError(string message) => Engine.Log.Error(Tag + message);
}
