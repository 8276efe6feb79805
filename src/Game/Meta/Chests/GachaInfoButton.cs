namespace Mirelo;

/// <summary>Beside a chest, opens the list of what it may hold. Whoever owns the button tells it the chest.</summary>
public class GachaInfoButton : Component
{
    private static readonly AppWide<OpenPopup> s_popupOpened = new(() => new OpenPopup());

    public string m_gachaId = "";

    /// <summary>The game's own one when this is empty.</summary>
    public Template<GachaInfoPopup>? m_gachaInfoPopup;

    /// <summary>Where the popup hangs; on the front scene's canvas when this is empty.</summary>
    public SceneObject? m_popupContainer;

    public InfoButtonContext m_buttonContext;

    public enum InfoButtonContext
    {
        Undefined,
        Shop,
        Gubpass,
        Offer,
        HexPrize,
    }

    public void SetGachaId(string id) => m_gachaId = id;

    public void SetPopupCanvas(SceneObject? container) => m_popupContainer = container;

    /// <summary>One list at a time, whichever button opened it.</summary>
    public void OnButtonPress()
    {
        var container = m_popupContainer.OrNull() ?? PopupCanvas.Front;
        if (s_popupOpened.Value.Popup.IsAlive() || container == null)
            return;
        var popup = (m_gachaInfoPopup ?? Resources.Require<Template<GachaInfoPopup>>("Popups/ChestInfo")).Instantiate(container);
        s_popupOpened.Value.Popup = popup;
        popup.Init(m_gachaId);
        popup.AddCloseOrOkClickedAction(OnPopupClosed);
        AnalyticsController.Instance.OnGachaInfoButtonPressed(m_gachaId, GetFromParameterAnalyticsString());
    }

    public void OnPopupClosed() => s_popupOpened.Current = null;

    public string GetFromParameterAnalyticsString()
    {
        switch (m_buttonContext)
        {
            case InfoButtonContext.Shop or InfoButtonContext.Gubpass or InfoButtonContext.Offer:
                return m_buttonContext.ToString();
            case InfoButtonContext.HexPrize:
                var cell = MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().lastSelectedCell;
                return $"Hex_Prize_{HexMapRegistry.FindHexMapCell(cell)?.islandId}_{cell.x}_{cell.y}";
            case InfoButtonContext.Undefined:
                QDebug.LogError("Wrong context assigned!");
                return nameof(InfoButtonContext.Undefined);
            default:
                QDebug.LogError($"Unknown context type {m_buttonContext}");
                return nameof(InfoButtonContext.Undefined);
        }
    }

    /// <summary>A popup that went with its scene, without being closed, doesn't count as open.</summary>
    private sealed class OpenPopup
    {
        public GachaInfoPopup? Popup;
    }
}
