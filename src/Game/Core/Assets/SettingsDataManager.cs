using System.Text.Json;

namespace Mirelo;

/// <summary>
/// What the player chose on this device. Whoever changes the record that <see cref="GetData"/> gives calls
/// <see cref="SaveToPrefs"/> after.
/// </summary>
public class SettingsDataManager
{
    private static readonly AppWide<SettingsDataManager> m_instance = new(Make);

    private SettingsData m_data = new();

    public static SettingsDataManager Instance => m_instance.Value;

    public void Init()
    {
        if (!TryLoad())
            UpdateAndSaveData(new SettingsData());
    }

    public void SaveToPrefs() => Preferences.SetString(PreferenceKeys.SettingsData, MireloJson.SerializeObject(m_data));

    public void UpdateAndSaveData(SettingsData data)
    {
        m_data = data;
        SaveToPrefs();
    }

    public SettingsData GetData() => m_data;

    public bool IsMusicOn() => m_data.musicOn;

    public bool IsSoundOn() => m_data.soundOn;

    public bool IsVibrationsOn() => m_data.vibratingOn;

    private bool TryLoad()
    {
        if (!Preferences.HasKey(PreferenceKeys.SettingsData))
            return false;
        try
        {
            m_data = MireloJson.DeserializeObject<SettingsData>(Preferences.GetString(PreferenceKeys.SettingsData));
            return true;
        }
        catch (JsonException error)
        {
            Log.Warning($"The device settings are damaged and start anew: {error.Message}");
            return false;
        }
    }

    private static SettingsDataManager Make()
    {
        var made = new SettingsDataManager();
        made.Init();
        return made;
    }

    public class SettingsData
    {
        public bool musicOn = true;
        public bool soundOn = true;
        public bool vibratingOn = true;

        /// <summary>The place in the list of languages; -1 when the device's own language is not in it.</summary>
        public int languageIndex;
    }
}
