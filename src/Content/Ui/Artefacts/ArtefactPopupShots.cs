namespace Mirelo.Content;

internal static class ArtefactPopupShots
{
    [Shot("ArtefactsAll")]
    public static void All(HeadlessScreen screen) =>
        Show(screen, menu => Resources.Require<Template<PopupArtefacts>>("Popups/StageSelection/PopupArtefacts").Instantiate(menu).Init(menu));

    [Shot("ArtefactsOfGub")]
    public static void OfGub(HeadlessScreen screen) => Show(screen, menu => OpenGub(menu));

    [Shot("ArtefactsChooseSlot")]
    public static void ChooseSlot(HeadlessScreen screen) => Show(screen, menu =>
    {
        var popup = OpenGub(menu);
        popup.OnInstallPressed(ArtefactEffectIds.LIGHTNING);
        popup.OnInstallPressed(ArtefactEffectIds.JUMPY);
        popup.OnInstallPressed(ArtefactEffectIds.CHEATER);
    });

    [Shot("ArtefactsWrongSlot")]
    public static void WrongSlot(HeadlessScreen screen)
    {
        ChooseSlot(screen);
        Scenes.FindComponent<PopupGubArtefacts>()!.m_slotContainer.GetInChildren<SlotDetailVisual>()!.OnPressed();
        screen.Run(0.4f);
    }

    [Shot("ArtefactDetails")]
    public static void Details(HeadlessScreen screen) => Show(screen, menu => OpenGub(menu).OnArtefactPressed(ArtefactEffectIds.LIGHTNING));

    [Shot("ArtefactsOfSmallGub")]
    public static void OfSmallGub(HeadlessScreen screen) => Show(screen, menu => OpenGub(menu, GubRaceID.Origin, level: 1));

    [Shot("ArtefactDetailsOfSmallGub")]
    public static void DetailsOfSmallGub(HeadlessScreen screen) =>
        Show(screen, menu => OpenGub(menu, GubRaceID.Origin, level: 1).OnArtefactPressed(ArtefactEffectIds.CHEATER));

    [Shot("ArtefactUpgraded")]
    public static void Upgraded(HeadlessScreen screen)
    {
        Show(screen, menu => OpenGub(menu).OnArtefactPressed(ArtefactEffectIds.RAW_POWER));
        ScriptedPlayer.Find("Upgrade").Get<Button>()!.Click();
        screen.Run(1);
    }

    private static PopupGubArtefacts OpenGub(SceneObject menu, GubRaceID race = GubRaceID.Spike, int level = 4)
    {
        var hub = MetagameInfo.Instance;
        while (hub.PlayerProgress.GetGubLevel(race) < level)
            hub.PlayerProgress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        ArtefactManager.Instance.AddArtefactToGub(race, ArtefactEffectIds.RAW_POWER, 0, isActive: false);
        var popup = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts").Instantiate(menu);
        popup.Init(race, menu);
        return popup;
    }

    private static void Show(HeadlessScreen screen, Action<SceneObject> open)
    {
        open(ProgressShots.OpenMenu().Object);
        screen.Run(1);
    }
}
