/*
 * Describes each tutorial battle as a template for its own processor class. TutorialParts.Make
 * builds the overlay, adds the processor and runs the action given here last, so the overlay is
 * there when masks and tooltips are hung on it. The action hands over popups and stores attention
 * items and waiting times by name, so a look at the processor class belongs to any renaming.
 */
namespace Mirelo.Content;

/// <summary>What leads through the four battles of the tutorial.</summary>
internal static class BattleStages
{
    private static readonly Template<Tooltip> s_leafTooltip = new("Plant tooltip", root =>
    {
        root.Add<UiRect>().Size = Vector2.Zero;
        var bubble = root.AddBubble("", Anchor.Bottom, 400).At(Anchor.Center);
        // Mostly left of the plant: on the right the player's Gub is praised.
        var tail = bubble.Object.Find("Tail")!.UiRect!;
        // At 0.8 of a width of 400, 320 lie left of the tail and 80 right of it. The tail's
        // anchors and the bubble's pivot share the value, so the tail stays over the point the
        // bubble is placed at.
        tail.AnchorMin = tail.AnchorMax = bubble.UiRect.Pivot = new Vector2(0.8f, 0);
        bubble.Moved(0, 30);
        bubble.Object.Add<ScaleTween>();
        root.Add<Tooltip>(tooltip => tooltip.m_caption = bubble.Object.Find("Text")!.Get<Label>()!);
    });

    public static readonly Template<BaseTutorialProcessor> First = TutorialParts.Make<Tutorial1BattleProcessor>(stage =>
    {
        (stage.m_reproducePopup, stage.m_firstLevelLeafPopupTemplate, stage.m_leafTooltipOffset) = (TutorialPopups.Reproduce, s_leafTooltip, new Vector2(-0.6f, 2.5f));
        stage.m_locVarGubAmount = new LocalizationVariable("MRL_STR_VAR_GUB_AMOUNT");
        InWorld(stage.AddMask("GubMask", radius: 100), new Vector2(1.5f));
        InWorld(stage.AddTooltip("GubTooltip", "MRL_STR_TOOLTIP_GUB", Anchor.Bottom, 110));
        stage.AddMask("ProgressMask");
        stage.AddTooltip("ProgressTooltip", "MRL_STR_TOOLTIP_PROGRESS", Anchor.Left, 240, width: 660);
        stage.Wait("BeforeGubTooltip", 0.4f);
        stage.Wait("BeforeProgressTooltip", 1.5f);
        stage.Wait("OnProgressTooltip", 3);
        stage.Wait("AfterProgressTooltip", 0.2f);
        stage.Wait("AfterSpellCast", 1.2f);
    });

    public static readonly Template<BaseTutorialProcessor> Second = TutorialParts.Make<Tutorial2BattleProcessor>(stage =>
    {
        (stage.m_eatPopup, stage.m_winPopup) = (TutorialPopups.Eat, TutorialPopups.Win);
        // Tooltips lie on the overlay, which Make leaves at alpha 0. This raises it to 1 and
        // switches off the dark, so the text shows over an undimmed battle.
        stage.BeginWithTexts();
        // Beside it, over the locked spells: above it stand the Gubs to grow.
        stage.AddTooltip("GrowSpell", "MRL_STR_TUTORIAL_2_GROW_SPELL", Anchor.Left, 90, width: 620);
        stage.Wait("OnPlayerFocus", 0.3f);
        stage.Wait("OnOpponentPan", 1.1f);
        stage.Wait("EnemyGrowTick", 0.25f);
        stage.Wait("AfterEnemyGrow", 0.5f);
        stage.Wait("OnPlayerPan", 1.1f);
        stage.Wait("OnPlayerAngry", 0.9f);
        stage.Wait("AfterGrowSpell", 1);
        stage.Wait("OnGrowTooltip", 5);
    });

    public static readonly Template<BaseTutorialProcessor> Third = TutorialParts.Make<Tutorial6BattleProcessor>(stage =>
    {
        stage.m_impulsePopup = TutorialPopups.Impulse;
        stage.Wait("BeforePanToEnemy", 0.3f);
        stage.Wait("OnPanToEnemy", 1.6f);
        stage.Wait("OnPanToPlayer", 1.1f);
        stage.Wait("BeforePopup", 0.4f);
    });

    public static readonly Template<BaseTutorialProcessor> Fourth = TutorialParts.Make<Tutorial8BattleProcessor>(stage =>
    {
        stage.BeginWithTexts();
        // The tail side decides where the bubble goes: this one stands 60 to the right of its
        // point, the next one 60 to the left.
        InWorld(stage.AddTooltip("GubEnemyTooltip1", "MRL_STR_TUTORIAL_ENEMY_GUB", Anchor.Left, 60, width: 300));
        InWorld(stage.AddTooltip("GubEnemyTooltip2", "MRL_STR_TUTORIAL_ENEMY_GUB", Anchor.Right, 60, width: 300));
        stage.Wait("OnEnemyTooltip", 4);
    });

    /// <summary>
    /// The size is given in steps of 117, so 1.5 makes a rect of 175.5 by 175.5. Tooltips pass none
    /// and keep the 0 by 0 they were made with. The item needs its object already, as AddMask and
    /// AddTooltip return it.
    /// </summary>
    private static void InWorld(BaseTutorialProcessor.AttentionItem item, Vector2 size = default)
    {
        item.screenCoords = true;
        item.itemObject!.UiRect!.Size = size * 117;
    }
}
