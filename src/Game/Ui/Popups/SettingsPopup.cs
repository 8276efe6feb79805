namespace Mirelo;

/// <summary>Switches music, sounds and vibration. One hears the change at once; it is saved when the popup goes.</summary>
public class SettingsPopup : SimplePopup
{
    public Toggle? m_musicToggle;
    public Toggle? m_soundToggle;
    public Toggle? m_vibrationToggle;

    private readonly SettingsDataManager.SettingsData m_currentData = SettingsDataManager.Instance.GetData();

    public void OnMusicToggled(bool isOn)
    {
        m_currentData.musicOn = isOn;
        SoundManager.Instance.UpdateMusicVolume();
    }

    public void OnSoundToggled(bool isOn)
    {
        m_currentData.soundOn = isOn;
        SoundManager.Instance.UpdateSoundVolume();
    }

    public void OnVibrationToggled(bool isOn) => m_currentData.vibratingOn = isOn;

    protected override void OnCreated()
    {
        Connect(m_musicToggle, m_currentData.musicOn, OnMusicToggled);
        Connect(m_soundToggle, m_currentData.soundOn, OnSoundToggled);
        Connect(m_vibrationToggle, m_currentData.vibratingOn, OnVibrationToggled);
    }

    protected override void OnDestroyed() => SettingsDataManager.Instance.UpdateAndSaveData(m_currentData);

    private static void Connect(Toggle? toggle, bool isOn, Action<bool> toggled)
    {
        if (toggle == null)
            return;
        toggle.SetWithoutNotify(isOn);
        toggle.Changed += toggled;
    }
}
