/*
 * Makes the three templates GubPassScroll builds its track from: a start without rewards, a
 * regular checkpoint with one free and one premium reward, and a repeated one at the end with a
 * free reward. Make gives each the common root, container and bar, then calls the template's own
 * fill, which adds marks and rewards and stores them in the GubPassCheckPoint. Positions along x
 * count from the root's left edge, where the first mark is centred; y counts from the middle line.
 */
namespace Mirelo.Content;

/// <summary>The checkpoints of the season's track: free rewards above the line, those of the premium pass below.</summary>
internal static class PassTrack
{
    public const float Height = 776;
    public const float Spacing = 250;
    private const float CardScale = 0.68f;
    /// <summary>
    /// A card is 258.4 high, so its lower edge is at 228 - 129.2 = 98.8. The claim button hangs 60
    /// lower, down to 38.8, and just clears the mark, which reaches up to 38.
    /// </summary>
    private const float FreeRow = 228;
    /// <summary>
    /// Here the button ends at -192 - 129.2 - 60 = -381.2, still inside the track's lower edge at
    /// -388.
    /// </summary>
    private const float PremiumRow = -192;
    private const float MarkSize = 76;

    /// <summary>Of the bar before the repeated reward.</summary>
    private const float LastBar = 330;

    /// <summary>
    /// 204 by 258.4. Static fields are set in the order they are written, so sizes and styles stay
    /// above the templates that use them.
    /// </summary>
    private static readonly Vector2 s_cardSize = new Vector2(300, 380) * CardScale;
    private static readonly PlateStyle s_ahead = PlateStyles.Badge with { Face = "#8E84B5 #5F548E", LipColor = Candy.Night.Lip };
    private static readonly PlateStyle s_reached = PlateStyles.Badge with { Face = Candy.Gold.Face, LipColor = Candy.Gold.Lip };
    private static readonly PlateStyle s_groove = PlateStyles.Groove with { Radius = 4 };

    /// <summary>Dims what needs no second look.</summary>
    private static readonly PlateStyle s_collected = new() { Radius = 32 * CardScale, Face = Palette.Dimmed.WithAlpha(0.35f) };

    public static readonly Template<GubPassCheckPoint> First = Make("Start", Spacing, Spacing, point => AddMark(point, "Mark", 0));

    public static readonly Template<GubPassCheckPoint> Regular = Make("Checkpoint", Spacing, Spacing, point =>
    {
        AddMark(point, "Mark", 0);
        point.m_freeReward = AddReward(point, isFree: true, 0, FreeRow);
        point.m_premiumReward = AddReward(point, isFree: false, 0, PremiumRow);
    });

    /// <summary>Its reward stands at the end of its bar.</summary>
    public static readonly Template<GubPassCheckPoint> Repeated = Make("Repeated", 560, LastBar, FillRepeated);

    private static Template<GubPassCheckPoint> Make(string name, float width, float barLength, Action<GubPassCheckPoint> fill) => new(name, root =>
    {
        root.Add<UiRect>().Place(Anchor.Left, Vector2.Zero, new Vector2(width, Height));
        root.Add<GubPassCheckPoint>(point =>
        {
            point.m_cullingGroup = root.Add<CanvasGroup>();
            // Moved back by half a spacing, so a regular place reaches from -125 to 125 around its
            // mark. The repeated one reaches from -125 to 435 and so takes in its card, which ends
            // at 330 + 102 = 432.
            point.m_container = root.AddRect("Place").Size(width, Height).At(Anchor.Left, -Spacing / 2, 0);
            // Comes before fill, so the marks follow the bar among the children and can cover its
            // ends.
            point.m_progressBar = AddBar(root, barLength);
            fill(point);
        });
    });

