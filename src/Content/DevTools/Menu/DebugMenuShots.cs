/*
 * Draws the developers' menu over different scenes. Each shot names a scene and the titles to open
 * in turn, and Draw loads the scene, shows the menu and switches them on.
 */
namespace Mirelo.Content;

internal static class DebugMenuShots
{
    [Shot("DebugMenu")]
    public static void DrawMenu(HeadlessScreen screen) => Draw(screen, "StageSelectScene", "Player Progress", "MMR & Skill");

    [Shot("DebugMenuArtefacts")]
    public static void DrawArtefacts(HeadlessScreen screen) => Draw(screen, "StageSelectScene", "Artefacts", "Edit Artefacts");

    [Shot("DebugMenuBattle")]
    public static void DrawBattle(HeadlessScreen screen)
    {
        // Has to come first, because Draw loads the battle scene straight away.
        MatchPreparer.Prepare();
        Draw(screen, "GameplayScene", "Gameplay", "#2");
    }

    [Shot("DebugMenuMap")]
    public static void DrawMap(HeadlessScreen screen) => Draw(screen, "StageSelectScene", "Hex Map");

    private static void Draw(HeadlessScreen screen, string scene, params string[] sections)
    {
        Scenes.Load(scene);
        screen.Run(0.5f);
        var menu = Resources.Require<Template<DebugMenuController>>("Debug/DebugMenu").Instantiate();
        menu.SetDebugMenuShown(true);
        foreach (var section in sections)
        {
            // Lets the section opened before build its own toggles, among which the next title is
            // sought.
            screen.Run(0.1f);
            // The beginning of a title is enough and the first match wins; without one, First
            // throws.
            menu.Object.GetAllInChildren<DefaultCheckBox>().First(toggle => toggle.m_title.Text.StartsWith(section, StringComparison.Ordinal)).m_toggle.IsOn = true;
        }
        screen.Run(0.2f);
    }
}
