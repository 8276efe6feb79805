/*
 * Shows the two boot scenes headless, the loading one at 60 percent, which is set after a first
 * frame and given time to appear.
 */
namespace Mirelo.Content;

internal static class BootShots
{
    [Shot("BootTitle")]
    public static void ShowTitle(HeadlessScreen screen)
    {
        Scenes.Load("BootScene");
        screen.Run(1);
    }

    [Shot("BootLoading")]
    public static void ShowLoading(HeadlessScreen screen)
    {
        Scenes.Load("Loading");
        screen.Frame();
        Scenes.FindComponent<LoadingScreenTransition>()!.ShowProgress(0.6f);
        screen.Run(1.2f);
    }
}
