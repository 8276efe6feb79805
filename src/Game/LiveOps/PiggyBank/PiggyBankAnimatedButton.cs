/*
 * Plays the piggy bank's part of the result screen and opens its popup on a click. Animate takes
 * one of two ways: a bank that was full before gets the "Full" trigger and only the text that it
 * is full, while any other gets "Reward", the gain of the battle and then its new state.
 */
using System.Collections;

namespace Mirelo;

/// <summary>Leads from the result screen to the piggy bank, and can show what the battle has put into it.</summary>
public class PiggyBankAnimatedButton : Component
{
    private const float StepTime = 0.2f;
    private const float TimeBetweenTexts = 0.5f;
    private const float TextSize = 50;

    public Button m_button = null!;

    /// <summary>Its triggers are "Full" and "Reward".</summary>
    public StateAnimator m_animator = null!;

    public Template? m_psConfetti;
    public Template? m_psGetEP;
    public Template? m_psFullEP;
    public Template? m_psStarExplosion;

    // To try it without a piggy bank.
    public bool m_forcePiggyState;
    public bool m_piggyFull;
    public bool m_piggyJustFilled;

    private static PiggyBankController Bank => PiggyBankController.instance;

    /// <summary>A routine.</summary>
    public IEnumerator Animate()
    {
        yield return Wait.Seconds(StepTime);
        // Forcing replaces only these two flags; the gain and the progress text still come from
        // the real bank.
        var (isFull, isJustFilled) = m_forcePiggyState ? (m_piggyFull, m_piggyJustFilled) : (Bank.IsPiggyFull(), Bank.justFilled);
        // A bank that this battle filled goes the other way, so that its gain is still shown
        // before the text that it is full.
        if (isFull && !isJustFilled)
        {
            m_animator.SetTrigger("Full");
            yield return Spawn(m_psGetEP);
            yield return Spawn(m_psFullEP);
            Say(FullText);
            yield break;
        }
        m_animator.SetTrigger("Reward");
        yield return Spawn(isJustFilled ? m_psConfetti : m_psStarExplosion);
        Say($"+{Bank.currentPiggyData.gainsPerBattle}<sprite=1>");
        yield return Wait.Seconds(TimeBetweenTexts);
        Say(isJustFilled ? FullText : Bank.currentPiggyData.ProgressText);
    }

    private static string FullText => Localization.GetTranslation("MRL_STR_PIGGY_FULL");

    protected override void OnStart() => m_button.Clicked += () => Bank.SpawnPiggyPopup("result_screen");

    /// <summary>
    /// Without a template nothing appears, but the wait stays, so the sequence keeps its rhythm.
    /// </summary>
    private Wait Spawn(Template? effect)
    {
        effect?.Instantiate(Object);
        return Wait.Seconds(StepTime);
    }

    private void Say(string text) => FadeOutUI.ShowText(text, Object.Position, UISettings.FontMaterialId.Default, TextSize);
}
