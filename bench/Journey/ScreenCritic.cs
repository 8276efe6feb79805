/*
 * Judges the screen as it is now and reports a fault only if the look before saw the same one at
 * the same place, so Look must be called again and again, and a single call reports nothing. Judge
 * first gathers the texts that can really be seen, with their boxes in screen pixels, then tests
 * each text alone, each pair of texts, and at last the buttons. The helpers below decide what is
 * visible, what lies over what, and how much overlap is still fine.
 */
using System.Text.RegularExpressions;

namespace Mirelo.Bench;

/// <summary>
/// Looks at the user interface for what no player should see: texts that are cut off, lie over each other or were never
/// translated, and buttons that hang out of the screen. What still moves is left alone until it stands.
/// </summary>
internal sealed partial class ScreenCritic(Findings findings)
{
    // Pixels on a screen of 1080 lines: letters have some air around them.
    private const float Tolerance = 4;

    /// <summary>On a canvas of 1080 lines.</summary>
    private const float SmallestLetters = 14;

    /// <summary>
    /// The faults of the previous look, reported or not.
    /// </summary>
    private HashSet<(string Kind, string What, Vector2 Place)> m_before = [];

    private readonly record struct Writing(Label Label, Rect Box);

    public void Look()
    {
        // Judge is lazy; making a set runs it to its end and merges equal faults.
        var now = Judge().ToHashSet();
        foreach (var (kind, what, _) in now.Where(m_before.Contains))
            findings.Add(kind, $"{Scenes.Current.Name}: {what}");
        // Replaced and not added to, so a fault that goes away must again be seen twice in a row.
        m_before = now;
    }

    /// <summary>
    /// Each pair of texts is compared once, and only within the same canvas order. Buttons are
    /// checked against the whole screen, texts against its safe area.
    /// </summary>
    private static IEnumerable<(string Kind, string What, Vector2 Place)> Judge()
    {
        var writings = Read();
        foreach (var writing in writings)
            if (FindFault(writing) is { } fault)
                yield return (fault, Describe(writing.Label), Round(writing.Box.Min));
        for (var i = 0; i < writings.Count; i++)
            for (var k = 0; k < i; k++)
                // What comes over a screen for a moment, like a notice, may cover it.
                if (OrderOf(writings[i].Label.Object) == OrderOf(writings[k].Label.Object) && Collide(writings[i].Box, writings[k].Box))
                    yield return ("texts over each other", $"{Describe(writings[k].Label)} and {Describe(writings[i].Label)}", Round(writings[i].Box.Min));
        foreach (var button in Scenes.FindComponents<Button>().Where(button => button.CanBeUsed && IsSeen(button.Object) && HangsOut(button.Object))
            .Where(button => ShowsAt(button.Object, ScriptedPlayer.PointOn(button.Object))))
            yield return ("button outside the screen", NameOf(button.Object), Round(BoxOf(button.Object, button.UiRect.Rect).Min));
    }

    private static List<Writing> Read()
    {
        var all = new List<Writing>();
        foreach (var label in Scenes.FindComponents<Label>())
        {
            if (string.IsNullOrWhiteSpace(label.Text) || label.Color.A < 0.5f || !IsSeen(label.Object))
                continue;
            var (rect, size) = (label.UiRect.Rect, label.TextSize);
            // Align shares out the free space: a text 80 wide in a place of 200, aligned at 0.5,
            // begins 60 from the edge. A text of 240 begins at -20, so the box also shows what
            // sticks out.
            var corner = rect.Min + (rect.Size - size) * label.Align;
            var box = BoxOf(label.Object, new Rect(corner, corner + size));
            // A text counts as visible when its middle is, so one that is covered only at its edge
            // is still judged.
            if (ShowsAt(label.Object, box.Center))
                all.Add(new Writing(label, box));
        }
        return all;
    }

