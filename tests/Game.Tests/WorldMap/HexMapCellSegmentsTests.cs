/*
 * Checks how a map cell's ring, background colour and glowing segment follow from its battles,
 * wins and state. Make builds the component with stand-alone images and clips whose names carry
 * their counts, so a test can tell by name which image is active and which clip plays. The tests
 * then call Setup, and where needed Show and SetSelected, and read the resulting fields.
 */
namespace Mirelo.Tests;

public class HexMapCellSegmentsTests : GameTest
{
    /// <summary>
    /// The five colours differ only so that a comparison tells which state was chosen.
    /// </summary>
    private static readonly Color s_locked = Color.FromHex("#000001");
    private static readonly Color s_open = Color.FromHex("#000002");
    private static readonly Color s_new = Color.FromHex("#000003");
    private static readonly Color s_selected = Color.FromHex("#000004");
    private static readonly Color s_completed = Color.FromHex("#000005");

    /// <summary>
    /// Ring 0 means no ring is active, colour is a 1-based index into the array in the test, and
    /// glowing is a 0-based segment or -1. The rows also fix precedence: locked beats selected and
    /// new, and completed beats selected. Zero battles count as completed.
    /// </summary>
    [Theory]
    // battles, won, available, selected, new: ring, colour, glowing segment
    [InlineData(3, 1, true, true, false, 3, 4, 1)]
    [InlineData(3, 3, true, true, false, 3, 5, -1)]
    [InlineData(3, 1, true, false, true, 3, 3, -1)]
    [InlineData(3, 1, true, false, false, 3, 2, -1)]
    [InlineData(6, 2, false, true, true, 6, 1, -1)]
    [InlineData(1, 0, true, true, false, 0, 4, 0)]
    [InlineData(0, 0, true, false, false, 0, 5, -1)]
    public void ARingTellsHowFarTheCellIs(int battles, int won, bool available, bool selected, bool isNew, int ring, int color, int glowing)
    {
        var segments = Make();
        segments.Setup(battles, won, available, selected, isNew);

        Assert.Equal(ring == 0 ? [] : [ring], segments.m_listSegments.Where(image => image.Object.ActiveSelf).Select(image => int.Parse(image.Name)));
        Assert.Equal(new[] { s_locked, s_open, s_new, s_selected, s_completed }[color - 1], segments.m_hexBackgroundFill.Color);
        Assert.Equal((glowing, glowing >= 0), (segments.NextSegment, segments.m_glowAnimation.Object.ActiveSelf));
        // Clip names count from 1, so glowing segment 1 of 3 battles plays "2 of 3".
        Assert.Equal(glowing < 0 ? null : $"{glowing + 1} of {battles}", segments.m_glowAnimation.Current?.Name);
    }

    [Fact]
    public void SelectingMeansNothingWhileTheRingIsOff()
    {
        var segments = Make();
        segments.Setup(2, 0, available: true, selected: false, newState: false);
        // Selecting before Show(true) leaves NextSegment at -1, so the call has to be repeated
        // once the ring is shown.
        segments.SetSelected(true, updateColorState: true);
        Assert.Equal(-1, segments.NextSegment);
        segments.Show(true);
        segments.SetSelected(true, updateColorState: true);
        Assert.Equal((0, s_selected), (segments.NextSegment, segments.m_hexBackgroundFill.Color));
    }

    private static HexMapCellSegments Make()
    {
        var root = new SceneObject("Segments");
        return root.Add<HexMapCellSegments>(segments =>
        {
            segments.m_root = root.AddRect("Root").Object;
            segments.m_hexBackgroundFill = root.AddChild<Image>();
            segments.m_glowAnimation = root.AddRect("Glow").Object.Add<ClipPlayer>();
            // Range(2, 5) yields 2 to 6, so a cell with a single battle has no ring image.
            segments.m_listSegments = [.. Enumerable.Range(2, 5).Select(count => root.AddChild<Image>(name: $"{count}"))];
            // The entry for a count sits at index count - 1 and holds one clip per battle. Unlike
            // the images it starts at 1, so a single battle can still glow, with "1 of 1".
            segments.m_listSegmentProgression = [.. Enumerable.Range(1, 6).Select(count => new HexMapCellSegmentProgress
            {
                listProgressUnits = [.. Enumerable.Range(1, count).Select(unit => new HexMapCellSegmentProgressUnit { glowingAnimationClip = new Clip($"{unit} of {count}", WrapMode.Loop).Lasts(1) })],
            })];
            (segments.m_lockedProgressStageColor, segments.m_unlockedCompletedProgressColor, segments.m_newProgressStageColor) = (s_locked, s_open, s_new);
            (segments.m_selectedCompletedProgressColor, segments.m_hexCompletedProgressColor) = (s_selected, s_completed);
        });
    }
}
