using System.Numerics;

namespace Engine;

/// <summary>
/// Writes user interface like a page:
/// <code>
/// var panel = canvas.AddPlate(PlateStyles.Popup).Size(900, 600);
/// panel.AddLabel("Hello", TextStyles.Title).At(Anchor.Top, 0, -40);
/// panel.AddButton(ButtonStyles.Green, "Play", OnPlay).At(Anchor.Bottom, 0, 48);
/// </code>
/// A parent is an object or any of its components. New elements stand in the middle of their parent. What places an
/// element gives it back.
/// </summary>
public static class UiBuilder
{
    /// <summary>An empty element, to group others.</summary>
    public static UiRect AddRect(this EngineObject parent, string name = "Group")
    {
        var thing = new SceneObject(name, ObjectOf(parent));
        return thing.Add<UiRect>();
    }

    /// <summary>A new child with a component of this type.</summary>
    public static T AddChild<T>(this EngineObject parent, Action<T>? setUp = null, string? name = null) where T : Component, new() =>
        parent.AddRect(name ?? typeof(T).Name).Object.Add(setUp);

    public static Canvas AddCanvas(this EngineObject parent, string name = "Canvas", int? order = null) =>
        parent.AddChild<Canvas>(canvas => canvas.Order = order, name);

    /// <summary>A surface; see the styles in the game's content.</summary>
    public static Plate AddPlate(this EngineObject parent, PlateStyle style) => parent.AddChild<Plate>(plate => plate.Style = style);

    /// <summary>A picture in its natural size, or in a given height.</summary>
    public static Image AddImage(this EngineObject parent, Sprite? sprite, float? height = null)
    {
        var image = parent.AddChild<Image>(made => made.Sprite = sprite, sprite == null ? "Image" : sprite.Path[(sprite.Path.LastIndexOf('/') + 1)..]);
        image.SetNativeSize();
        if (height != null && sprite != null)
            image.UiRect.Size = sprite.Size * (height.Value / sprite.Size.Y);
        return image;
    }

    public static Image AddImage(this EngineObject parent, string path, float? height = null)
    {
        var sprite = Resources.Load<Sprite>(path);
        if (sprite == null)
            Log.Warning($"There is no picture '{path}'");
        return parent.AddImage(sprite, height);
    }

    public static SolidColor AddColor(this EngineObject parent, Color color) => parent.AddChild<SolidColor>(made => made.Color = color);

    /// <summary>A text, or the identifier of one that then follows the player's language; as large as its letters. <see cref="Size"/> gives it a box, <see cref="Width"/> lets it wrap.</summary>
    public static Label AddLabel(this EngineObject parent, string text, TextStyle style) => parent.AddChild<Label>(label =>
    {
        label.Style = style;
        label.Say(text);
        label.FitWidth = label.FitHeight = true;
    });

    /// <summary>A button with a text, a picture, or both side by side. They are the children "Icon" and "Label" of its "Content".</summary>
    public static Button AddButton(this EngineObject parent, ButtonStyle style, string text = "", Action? clicked = null, string? icon = null)
    {
        var plate = parent.AddPlate(style.Plate).Size(style.Size.X, style.Size.Y).Named(text.Length > 0 ? text : "Button");
        var button = plate.Object.Add<Button>();
        if (clicked != null)
            button.Clicked += clicked;
        var height = style.Size.Y - style.Plate.Lip - 2 * style.Plate.OutlineWidth;
        var room = new Vector2(style.Size.X - 4 * style.Plate.OutlineWidth - 12, height);
        // In the middle of the face, which lies above the lip.
        var content = plate.AddRow(10).Named("Content").Moved(0, style.Plate.Lip / 2);
        if (icon != null)
        {
            var image = content.AddImage(icon, height * (text.Length > 0 ? 0.7f : 0.78f)).Named("Icon");
            room.X -= image.UiRect.Size.X + content.Spacing;
        }
        if (text.Length > 0)
            content.AddLabel(text, style.Text with { Size = MathF.Min(style.Text.Size, height * 0.5f) }).Named("Label").With(label => label.MaxWidth = room.X);
        return button;
    }

    /// <summary>A row, column or grid.</summary>
    public static RowLayout AddRow(this EngineObject parent, float spacing = 0) => parent.AddChild<RowLayout>(row =>
    {
        row.Spacing = spacing;
        row.FitWidth = row.FitHeight = true;
    }, "Row");

    public static ColumnLayout AddColumn(this EngineObject parent, float spacing = 0) => parent.AddChild<ColumnLayout>(column =>
    {
        column.Spacing = spacing;
        column.FitWidth = column.FitHeight = true;
    }, "Column");

    public static GridLayout AddGrid(this EngineObject parent, int columns, Vector2 cellSize, Vector2 spacing) => parent.AddChild<GridLayout>(grid =>
    {
        grid.Columns = columns;
        grid.CellSize = cellSize;
        grid.Spacing = spacing;
        grid.FitWidth = grid.FitHeight = true;
    }, "Grid");

