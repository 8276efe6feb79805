/*
 * Fills the popup from a chest's id, which its opener passes to Init right after creating it. Init
 * sets picture and title, empties the text and, if the chest's info is found, writes the item
 * count and the sorted lines. ShowLines then spreads them over one column or two.
 */
namespace Mirelo;

/// <summary>Lists what a chest may hold: how many things, and each with its amount and chance.</summary>
public partial class GachaInfoPopup : SimplePopup
{
    public Image m_gachaBoxVisual = null!;

    /// <summary>In place of the other one for the plain chests.</summary>
    public Image m_gachaBoxSmallVisual = null!;

    public Label m_popupTitle = null!;
    public Label m_gachaText = null!;
    public GachaItemVisualSettings m_visualSettings = null!;

    /// <summary>From so many lines on there are two columns.</summary>
    public int m_linesForDoubleInfo = 6;

    public SceneObject m_singleGroup = null!;
    public Label m_singleText = null!;
    public SceneObject m_doubleGroup = null!;
    public Label m_doubleTextFirst = null!;
    public Label m_doubleTextSecond = null!;

    public void Init(string gachaId)
    {
        ShowBox(gachaId);
        m_popupTitle.Text = string.Format(
            Localization.GetTranslation("MRL_STR_CHEST_INFO_TITLE"), Localization.GetTranslation(GachaSettings.GetGachaTitleStringId(gachaId) ?? ""));
        // Emptied before the lookup, so that a chest without info shows blank fields and not the
        // texts the popup was built with.
        m_gachaText.Text = "";
        ShowLines([]);
        if (GachaManager.GetGachaInfo(gachaId) is not { } info)
            return;
        var count = info.minItemsCount < info.maxItemsCount ? $"{info.minItemsCount}-{info.maxItemsCount}" : $"{info.minItemsCount}";
        m_gachaText.Text = string.Format(Localization.GetTranslation("MRL_STR_CHEST_INFO_ITEMS"), count);
        // Sorts the info's own list in place, and before the conversion, since the finished lines
        // can no longer be compared by chance. Items of equal chance may come in any order.
        info.itemsData.Sort(CompareRewardInfo);
        ShowLines(info.itemsData.ConvertAll(item => GetItemString(item, info.countMultiplier, GachaManager.GetGachaItemSetting())));
    }

    public static bool IsSmallGachaBox(string gachaId) => gachaId is "Free" or "Standard";

    private void ShowBox(string gachaId)
    {
        var isSmall = IsSmallGachaBox(gachaId);
        var box = isSmall ? m_gachaBoxSmallVisual : m_gachaBoxVisual;
        box.Sprite = m_visualSettings.GetSprite(GachaSettings.GetGachaVisualId(gachaId));
        m_gachaBoxSmallVisual.Object.SetActive(isSmall);
        m_gachaBoxVisual.Object.SetActive(!isSmall);
    }

    private void ShowLines(List<string> lines)
    {
        var isDouble = lines.Count >= m_linesForDoubleInfo;
        // An odd line goes to the first column: seven lines become four and three. In single mode
        // all are taken here, which leaves the second column empty.
        var inFirst = isDouble ? (lines.Count + 1) / 2 : lines.Count;
        m_singleGroup.SetActive(!isDouble);
        m_doubleGroup.SetActive(isDouble);
        (isDouble ? m_doubleTextFirst : m_singleText).Text = string.Join("\n", lines.Take(inFirst));
        m_doubleTextSecond.Text = string.Join("\n", lines.Skip(inFirst));
    }
}
