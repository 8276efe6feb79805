using QModules.RateMe;

namespace Mirelo;

/// <summary>Asks whether the player likes the game, with one way to answer or with two. The module takes the popup away.</summary>
public class RateMePopup : RequestPopup
{
    /// <summary>Where somebody who doesn't like the game can say so.</summary>
    public string m_supportURL = "";

    public SimplePopup m_simplePopup = null!;
    public SceneObject m_singleOptionVisual = null!;
    public SceneObject m_twoOptionsVisual = null!;
    public float m_singleOptionWidth = 827.9f;
    public float m_twoOptionsWidth = 827.9f;
    public UiRect m_popupBody = null!;

    private bool m_isSingleOption;
    private bool m_isAnswered;

    /// <summary>The player has said so, and isn't asked again.</summary>
    public static bool DidntLikeTheGame() => Preferences.GetInt(PreferenceKeys.HasDislikedTheGame) == 1;

    public static void OnDidntLikeTheGame() => Preferences.SetInt(PreferenceKeys.HasDislikedTheGame, 1);

    public void AcceptRateMe() => Answer(EResponse.POSITIVE, didntLikeTheGame: false);

    public void DeclineRateMe() => Answer(EResponse.REMIND_ME_LATER, didntLikeTheGame: false);

    public void OnDontLikeTheGameClicked()
    {
        if (m_isAnswered)
            return;
        if (m_supportURL != "")
            InAppBrowser.Open(m_supportURL);
        OnDidntLikeTheGame();
        Answer(EResponse.REMIND_ME_LATER, didntLikeTheGame: true);
    }

    protected override void OnStart()
    {
        m_isSingleOption = !Settings.general.rateMeShowDouble;
        AnalyticsController.Instance.OnRateMePopupShown(m_isSingleOption);
        m_singleOptionVisual.SetActive(m_isSingleOption);
        m_twoOptionsVisual.SetActive(!m_isSingleOption);
        m_popupBody.Width(m_isSingleOption ? m_singleOptionWidth : m_twoOptionsWidth);
    }

    /// <summary>The popup goes first, and then the module hears the answer.</summary>
    private void Answer(EResponse answer, bool didntLikeTheGame)
    {
        if (m_isAnswered)
            return;
        m_isAnswered = true;
        AnalyticsController.Instance.OnRateMePopupPressed(answer == EResponse.POSITIVE, didntLikeTheGame, m_isSingleOption);
        m_simplePopup.SetOnCloseFinishedOverride(() =>
        {
            // The store takes its time until its page is there. Who opened the popup takes this away.
            if (answer == EResponse.POSITIVE)
                WaitingOverlay.Instance.Show();
            Close(answer);
        });
        m_simplePopup.AnimateClose();
    }
}
