namespace QModules.Outside;

public enum DependencyStatus
{
    Available,
    Missing,
    Outdated,
}

/// <summary>Counts events. A parameter is a number or a text.</summary>
public interface IAppAnalytics
{
    /// <summary>The answer comes later, on any thread. Before it, nothing may be logged.</summary>
    void CheckDependencies(Action<DependencyStatus> answer);

    void LogEvent(string name, IReadOnlyList<AppParameter> parameters);
}

public readonly record struct AppParameter(string Name, object Value);

public sealed class LoggedAppAnalytics : IAppAnalytics
{
    private readonly ServiceFile m_file = new("app");

    public void CheckDependencies(Action<DependencyStatus> answer)
    {
        m_file.Write(nameof(CheckDependencies));
        answer(DependencyStatus.Available);
    }

    public void LogEvent(string name, IReadOnlyList<AppParameter> parameters) =>
        m_file.Write(nameof(LogEvent), ("name", name), ("parameters", parameters.ToDictionary(parameter => parameter.Name, parameter => parameter.Value)));
}