    /// <summary>
    /// The first fault that fits is the only one told for this text, so the order of the tests
    /// matters.
    /// </summary>
    private static string? FindFault(Writing writing)
    {
        var (label, box) = (writing.Label, writing.Box);
        if (Untranslated().IsMatch(label.Text))
            return "untranslated text";
        // The letters' size relative to the root canvas, whose own scale is divided out: size 20
        // on a label scaled to 0.6 under a root of scale 1 gives 12, which is too small.
        if (label.ChosenFontSize * label.Object.WorldScale.Y / label.GetInParents<Canvas>()!.Root.Object.WorldScale.Y < SmallestLetters)
            return "text too small to read";
        // Measured in the label's own units, so the tolerance is not scaled to the screen here.
        // Labels that don't size themselves are not tested.
        if (label.AutoSizes && (label.TextSize.X > label.UiRect.Size.X + Tolerance || label.TextSize.Y > label.UiRect.Size.Y + 2 * Tolerance))
            return "text too long for its place";
        if (!IsScrolled(label.Object) && !Holds(Screen.SafeArea, box))
            return "text outside the screen";
        if (IsPartlyCovered(label, box))
            return "text partly under something";
        return RunsOverPlate(label, box) ? "text over the edge of its plate" : null;
    }

    /// <summary>By a plate that comes after it, on the same ground or one below.</summary>
    private static bool IsPartlyCovered(Label label, Rect box)
    {
        var thing = label.Object;
        // Climbs three levels: the label's own later siblings, then those of its parent, then
        // those of its grandparent. Later siblings are the ones drawn on top.
        for (var level = 0; level < 3 && thing.Parent is { } parent; level++, thing = parent)
            foreach (var later in parent.Children.SkipWhile(child => child != thing).Skip(1))
                if (later.Active && later.Get<Plate>() is { IsActiveAndEnabled: true } plate && IsSeen(later) && Collide(BoxOf(later, plate.UiRect.Rect), box))
                    return true;
        return false;
    }

    /// <summary>A text may stand beside its picture, but not half on it.</summary>
    private static bool RunsOverPlate(Label label, Rect box)
    {
        // Only if the nearest graphic above the label is a plate; on any other ground there is no
        // edge to run over.
        if (label.Object.Parent?.GetInParents<Graphic>() is not Plate plate)
            return false;
        var ground = BoxOf(plate.Object, plate.UiRect.Rect);
        // Takes 12% off the top and the bottom of the box, as lines are higher than their letters:
        // 6 pixels each for a text 50 high. The middle must lie on the plate, else the text stands
        // beside it.
        var air = new Vector2(0, box.Size.Y * 0.12f);
        return ground.Contains(box.Center) && !Holds(ground, new Rect(box.Min + air, box.Max - air));
    }

    /// <summary>Of things in the world, like the names on the map, the camera decides what is seen.</summary>
    private static bool IsSeen(SceneObject thing)
    {
        // What passes has a canvas, which BoxOf relies on.
        if (thing.GetInParents<Canvas>() is not { } canvas || canvas.Root.Mode == CanvasMode.World)
            return false;
        // One ancestor squeezed to nothing or faded below 0.95 hides everything under it, so menus
        // that are still fading in are not judged.
        for (var at = thing; at != null; at = at.Parent)
            if (at.LocalScale.X == 0 || at.Get<CanvasGroup>() is { IsActiveAndEnabled: true, Alpha: < 0.95f })
                return false;
        return true;
    }

    /// <summary>Neither out of the screen, where menus wait, nor cut off by a list's view, nor covered.</summary>
    private static bool ShowsAt(SceneObject thing, Vector2 point)
    {
        if (!new Rect(Vector2.Zero, Screen.Size).Contains(point))
            return false;
        // Lists can be nested, so the point must lie in the area of every mask above the thing.
        for (var mask = thing.GetInParents<Mask>(); mask != null; mask = mask.Object.Parent?.GetInParents<Mask>())
            if (!BoxOf(mask.Object, mask.Area).Contains(point))
                return false;
        var hit = Pointers.Find(point);
        // A hit on the thing itself, its child or its ancestor doesn't cover it; a stranger does
        // only if it is drawn later.
        return hit == null || IsWithin(thing, hit) || IsWithin(hit, thing) || !LiesOver(hit, thing);
    }

    /// <summary>
    /// The canvas order decides first. Within the same order it is the place in the tree: the paths
    /// are followed down from the root to where they part, and there the later sibling lies on top.
    /// For root/menu/a and root/menu/b, two steps are shared and a and b are compared among the
    /// children of menu.
    /// </summary>
    private static bool LiesOver(SceneObject one, SceneObject other)
    {
        var (a, b) = (PathOf(one), PathOf(other));
        var (canvasA, canvasB) = (OrderOf(one), OrderOf(other));
        if (canvasA != canvasB)
            return canvasA > canvasB;
        var common = a.Zip(b).TakeWhile(pair => pair.First == pair.Second).Count();
        if (common == 0)
            return Scenes.Current.Roots.ToList().IndexOf(a[0]) > Scenes.Current.Roots.ToList().IndexOf(b[0]);
        // One is an ancestor of the other; the deeper one lies on top.
        if (common == a.Count || common == b.Count)
            return a.Count > b.Count;
        var children = a[common - 1].Children.ToList();
        return children.IndexOf(a[common]) > children.IndexOf(b[common]);
    }

