/*
 * Builds the template for one line in the list of missions. Make lays a back plate and on it two
 * views, a locked one and an open one; the open one holds the icon, texts and bar on the left, the
 * reward and buttons on the right. Several parts share a spot on purpose, and the
 * DailyMissionPlate gets them all in its m_ fields to show the ones that fit the mission's state.
 * The styles, pictures and text variables are handed over in the same way.
 */
using static Mirelo.DailyMissionsSettings;

namespace Mirelo.Content;

/// <summary>A mission's line: what it is, how far it is done, what it brings.</summary>
internal static class MissionPlates
{
    private const float Height = 126;

    /// <summary>
    /// A duller card, handed over as the style for a mission whose reward has been collected.
    /// </summary>
    private static readonly PlateStyle s_done = PlateStyles.Card with { Face = "#F3E4CC #EAD3B2", LipColor = Color.FromHex("#D9B184") };

    private static readonly PlateStyle s_pass = PlateStyles.Card with
    {
        Face = "#9A5CF0 #6B35CF", Rim = Candy.Gold.Face, RimWidth = 7, LipColor = Candy.Grape.Lip, Shine = 0.6f,
    };

    /// <summary>
    /// Paths below "Pictures/". A mission bound to a certain gub shares its picture with the free
    /// one, as PlayMatches and PlayMatchesWithGub do. A new mission needs an entry to have a
    /// picture.
    /// </summary>
    private static readonly Dictionary<DailyMissionId, string> s_icons = new()
    {
        [DailyMissionId.EatGubs] = "Icons/Gub",
        [DailyMissionId.PlayMatches] = "Icons/Play",
        [DailyMissionId.WinMatches] = "Icons/Trophy",
        [DailyMissionId.EatTreesBushes] = "Icons/Leaf",
        [DailyMissionId.WinMatchesMaxGubs] = "Icons/Crown",
        [DailyMissionId.WinMatchesAteAllEnemies] = "Icons/Skull",
        [DailyMissionId.EatDistinctEnemies] = "Icons/Attack",
        [DailyMissionId.WatchAds] = "Icons/Video",
        [DailyMissionId.PlayMatchesWithGub] = "Icons/Play",
        [DailyMissionId.WinMatchesWithGub] = "Icons/Trophy",
        [DailyMissionId.EatTreesBushesWithGub] = "Icons/Leaf",
        [DailyMissionId.SpawnGubs] = "Icons/Heart",
        [DailyMissionId.SpawnGubsWithGub] = "Icons/Heart",
        [DailyMissionId.OpenChests] = "Icons/Chest",
        [DailyMissionId.SpendCoins] = "Icons/CoinHeap",
    };

    /// <summary>
    /// Only the width is free. Texts and bar take about 800 from the left, reward and button about
    /// 546 from the right, so below some 1350 they would run into each other.
    /// </summary>
    public static Template<DailyMissionPlate> Make(float width) => new("Mission", root =>
    {
        root.Add<UiRect>().Place(Anchor.Top, Vector2.Zero, new Vector2(width, Height));
        root.Add<DailyMissionPlate>(plate =>
        {
            var back = plate.m_plateBack = root.AddPlate(PlateStyles.Card).Fill().Named("Back");
            (plate.m_uncollectedStyle, plate.m_collectedStyle, plate.m_gubPassUncollectedStyle) = (PlateStyles.Card, s_done, s_pass);
            // The locked row and the open view both lie on the back plate, so one of them has to
            // be hidden.
            plate.m_lockedContainer = AddLocked(plate, back);
            var open = back.AddRect("Open").Fill();
            plate.m_unlockedContainer = open.Object;
            AddMission(plate, open);
            AddReward(plate, open);
            AddRefresh(plate, open);
            plate.m_buttonAnimationClip = UiClips.ButtonPress;
            plate.m_adsCollectPopup = MissionsPopups.More;
            // The names of these variables must match those used in the translated texts.
            plate.m_missionRewardStrVar = new LocalizationVariable("MRL_STR_VAR_REWARD");
            plate.m_descriptionStrVar = new LocalizationVariable("MRL_STR_VAR_GOAL");
            plate.m_victoryAmountGubsStrVar = new LocalizationVariable("MRL_STR_VAR_VICTORY_GUBS");
            plate.m_missionGubRaceStrVar = new LocalizationVariable("MRL_STR_VAR_GUB");
        });
    });

