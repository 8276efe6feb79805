/*
 * Declares how players, their properties, events and revenue are reported, and fulfils it with
 * LoggedProductAnalytics, which writes each call to the ServiceFile "product". An entry carries
 * the method's name and, for most calls, the arguments as named pairs. The logger doesn't merge
 * user properties into later events, so only the order of the entries tells which properties
 * applied to which event.
 */
namespace QModules.Outside;

/// <summary>Knows what players do in the game, and which players do it.</summary>
public interface IProductAnalytics
{
    void SetLogging(bool isOn);

    void Init(string apiKey);

    void SetUserId(string userId);

    void SetTrackingOptions(IReadOnlyDictionary<string, bool> options);

    void ClearUserProperties();

    /// <summary>They belong to the events that follow.</summary>
    void SetUserProperties(IReadOnlyDictionary<string, object?> properties);

    void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters);

    void LogRevenue(string productId, int quantity, double price);

    void UploadEvents();
}

public sealed class LoggedProductAnalytics : IProductAnalytics
{
    private readonly ServiceFile m_file = new("product");

    public void SetLogging(bool isOn) => m_file.Write(nameof(SetLogging), ("isOn", isOn));

    /// <summary>
    /// The key is left out, so the entry shows only that Init ran.
    /// </summary>
    public void Init(string apiKey) => m_file.Write(nameof(Init));

    public void SetUserId(string userId) => m_file.Write(nameof(SetUserId), ("userId", userId));

    public void SetTrackingOptions(IReadOnlyDictionary<string, bool> options) => m_file.Write(nameof(SetTrackingOptions), ("options", options));

    public void ClearUserProperties() => m_file.Write(nameof(ClearUserProperties));

    public void SetUserProperties(IReadOnlyDictionary<string, object?> properties) => m_file.Write(nameof(SetUserProperties), ("properties", properties));

    public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters) => m_file.Write(nameof(LogEvent), ("name", name), ("parameters", parameters));

    /// <summary>
    /// Quantity and price are written as passed: 3 and 0.99 stay two numbers and aren't multiplied
    /// to 2.97.
    /// </summary>
    public void LogRevenue(string productId, int quantity, double price) =>
        m_file.Write(nameof(LogRevenue), ("productId", productId), ("quantity", quantity), ("price", price));

    public void UploadEvents() => m_file.Write(nameof(UploadEvents));
}
