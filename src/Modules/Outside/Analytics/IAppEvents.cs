/*
 * Declares a service that reports app events, and an implementation that writes each call to the
 * ServiceFile "app-events".
 */
namespace QModules.Outside;

/// <summary>Reports the usual events of an app by itself.</summary>
public interface IAppEvents
{
    void SetAdvertiserIdCollection(bool isAllowed);

    void SetAutoLog(bool isOn);

    void Init(string appId);
}

public sealed class LoggedAppEvents : IAppEvents
{
    private readonly ServiceFile m_file = new("app-events");

    public void SetAdvertiserIdCollection(bool isAllowed) => m_file.Write(nameof(SetAdvertiserIdCollection), ("isAllowed", isAllowed));

    public void SetAutoLog(bool isOn) => m_file.Write(nameof(SetAutoLog), ("isOn", isOn));

    /// <summary>
    /// Notes that Init was called but leaves the app id out.
    /// </summary>
    public void Init(string appId) => m_file.Write(nameof(Init));
}