    private static void FillRepeated(GubPassCheckPoint point)
    {
        // Has to be set before AddReward, which copies it to the reward and adds the attention
        // mark by it.
        point.m_isRepeated = true;
        AddMark(point, "Start", 0);
        // AddMark overwrites m_filledPoint on each call. The start's is saved here, before the end
        // mark takes its place.
        point.m_leftFilledPoint = point.m_filledPoint;
        AddMark(point, "End", LastBar);
        (point.m_indexText, point.m_reachedIndexText) = (null, null);
        // Its middle is at 306 + 24 = 330, on the end mark, in place of the number.
        point.AddImage("Pictures/Icons/Refresh", 48).At(Anchor.Left, LastBar - 24, 0);
        point.AddLabel("STR_MRL_GUB_PASS_REPEATED", TextStyles.Number with { Size = 38 }).At(Anchor.Left, 190, -110).With(label => label.MaxWidth = 340);
        point.m_freeReward = AddReward(point, isFree: true, LastBar, FreeRow);
    }

    private static void AddMark(GubPassCheckPoint point, string name, float x)
    {
        var ahead = point.AddPlate(s_ahead).Size(MarkSize, MarkSize).At(Anchor.Left, x - MarkSize / 2, 0).Named(name);
        // A child that covers the whole badge, so showing or hiding this one object changes the
        // mark between reached and ahead.
        var reached = ahead.AddPlate(s_reached).Fill().Named("Reached");
        point.m_filledPoint = reached.Object;
        point.m_indexText = ahead.AddLabel("", TextStyles.Number);
        point.m_reachedIndexText = ahead.AddLabel("", TextStyles.Number);
    }

    private static GubPassProgressBar AddBar(SceneObject root, float length)
    {
        var groove = root.AddPlate(s_groove).Size(length, 40).At(Anchor.Left).Named("Bar");
        var track = groove.AddRect("Track").Fill(0, 7, 0, 7);
        var fill = track.AddPlate(PlateStyles.Filling(Candy.Gold) with { Radius = 2 }).Fill();
        // The slider merely displays: it takes no input, and it isn't greyed for that.
        return groove.Object.Add<GubPassProgressBar>(bar => bar.m_slider = groove.Object.Add<Slider>(slider =>
            (slider.Fill, slider.Interactable, slider.GreysWhenOff) = (fill.UiRect, false, false)));
    }

    private static GubPassReward AddReward(GubPassCheckPoint point, bool isFree, float x, float y)
    {
        // The x passed in is the card's middle, while the anchor counts from its left edge, hence
        // half of 204 is taken off.
        var place = point.AddRect(isFree ? "Free" : "Premium").Size(s_cardSize.X, s_cardSize.Y).At(Anchor.Left, x - s_cardSize.X / 2, y);
        return place.Object.Add<GubPassReward>(reward =>
        {
            (reward.m_checkPoint, reward.m_isFree, reward.m_isRepeated, reward.m_lockedAlpha) = (point, isFree, point.m_isRepeated, 0.85f);
            reward.m_backImage = place.AddPlate(PlateStyles.Glass).Fill(-8).Named("Back");
            var content = place.AddRect("Content").Fill();
            // Sits on the content alone, so fading the card leaves the check, the lock and the
            // claim button as they are.
            reward.m_canvasGroup = content.Object.Add<CanvasGroup>();
            reward.m_rewardVisual = content.AddRewardCard(showType: false).Scaled(CardScale);
            // Lies on the unscaled place and not in the scaled card, which is why its style scales
            // the radius itself.
            var collected = place.AddPlate(s_collected).Fill().Named("Collected");
            collected.AddImage("Pictures/Icons/Check", 110);
            reward.m_collectedImage = collected.Object;
            // The chest's button doesn't fade with the card: it works for locked chests too.
            reward.m_rewardVisual.WithChestInfo(GachaInfoButton.InfoButtonContext.Gubpass, place);
            reward.m_lockedIcon = place.AddImage("Pictures/Icons/Lock", 60).At(Anchor.TopRight, 16, 14).Object;
            reward.m_collectButton = place.AddButton((isFree ? ButtonStyles.Green : ButtonStyles.Gold) with { Size = new Vector2(200, 70) }, "MRL_STR_CLAIM").At(Anchor.Bottom, 0, -60).Named("Claim");
            reward.m_collectText = reward.m_collectButton.GetInChildren<Label>()!;
            reward.m_collectButton.Object.Add<Breathing>();
            if (point.m_isRepeated)
                point.m_attentionMark = place.AddAttentionMark();
        });
    }
}
