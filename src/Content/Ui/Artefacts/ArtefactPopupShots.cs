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

    [Shot("ArtefactUpgraded")]
    public static void Upgraded(HeadlessScreen screen)
    {
        Show(screen, menu => OpenGub(menu).OnArtefactPressed(ArtefactEffectIds.RAW_POWER));
        ScriptedPlayer.Find("Upgrade").Get<Button>()!.Click();
        screen.Run(1);
    }

    private static PopupGubArtefacts OpenGub(SceneObject menu)
    {
        var hub = MetagameInfo.Instance;
        while (hub.PlayerProgress.GetGubLevel(GubRaceID.Spike) < 4)
            hub.PlayerProgress.UpgradeGubLevel(GubRaceID.Spike, "", sendVisualEvent: false);
        ArtefactManager.Instance.AddArtefactToGub(GubRaceID.Spike, ArtefactEffectIds.RAW_POWER, 0, isActive: false);
        var popup = Resources.Require<Template<PopupGubArtefacts>>("Popups/PopupGubArtefacts").Instantiate(menu);
        popup.Init(GubRaceID.Spike, menu);
        return popup;
    }

    private static void Show(HeadlessScreen screen, Action<SceneObject> open)
    {
        open(ProgressShots.OpenMenu().Object);
        screen.Run(1);
    }
}
