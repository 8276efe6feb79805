namespace Mirelo;

/// <summary>Hands out the tokens of the day, once the clock can be trusted.</summary>
public class DailyTokensPopup : SimplePopup
{
    public Label m_tokensText = null!;
    public int m_tokensToGive;

    public void SetTokensCount() => m_tokensText.Text = $"<sprite=12> {m_tokensToGive}";

    public override void CloseOrOkClicked()
    {
        // Neither a second press nor another popup may bring them twice.
        var tokens = m_tokensToGive;
        m_tokensToGive = 0;
        base.CloseOrOkClicked();
        if (tokens > 0)
            ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(() => TokenManager.RefillDailyTokens(tokens), showOverlay: true, "MRL_STR_CHECK_INTERNET");
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetTokensCount();
    }
}
