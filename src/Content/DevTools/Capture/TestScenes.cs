namespace Mirelo.Content;

/// <summary>For developers, who start the game with --scene and the name.</summary>
internal static class TestScenes
{
    /// <summary>The same picture from small to large, to judge what drawing makes of it.</summary>
    [SceneSetup("TestCompressionScene")]
    public static void SetUpCompression(Scene scene)
    {
        var canvas = scene.Add("Canvas").Add<Canvas>();
        canvas.Object.Add<TestCompression>();
        var row = canvas.AddRow(30);
        for (var size = 32; size <= 512; size *= 2)
            row.AddImage("Pictures/Gubs/Origin/Icon", size);
    }

    [SceneSetup("PlayerProgressTestScene")]
    public static void SetUpProgress(Scene scene) => scene.Add("Progress").Add<PlayerProgressTest>();
}
