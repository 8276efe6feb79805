/*
 * Shows the device clock and the protected clock side by side, local time first and then UTC, with
 * buttons to synchronise, disable or restart the protected one; the times are passed as functions,
 * so each reading takes the current value.
 */
namespace Mirelo;

/// <summary>The device's clock beside the one that can't be moved.</summary>
public class ProtectedTimeDebugMenu : ADebugMenu
{
    public override string Name() => "Protected Time";

    public override void Construct(IContainer container)
    {
        container.Label("System time:");
        container.LabelValue("System", () => Beautify(Time.DeviceLocal));
        container.LabelValue("Protected", () => Beautify(ProtectedTime.Instance.Now));
        container.Separator();
        container.Label("UTC time:");
        container.LabelValue("System", () => Beautify(Time.DeviceUtc));
        container.LabelValue("Protected", () => Beautify(ProtectedTime.Instance.UtcNow));
        container.Separator();
        container.LabelValue("Is time protected", () => ProtectedTime.Instance.IsProtected);
        container.LabelValue("Is time skip detected", ProtectedTime.IsTimeSkipDetected);
        container.LabelValue("Time skip", ProtectedTime.TimeSkip);
        container.Separator();
        container.Button("Sync Protected Time").OnClick(() => ProtectedTime.Instance.Synchronise());
        container.Button("Disable Protected Time").OnClick(ProtectedTime.Disable);
        container.Button("! Reset Protected Time !").OnClick(() => ProtectedTime.Instance.Restart());
    }

    /// <summary>
    /// Gives day, month, year and 24-hour time: 7 March 2025, 14:05:09 becomes 07/03/25 14:05:09.
    /// The separators follow the current culture, and the single y drops a leading zero, so 2005
    /// ends in 5.
    /// </summary>
    private static string Beautify(DateTime time) => time.ToString("dd/MM/y HH:mm:ss");
}
