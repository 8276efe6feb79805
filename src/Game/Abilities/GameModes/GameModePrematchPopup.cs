/*
 * Fills the sheet, shows it and takes it away again. SetGameMode comes before showing; the hooks
 * of the base popup then bring the decoration, start the countdown once the sheet is shown, and
 * stop it before hiding. The button and the end of the countdown both lead to Hide.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Tells before the match what is special about its mode. It goes by itself after a while, or at a press.</summary>
public class GameModePrematchPopup : SceneSimplePopup
{
    public const string SCENE_NAME = "GameModePrematchPopup";

    /// <summary>What surrounds the sheet; it comes and goes with it.</summary>
    public CanvasGroup m_decorationCanvasGroup = null!;
    public Image m_decorationGameModeImage = null!;
    public List<GameModePreMatchSprite> m_gameModePreMatchSpriteList = [];
    public Label m_titleText = null!;
    public Label m_descriptionText = null!;
    public Button m_hideButton = null!;
    public float m_secondsDisappear = 5;

    private Routine? m_autoHidePopupCoroutine;

    /// <summary>
    /// Faster gives MRL_STR_GAME_MODE_FASTER, and AcidRain gives MRL_STR_GAME_MODE_ACIDRAIN without
    /// a further underscore. Only the title of Drowning has a key of its own; its description
    /// follows the common pattern.
    /// </summary>
    public static string GetTitleKey(GameModeType gameMode) => gameMode == GameModeType.Drowning ? "MRL_STR_DROWNING" : GetKey(gameMode);

    public void SetGameMode(GameModeType gameMode)
    {
        m_decorationCanvasGroup.Alpha = 0;
        // A mode without an entry leaves the texts and the picture as they were.
        if (m_gameModePreMatchSpriteList.Find(entry => entry.gameModeType == gameMode) is not { } entry)
        {
            Log.Error($"[GameModePrematchPopup] There is no picture for {gameMode}");
            return;
        }
        m_titleText.Say(GetTitleKey(gameMode));
        m_descriptionText.Say(GetKey(gameMode) + "_PREMATCH_DESCRIPTION");
        m_decorationGameModeImage.Sprite = entry.gameModeSprite;
    }

    public override void Clear()
    {
        // Stopping the countdown here keeps it from calling Hide on a popup that was cleared while
        // shown.
        base.Clear();
        StopAutoHide();
    }

    protected override void ManageButtonListeners(bool add)
    {
        if (add)
            m_hideButton.Clicked += Hide;
        else
            m_hideButton.RemoveAllListeners();
    }

    protected override void PreShowPopup()
    {
        m_decorationCanvasGroup.Alpha = 1;
        m_decorationCanvasGroup.Object.SetActive(true);
    }

    protected override void PostShowPopup() => m_autoHidePopupCoroutine = Run(AutoHide());

    protected override void PreHidePopup() => StopAutoHide();

    protected override void PostHidePopup() => m_decorationCanvasGroup.Alpha = 0;

    private static string GetKey(GameModeType gameMode) => "MRL_STR_GAME_MODE_" + gameMode.ToString().ToUpperInvariant();

    private IEnumerator AutoHide()
    {
        yield return Wait.Seconds(m_secondsDisappear);
        // Forgotten before Hide, because PreHidePopup calls StopAutoHide, which would otherwise
        // stop the very routine that is running.
        m_autoHidePopupCoroutine = null;
        Hide();
    }

    private void StopAutoHide()
    {
        m_autoHidePopupCoroutine?.Stop();
        m_autoHidePopupCoroutine = null;
    }
}

public class GameModePreMatchSprite
{
    public GameModeType gameModeType;
    public Sprite gameModeSprite = null!;
}