    /// <summary>
    /// A canvas without an order of its own takes that of the next one above; if none has any, it
    /// is 0.
    /// </summary>
    private static int OrderOf(SceneObject thing)
    {
        for (var canvas = thing.GetInParents<Canvas>(); canvas != null; canvas = canvas.Object.Parent?.GetInParents<Canvas>())
            if (canvas.Order is { } order)
                return order;
        return 0;
    }

    /// <summary>
    /// From the root down to the thing itself, which is why a thing is also within itself.
    /// </summary>
    private static List<SceneObject> PathOf(SceneObject thing)
    {
        var path = new List<SceneObject>();
        for (var at = thing; at != null; at = at.Parent)
            path.Insert(0, at);
        return path;
    }

    private static bool IsWithin(SceneObject inner, SceneObject outer) => PathOf(inner).Contains(outer);

    /// <summary>What lies on a list may stick out of its view.</summary>
    private static bool IsScrolled(SceneObject thing) => thing.GetInParents<ScrollView>() != null || thing.GetInParents<Mask>() != null;

    private static bool HangsOut(SceneObject thing)
    {
        // The thing needs a UiRect and a canvas, which buttons that passed IsSeen have.
        var box = BoxOf(thing, thing.UiRect!.Rect);
        // The ground behind a popup may be larger than the screen.
        return !IsScrolled(thing) && box.Size.X < Screen.Size.X * 0.9f && !Holds(new Rect(Vector2.Zero, Screen.Size), box);
    }

    private static Rect BoxOf(SceneObject thing, Rect local)
    {
        var canvas = thing.GetInParents<Canvas>()!;
        // All four corners are needed because the thing may be turned; the result is the upright
        // box around them.
        var corners = new[] { local.Min, local.Max, new(local.Min.X, local.Max.Y), new(local.Max.X, local.Min.Y) }.Select(corner => canvas.WorldToScreen(thing.ToWorld(corner))).ToList();
        return new Rect(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }

    private static bool Holds(Rect outer, Rect inner) =>
        inner.Min.X > outer.Min.X - Slack && inner.Max.X < outer.Max.X + Slack && inner.Min.Y > outer.Min.Y - Slack && inner.Max.Y < outer.Max.Y + Slack;

    /// <summary>
    /// The tolerance in pixels of the real screen: 4 on 1080 lines, about 2.7 on 720.
    /// </summary>
    private static float Slack => Tolerance * Screen.Size.Y / 1080;

    /// <summary>Lines have air above and below their letters.</summary>
    private static bool Collide(Rect a, Rect b)
    {
        // Negative where the boxes are apart. On 1080 lines, texts 40 and 30 high collide if they
        // share more than 8 pixels across and more than 10.5 in height.
        var overlap = Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min);
        return overlap.X > 2 * Slack && overlap.Y > 0.35f * MathF.Min(a.Size.Y, b.Size.Y);
    }

    /// <summary>
    /// In steps of two pixels, so that a tiny tremble doesn't make a standing text look like a
    /// moving one: 100 and 101 both become 50.
    /// </summary>
    private static Vector2 Round(Vector2 place) => new(MathF.Round(place.X / 2), MathF.Round(place.Y / 2));

    /// <summary>
    /// Numbers become 0, so a counter that runs between two looks is still the same text.
    /// </summary>
    private static string Describe(Label label) => $"'{Digits().Replace(label.Text, "0")}' ({NameOf(label.Object)})";

    /// <summary>
    /// The last five names of the path are enough to find the thing; with its numbers made 0, the
    /// rows of a list give one finding and not many.
    /// </summary>
    private static string NameOf(SceneObject thing) => Digits().Replace(string.Join('/', PathOf(thing).Select(part => part.Name).TakeLast(5)), "0");

    /// <summary>
    /// Finds a bare text key, a placeholder nobody filled, as in '{0} coins', or a name of four or
    /// more capitals between percent signs. A plain '50%' doesn't match.
    /// </summary>
    [GeneratedRegex(@"MRL_STR|\{\d|%[A-Z_]{4,}%")]
    private static partial Regex Untranslated();

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
