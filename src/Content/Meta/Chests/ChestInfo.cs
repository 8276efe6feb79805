/*
 * Builds the chest info popup and the button that leads to it. Fill runs when the popup is made
 * and stores the chest pictures and two alternative layouts, one column or two, in the popup's
 * fields. The texts stay empty here, since they depend on the chest.
 */
namespace Mirelo.Content;

/// <summary>The list of what a chest may hold, and the small button that opens it.</summary>
public static class ChestInfo
{
    private static readonly TextStyle s_line = TextStyles.InkNumber with { Size = 34, LineHeight = 1.45f };

    [Asset("Popups/ChestInfo")]
    public static Template<GachaInfoPopup> Template() => PopupTemplates.Make<GachaInfoPopup>("", 1420, 800, Fill, Candy.Sky);

    /// <summary>Tell it the chest with <see cref="GachaInfoButton.SetGachaId"/>.</summary>
    public static GachaInfoButton AddChestInfo(this EngineObject parent, GachaInfoButton.InfoButtonContext context, float size = 72)
    {
        var button = parent.AddButton(ButtonStyles.Square(Candy.Sky, size), icon: "Pictures/Icons/About").Named("Chest info");
        var info = button.Object.Add<GachaInfoButton>(made => made.m_buttonContext = context);
        // The click is wired here, so callers need not connect it. They still have to give the
        // returned component its chest.
        button.Clicked += info.OnButtonPress;
        return info;
    }

    private static void Fill(GachaInfoPopup popup, Plate sheet)
    {
        // The popup is made with an empty title, and its label is fetched by path so that the
        // chest's name can be written there. If the ribbon or its child gets another name, this
        // line fails.
        popup.m_popupTitle = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_visualSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");
        var place = sheet.AddRect("Chest").Size(360, 440).At(Anchor.Left, 50, -10);
        place.AddGlow(Candy.Gold.Light.WithAlpha(0.8f), 430);
        // Both pictures have the same centre and differ in size, 340 against 260.
        popup.m_gachaBoxVisual = AddChest(place, 340);
        popup.m_gachaBoxSmallVisual = AddChest(place, 260);
        popup.m_gachaText = place.AddLabel("", TextStyles.InkNumber).At(Anchor.Bottom, 0, -40).With(label => label.MaxWidth = 360);

        var list = sheet.AddPlate(PlateStyles.Inset).Size(900, 600).At(Anchor.Right, -50, -14).Named("Contents");
        popup.m_singleText = list.AddRect("Single").Fill().AddLabel("", s_line with { Size = 48 });
        // The group is the "Single" rectangle around the label, as the row is the group of the two
        // columns. Each layout can thus be switched as a whole.
        popup.m_singleGroup = popup.m_singleText.Object.Parent!;
        var columns = list.AddRow(40).Named("Double").With(row => row.Align = Anchor.Top);
        popup.m_doubleGroup = columns.Object;
        popup.m_doubleTextFirst = columns.AddLabel("", s_line);
        popup.m_doubleTextSecond = columns.AddLabel("", s_line);
        foreach (var label in (Label[])[popup.m_singleText, popup.m_doubleTextFirst, popup.m_doubleTextSecond])
            label.Align = Anchor.TopLeft;
    }

    private static Image AddChest(UiRect place, float size) => place.AddChild<Image>(image => image.KeepAspect = true).Size(size, size).Moved(0, 20);
}