    /// <summary>An area whose content can be scrolled, cut off at its edges. Fill it with <see cref="AddContentColumn"/> or set its Content.</summary>
    public static ScrollView AddScrollView(this EngineObject parent, bool vertical = true, bool horizontal = false)
    {
        var view = parent.AddChild<ScrollView>(made => (made.Vertical, made.Horizontal) = (vertical, horizontal), "Scroll view");
        view.Object.Add<Mask>();
        return view;
    }

    /// <summary>Lines as wide as the view, from its top downwards.</summary>
    public static ColumnLayout AddContentColumn(this ScrollView view, float spacing = 0)
    {
        var column = view.AddColumn(spacing).Named("Content");
        column.FillWidth(Anchor.Top, 0);
        (column.FitHeight, column.StretchAcross) = (true, true);
        view.Content = column.UiRect;
        return column;
    }

    /// <summary>Cards from the left to the right.</summary>
    public static RowLayout AddContentRow(this ScrollView view, float spacing = 0)
    {
        var row = view.AddRow(spacing).Named("Content").At(Anchor.Left);
        view.Content = row.UiRect;
        return row;
    }

    /// <summary>Names the object, so that logic and tests find it.</summary>
    public static T Named<T>(this T element, string name) where T : Component
    {
        element.Object.Name = name;
        return element;
    }

    /// <summary>Hangs the element with one of its nine points on the same point of the parent, and moves it from there.</summary>
    public static T At<T>(this T element, Vector2 anchor, float x = 0, float y = 0) where T : Component
    {
        var rect = RectOf(element);
        rect.Place(anchor, new Vector2(x, y), rect.SizeDelta);
        return element;
    }

    /// <summary>Moves the element from where it hangs.</summary>
    public static T Moved<T>(this T element, float x, float y) where T : Component
    {
        RectOf(element).AnchoredPosition += new Vector2(x, y);
        return element;
    }

    public static T Size<T>(this T element, float width, float height) where T : Component
    {
        SetFit(element, width: false, height: false);
        RectOf(element).Size = new Vector2(width, height);
        return element;
    }

    /// <summary>Fixes the width; texts wrap and layout groups keep to it, and both grow downwards.</summary>
    public static T Width<T>(this T element, float width) where T : Component
    {
        SetFit(element, width: false, height: null);
        var rect = RectOf(element);
        rect.Size = rect.Size with { X = width };
        return element;
    }

    public static T Height<T>(this T element, float height) where T : Component
    {
        SetFit(element, width: null, height: false);
        var rect = RectOf(element);
        rect.Size = rect.Size with { Y = height };
        return element;
    }

    /// <summary>Covers the parent but for these margins.</summary>
    public static T Fill<T>(this T element, float left, float bottom, float right, float top) where T : Component
    {
        SetFit(element, width: false, height: false);
        RectOf(element).Stretch(left, bottom, right, top);
        return element;
    }

    public static T Fill<T>(this T element, float margin = 0) where T : Component => element.Fill(margin, margin, margin, margin);

    /// <summary>Covers the parent's width at one of its edges, in a fixed height.</summary>
    public static T FillWidth<T>(this T element, Vector2 edge, float height, float margin = 0, float y = 0) where T : Component
    {
        SetFit(element, width: false, height: false);
        var rect = RectOf(element);
        rect.Place(edge with { X = 0.5f }, new Vector2(0, y), new Vector2(0, height));
        rect.AnchorMin = new Vector2(0, edge.Y);
        rect.AnchorMax = new Vector2(1, edge.Y);
        rect.SizeDelta = new Vector2(-2 * margin, height);
        return element;
    }

    /// <summary>Scales it around its middle.</summary>
    public static T Scaled<T>(this T element, float scale) where T : Component
    {
        RectOf(element).SetPivot(Anchor.Center);
        element.Object.LocalScale = new Vector2(scale);
        return element;
    }

    /// <summary>Turns it around its middle.</summary>
    public static T Turned<T>(this T element, float degrees) where T : Component
    {
        RectOf(element).SetPivot(Anchor.Center);
        element.Object.LocalRotation = degrees;
        return element;
    }

    /// <summary>Sets more of the component's fields in between.</summary>
    public static T With<T>(this T element, Action<T> change) where T : Component
    {
        change(element);
        return element;
    }

    private static SceneObject ObjectOf(EngineObject thing) => thing as SceneObject ?? ((Component)thing).Object;

    private static UiRect RectOf(Component element) => element.Object.UiRect ?? element.Object.Add<UiRect>();

    private static void SetFit(Component element, bool? width, bool? height)
    {
        if (element is Label label)
        {
            label.FitWidth = width ?? label.FitWidth;
            label.FitHeight = height ?? label.FitHeight;
        }
        if (element is LayoutGroup group)
        {
            group.FitWidth = width ?? group.FitWidth;
            group.FitHeight = height ?? group.FitHeight;
        }
    }
}
