/*
 * Registers the demo under its scene name, loads it and runs it.
 */
using Mirelo.Demo;

namespace Mirelo.Bench;

internal static class DemoShot
{
    [Shot("Demo")]
    public static void Show(HeadlessScreen screen)
    {
        SceneSetups.Register("Demo", DemoScene.SetUp);
        Scenes.Load("Demo");
        screen.Run(3);
    }
}
