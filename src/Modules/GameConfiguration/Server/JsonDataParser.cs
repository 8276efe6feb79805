/*
 * Hides the document's type behind a plain interface, so that a loader can hold one parser for any
 * T.
 */
namespace QModules.GameConfiguration.ConfigLoader;

public interface IGenericServerDataParser
{
    void ParseAndReport(string text);
}

/// <summary>Reads a document and hands it on.</summary>
public class JsonDataParser<T>(Action<T> onLoaded, GameConfigurationTracker tracker) : IGenericServerDataParser where T : AConfigData
{
    public void ParseAndReport(string text)
    {
        var document = PlainJson.Read<T>(text);
        // Comes before the callback, so code there already finds the new variant reported.
        tracker.SetCurrentConfig(document.variant);
        onLoaded(document);
    }
}
