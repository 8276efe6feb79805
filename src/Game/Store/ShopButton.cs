namespace Mirelo;

/// <summary>The way into the shop, which calls when the free chest is ready.</summary>
public class ShopButton : Component
{
    public Label m_text = null!;
    public AttentionMark m_notificationIcon = null!;
    public ClipPlayer m_animation = null!;

    public static bool FreeReady() => GachaManager.IsFreeBoxReady() && !GachaManager.IsFreeBoxDisabled();

    protected override void OnCreated() => m_text.Say("MRL_STR_SHOP");

    protected override void OnStart() => ShowWhetherReady(FreeReady());

    protected override void OnEnabled()
    {
        this.Hear<TimerFired>(OnTimerFired);
        this.Hear<GachaSceneClosed>(OnChestClosed);
    }

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId == TimerId.FreeChest)
            ShowWhetherReady(true);
    }

    /// <summary>The free chest can be opened beside this button too.</summary>
    private void OnChestClosed(GachaSceneClosed message) => ShowWhetherReady(FreeReady());

    private void ShowWhetherReady(bool isReady)
    {
        m_notificationIcon.SetContent("!");
        m_notificationIcon.SetActive(isReady);
        m_animation.Play(isReady ? "Calls" : "Rests");
    }
}
