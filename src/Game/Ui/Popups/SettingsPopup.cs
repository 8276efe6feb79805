/*
 * Fills toggles and labels from the settings data when created, and writes each change back into
 * that data. Labels with translated words get a function instead of a finished string, so the
 * words can be looked up again after a change of language. Saving waits until the popup is
 * destroyed. The consent question runs on its own and refreshes its label afterwards.
 */
using QModules.UserConsent;
using QModules.VersionChecker;

namespace Mirelo;

/// <summary>
/// Sound, language, and whatever else a player wants to see to: the own id, the legal texts, advertisements, earlier purchases.
/// Everything holds at once; it is saved when the popup goes.
/// </summary>
public class SettingsPopup : SimplePopup
{
    public Toggle? m_musicToggle;
    public Toggle? m_soundToggle;
    public Toggle? m_vibrationToggle;
    public Label m_personalisedText = null!;
    public Label m_playerIdText = null!;
    public Label m_tosText = null!;
    public Label m_privacyText = null!;
    public Label m_gameVersionText = null!;
    public Template<FloatingImage> m_floatingImageTemplate = null!;

    /// <summary>Rises from the id when it was copied.</summary>
    public Sprite m_copyIcon = null!;

    public string m_supportUrl = "";

    private readonly SettingsDataManager.SettingsData m_currentData = SettingsDataManager.Instance.GetData();

    public void OnMusicToggled(bool isOn)
    {
        // Set before the sound manager is called, because the call hands over no value.
        m_currentData.musicOn = isOn;
        SoundManager.Instance.UpdateMusicVolume();
    }

    public void OnSoundToggled(bool isOn)
    {
        m_currentData.soundOn = isOn;
        SoundManager.Instance.UpdateSoundVolume();
    }

    public void OnVibrationToggled(bool isOn) => m_currentData.vibratingOn = isOn;

    /// <summary>The next language; all texts follow by themselves.</summary>
    public void OnLanguagePressed()
    {
        var languages = Localization.languages;
        // Without languages the remainder below would divide by zero.
        if (languages.Count == 0)
            return;
        // With three languages, index 2 leads to (2 + 1) % 3 = 0, the first again. A current
        // language that isn't in the list gives -1 and so also leads to the first.
        m_currentData.languageIndex = (languages.ToList().IndexOf(Localization.language) + 1) % languages.Count;
        Localization.SetLanguage(languages[m_currentData.languageIndex].name);
    }

    public void OnPlayerIdPressed()
    {
        Clipboard.Text = OnlineController.Instance.GetRandomPlayerString();
        var image = m_floatingImageTemplate.Instantiate(m_playerIdText.Object);
        image.Init(m_copyIcon);
        FadeOutUI.ShowContent(image.Object.UiRect!, m_playerIdText.Object.Position);
    }

    public void OnSupportPressed()
    {
        if (m_supportUrl != "")
            InAppBrowser.Open(m_supportUrl);
    }

    public void OnRestorePurchasePressed() => ShopManager.Instance.RestorePurchasesAsync().Unattended();

    public void OnPersonaliseAdsPressed() => AskForPersonalisedAds().Unattended();

    public static string MakeLink(string textId) => $"<link><u>{Localization.GetTranslation(textId)}</u></link>";

    protected override void OnCreated()
    {
        Connect(m_musicToggle, m_currentData.musicOn, OnMusicToggled);
        Connect(m_soundToggle, m_currentData.soundOn, OnSoundToggled);
        Connect(m_vibrationToggle, m_currentData.vibratingOn, OnVibrationToggled);
        m_tosText.Word(() => MakeLink("MRL_STR_SETTINGS_ABOUT_TOS"));
        m_privacyText.Word(() => MakeLink("MRL_STR_SETTINGS_ABOUT_PRIVACY"));
        m_playerIdText.Word(() => string.Format(Localization.GetTranslation("MRL_STR_PLAYER_ID"), $"<u>{OnlineController.Instance.GetRandomPlayerString()}</u>"));
        ShowPersonalisedAds();
        m_gameVersionText.Text = $"v{App.Version}.{GetServerName()}.{(App.IsDevelopmentBuild ? "DEB" : "REL")}";
    }

    /// <summary>
    /// Tied to destruction and not to a button, so changes are saved whichever way the popup
    /// closes.
    /// </summary>
    protected override void OnDestroyed() => SettingsDataManager.Instance.SaveToPrefs();

    private async Task AskForPersonalisedAds()
    {
        await UserConsentModule.personalizedAds.ShowPopupAsync();
        // The player may have closed the settings while the question was open, and then there is
        // no label left to update.
        if (this.IsAlive())
            ShowPersonalisedAds();
    }

    private static string GetServerName() => $"{Resources.Load<VersionCheckerSettings>(VersionCheckerSettings.PATH)?.environment}"[..3];

    /// <summary>
    /// Sets the state silently and subscribes afterwards, so opening the popup doesn't run the
    /// handlers as if the player had pressed. A toggle that isn't set is skipped.
    /// </summary>
    private static void Connect(Toggle? toggle, bool isOn, Action<bool> toggled)
    {
        if (toggle == null)
            return;
        toggle.SetWithoutNotify(isOn);
        toggle.Changed += toggled;
    }

    /// <summary>
    /// Reads the consent inside the function, so each evaluation shows the current answer.
    /// </summary>
    private void ShowPersonalisedAds() => m_personalisedText.Word(() =>
        $"{Localization.GetTranslation("MRL_STR_SETTINGS_PERSONALISED")} {Localization.GetTranslation(UserConsentModule.personalizedAds.consent ? "MRL_STR_ON" : "MRL_STR_OFF")}");
}
