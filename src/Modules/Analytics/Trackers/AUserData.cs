using System.Text.Json.Serialization;
using Engine;

namespace QModules.Analytics;

/// <summary>A small record that a module keeps in the preference store and reports with every event.</summary>
public abstract class AUserData
{
    [JsonPropertyOrder(-1)]
    public string playerPrefsKey = "";

    /// <summary>Fills a brand-new record.</summary>
    public abstract void InitializeUserData();

    /// <summary>Whether a stored record can be used.</summary>
    public abstract bool IsValid();

    /// <summary>Adds what the record knows to the properties of an event.</summary>
    public abstract void Populate(Dictionary<string, object?> properties);

    public void Save() => Preferences.SetString(playerPrefsKey, PlainJson.Write(this));
}
