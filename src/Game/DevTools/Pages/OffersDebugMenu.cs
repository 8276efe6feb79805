/*
 * Shows the cooldown of each offer type and moves the free chest's timer. While the page is
 * enabled it is subscribed to offer updates, and each update copies the saved cooldowns into the
 * list that the page displays. OnEnable and OnDisable have to stay paired, with a flag to skip a
 * disable that no enable came before.
 */
namespace Mirelo;

/// <summary>For how long each type of offers has to rest, and the time until the free chest.</summary>
public class OffersDebugMenu : ADebugMenu
{
    private const float FiftyMinutes = 3000;

    private readonly List<OfferTypeSaveData> m_offerTypeSaveData = [];

    /// <summary>Each page is told once that it isn't displayed before it ever was.</summary>
    private bool m_wasEnabledProperly;

    public override string Name() => "Offers / Shop";

    public override void Construct(IContainer container)
    {
        container.Section("Types cooldown", ShowTypesCooldown);
        container.Separator();
        container.Button("Show debug offer").OnClick(ShowDebugOffer);
        container.Separator();
        container.Button("Skip 50m free box").OnClick(() => MoveFreeBox(timers => timers.SkipSeconds(TimerId.FreeChest, FiftyMinutes)));
        container.Button("Add 50m free box").OnClick(() => MoveFreeBox(timers => timers.AddSeconds(TimerId.FreeChest, FiftyMinutes)));
    }

    public override void OnEnable()
    {
        m_wasEnabledProperly = true;
        UpdateCooldowns();
        OffersManager.Instance.SubscribeToOffersUpdate(UpdateCooldowns);
    }

    public override void OnDisable()
    {
        // Without an earlier OnEnable there is no subscription to take back.
        if (!m_wasEnabledProperly)
            return;
        OffersManager.Instance.UnsubscribeToOffersUpdate(UpdateCooldowns);
        m_wasEnabledProperly = false;
    }

    private void ShowTypesCooldown(IContainer container) => container
        .ShowForEach(m_offerTypeSaveData, (block, type) => block.LabelValue(type.offerType, () => $"{type.activeCooldown}"), withBackground: false)
        .ShowEverything(true);

    private void UpdateCooldowns()
    {
        // Refilled in place because ShowForEach was given this very list. Missing save data leaves
        // it empty.
        m_offerTypeSaveData.Clear();
        m_offerTypeSaveData.AddRange(MetagameInfo.Instance.PlayerProgress.GetOfferSaveData()?.offerTypeSaveData ?? []);
    }

    private static void ShowDebugOffer()
    {
        if (Scenes.FindComponent<StageSelection>() is { } menu)
            menu.ShowDebugOffer();
        else
            Log.Warning("Not on a stage selection screen. Can't show debug offer.");
    }

    /// <summary>
    /// Moves the timer first and only then has the shop update its box timer, so that the shop
    /// works from the new time.
    /// </summary>
    private static void MoveFreeBox(Action<TimersManager> move)
    {
        move(TimersManager.Instance);
        ShopManager.Instance.UpdateBoxTimer();
    }
}