    private static SceneObject AddLocked(DailyMissionPlate plate, Plate back)
    {
        var row = back.AddRow(18).Named("Locked");
        row.AddImage("Pictures/Icons/Lock", 64);
        plate.m_lockedText = row.AddLabel("", TextStyles.Text with { Size = 36 });
        plate.m_unlockWorldStrVar = new LocalizationVariable("MRL_STR_VAR_WORLD");
        return row.Object;
    }

    private static void AddMission(DailyMissionPlate plate, UiRect open)
    {
        plate.m_missionIcon = open.AddChild<Image>(image => image.KeepAspect = true, "Kind").Size(92, 92).At(Anchor.Left, 24, 2);
        // The pictures are all fetched while the plate is built, not when a mission is first
        // shown.
        plate.m_missionIcons = s_icons.ToDictionary(entry => entry.Key, entry => Resources.Require<Sprite>("Pictures/" + entry.Value));
        // Overlaps the lower right corner of the icon, which reaches from 24 to 116.
        plate.m_gubPassLock = open.AddImage("Pictures/Icons/Lock", 56).At(Anchor.Left, 78, -26).Object;
        // This text and the next have the same place and size, but one is in ink for the light
        // cards and the other in the style for the violet pass plate. Each has a group of its own,
        // so that the plate can switch between them.
        plate.m_missionText = AddText(open, "Text", TextStyles.InkNumber, out plate.m_regularTextsGroup);
        plate.m_gubPassMissionText = AddText(open, "Pass text", TextStyles.Number, out plate.m_gubPassTextsGroup);
        plate.m_progressPlate = open.AddBar(Candy.Leaf, 660, 46).At(Anchor.BottomLeft, 138, 20);
        // The bar brings its own label; the plate needs it to write the progress.
        plate.m_progressText = plate.m_progressPlate.GetInChildren<Label>()!;
    }

    private static Label AddText(UiRect open, string name, TextStyle style, out SceneObject group)
    {
        var place = open.AddRect(name).Fill();
        group = place.Object;
        return place.AddLabel("", style with { Size = 36 }).At(Anchor.TopLeft, 140, -15).With(label => label.MaxWidth = 660);
    }

    private static void AddReward(DailyMissionPlate plate, UiRect open)
    {
        // The button takes 26 to 346 from the right edge, so the text ends 30 before it. Longer
        // texts are held to 170, so that they stay clear of the mission's text.
        plate.m_rewardText = open.AddLabel("", TextStyles.Number with { Size = 50 }).At(Anchor.Right, -376, 4).With(label => label.MaxWidth = 170);
        var sparkles = open.AddGlow(Candy.Gold.Light, 260).At(Anchor.Right, -60, 0);
        plate.m_gubPassCollectVfx = sparkles.Object;
        plate.m_collectButton = open.AddButton(ButtonStyles.Gold with { Size = new Vector2(320, 96) }, "MRL_STR_COLLECT").At(Anchor.Right, -26, 2).Named("Collect");
        // Whoever looks for the button by its tag depends on this exact string.
        plate.m_collectButton.Object.Tag = "MissionClaimButton";
        plate.m_collectButtonLocText = plate.m_collectButton.GetInChildren<Label>()!;
    }

    private static void AddRefresh(DailyMissionPlate plate, UiRect open)
    {
        // The same size and place as the collect button, so a mission can offer either collecting
        // or changing, not both.
        var group = open.AddRect("Change").Size(320, 96).At(Anchor.Right, -26, 2);
        plate.m_adsPlate = group.Object;
        plate.m_adsRefreshButton = group.AddButton(ButtonStyles.Purple with { Size = new Vector2(320, 96) }, "MRL_STR_REFRESH", icon: "Pictures/Icons/Video").Named("Change for a video");
        // Lies right on the video button, so only one way of changing can be shown. Its text is a
        // blank and not a key; the label is fetched below for the plate to fill.
        plate.m_currencyRefreshButton = group.AddButton(ButtonStyles.Blue with { Size = new Vector2(320, 96) }, " ", icon: "Pictures/Icons/Refresh").Named("Change for gems");
        plate.m_currencyRefreshButtonText = plate.m_currencyRefreshButton.GetInChildren<Label>()!;
    }
}
