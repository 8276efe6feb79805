/*
 * Lays out a wheel of eight prize fields in a popup, the button that leads to it, and a shot of
 * it. Views lists the looks by id; Popup makes one field for each entry and collects them in the
 * popup's items, in the same order. The fields come without picture and amount, which are left to
 * SpinnerPopup and its item views.
 */
namespace Mirelo.Content;

/// <summary>The prize wheel. It can be looked at, but nothing turns it yet, so only developers find its button in the menu.</summary>
internal static class PrizeWheel
{
    /// <summary>
    /// Width and radius of a field. At 45 degrees the rim spans 2 × 344 × sin 22.5° ≈ 263, so
    /// fields 260 wide stand almost edge to edge.
    /// </summary>
    private static readonly Vector2 s_field = new(260, 344);

    [Asset("Settings/SpinnerItemViewCollection")]
    public static SpinnerItemViewCollection Views() => new()
    {
        itemsConfigs =
        [
            View("CoinsChest", Candy.Berry, "Rewards/Coins6"), View("CoinsMedium", Candy.Gold, "Rewards/Coins3"),
            View("GubPartBig", Candy.Grape, "Icons/GubShards"), View("GubPass", Candy.Mint, "Icons/BattlePoints"),
            View("GubPartMedium", Candy.Pink, "Icons/GubShards"), View("CoinsBig", Candy.Gold, "Rewards/Coins4"),
            View("GubPartSmall", Candy.Sky, "Icons/GubShards"), View("CoinsSmall", Candy.Leaf, "Rewards/Coins2"),
        ],
    };

    [Asset("Popups/StageSelection/PopupSpinner")]
    public static Template<SpinnerPopup> Popup() => PopupTemplates.Make<SpinnerPopup>("MRL_STR_POPUP_PREMATCH_INFO_HEXREWARD_HEADER", 860, 900, (popup, sheet) =>
    {
        // Has no size, so that its place is a single point: the middle around which the fields
        // turn.
        var wheel = sheet.AddRect("Wheel").Size(0, 0).Moved(0, -20);
        // The step of 45 degrees fits eight entries, 8 × 45 = 360. With another number of entries
        // the fields would overlap or leave a gap.
        for (var i = 0; i < Views().itemsConfigs.Count; i++)
            popup.items.Add(AddField(wheel, -45 * i));
        // Added after the fields, to cover the point where their tips meet.
        wheel.AddPlate(PlateStyles.Knob with { Radius = 70 }).Size(120, 120).Named("Hub");
    }, Candy.Gold);

    public static SpinnerButton AddSpinnerButton(this EngineObject parent)
    {
        var button = parent.AddButton(ButtonStyles.Square(Candy.Pink, 130), icon: "Pictures/Icons/Gift").Named("Prize wheel");
        return button.Object.Add<SpinnerButton>(spinner =>
        {
            spinner.button = button;
            spinner.spinsLabel = button.AddLabel("", TextStyles.Caption).At(Anchor.Bottom, 0, 12);
            spinner.videoIcon = button.AddImage("Pictures/Icons/Video", 48).At(Anchor.TopRight, 14, 12).Object;
        });
    }

    [Shot("PrizeWheel")]
    public static void Show(HeadlessScreen screen)
    {
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        Scenes.Load("StageSelectScene");
        screen.Run(0.5f);
        // Calls the menu's handler directly, so the shot doesn't depend on the button being there.
        Scenes.FindComponent<StageSelection>()!.OnSpinnerPressed();
        screen.Run(0.6f);
    }

    private static SpinnerItemView AddField(UiRect wheel, float degrees)
    {
        var field = wheel.AddImage("Pictures/Widgets/WheelField").Size(s_field.X, s_field.Y).Named("Field");
        // Makes the field turn about its lower tip instead of its middle; without it the fields
        // wouldn't fan out from the hub.
        field.UiRect.Pivot = Anchor.Bottom;
        field.Object.LocalRotation = degrees;
        return field.Object.Add<SpinnerItemView>(view =>
        {
            view.background = field;
            // Icon and amount are children of the field and tilt with it. The amount is placed 58
            // below the rim, the icon from 104 to 200.
            view.icon = field.AddChild<Image>(image => image.KeepAspect = true, "Icon").Size(96, 96).At(Anchor.Top, 0, -104);
            view.amountLabel = field.AddLabel("", TextStyles.Number).At(Anchor.Top, 0, -58);
        });
    }

    /// <summary>
    /// Takes the colour halfway between the candy's light and full tones. The picture's path is
    /// given without its root: "Rewards/Coins6" loads "Pictures/Rewards/Coins6".
    /// </summary>
    private static SpinnerItemViewConfig View(string id, Candy candy, string picture) => new()
    {
        id = id, color = Color.Lerp(candy.Light, candy.Full, 0.5f), textColor = Color.White, image = Resources.Require<Sprite>("Pictures/" + picture),
    };
}
