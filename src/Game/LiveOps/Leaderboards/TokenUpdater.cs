/*
 * Writes the stored token amount into a label at the start and again whenever that currency
 * changes.
 */
namespace Mirelo;

/// <summary>How many tokens the player has for the running contest; nothing without one.</summary>
public class TokenUpdater : Component
{
    public Label m_tokenText = null!;
    public UiRect m_transform = null!;
    public int m_iconId = 12;

    protected override void OnStart() => Refresh();

    protected override void OnEnabled()
    {
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
    }

    private void OnCurrencyChanged(OnCurrencyChanged message)
    {
        if (message.currencyType == CurrencyType.LeaderboardToken)
            Refresh();
    }

    private void Refresh()
    {
        // Visibility is decided at each refresh, and the text is set even while the label is
        // hidden.
        m_tokenText.Object.SetActive(LeaderboardManager.Instance.IsLeaderboardActive());
        m_tokenText.Text = $"<sprite={m_iconId}> {MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardToken)}";
        // Comes last, because a longer number or a hidden label changes the space that is taken.
        Layout.Rebuild(m_transform.Object);
    }
}
