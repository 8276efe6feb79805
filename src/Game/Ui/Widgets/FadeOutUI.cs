namespace Mirelo;

/// <summary>Short news over everything, that rises, fades and is gone: a word, or a gain with its picture. Places are pixels of the screen.</summary>
public class FadeOutUI : Component
{
    private const float CurrencySize = 50;
    private const float LineHeight = 56;

    public UiRect m_container = null!;

    private Vector2 m_from;

    /// <summary>Null when no scene has room for it.</summary>
    public static FadeOutUI? CreateFadeOutUI() => PopupCanvas.Front is { } canvas
        ? Resources.Load<Template<FadeOutUI>>("UI/Generic/FadeOutUI/FadeOutUI")?.Instantiate(canvas)
        : null;

    public static void ShowText(string text, UISettings.FontMaterialId style, float fontSize) => ShowText(text, Vector2.Zero, style, fontSize);

    public static void ShowText(string text, Vector2 position, UISettings.FontMaterialId style, float fontSize)
    {
        if (CreateFadeOutUI() is not { } shown)
            return;
        var label = shown.m_container.AddLabel(text, (UISettings.GetFontMaterial(style) ?? new TextStyle()) with { Size = fontSize });
        // Words may be wider than the thing at the edge of the screen to which they belong.
        var (area, half) = (Screen.SafeArea, label.TextSize.X * label.Object.WorldScale.X / 2);
        shown.Place(label.UiRect, position with { X = MathF.Max(area.Min.X + half, MathF.Min(position.X, area.Max.X - half)) });
    }

    /// <summary>Gains that come quickly from one place make room for each other, so that all can be read.</summary>
    public static void ShowCurrency(int amount, CurrencyType currency, Vector2 position)
    {
        foreach (var earlier in Scenes.FindComponents<FadeOutUI>().Where(news => news.m_from == position))
            earlier.m_container.Object.Children[0].LocalPosition += new Vector2(0, LineHeight);
        ShowText($"+<sprite={Helper.GUI.CurrencyTypeToSpriteIndex(currency)}>  {amount}", position, UISettings.FontMaterialId.CommonOutlineWhite, CurrencySize);
    }

    public static void ShowContent(UiRect content, Vector2 position)
    {
        if (CreateFadeOutUI() is { } shown)
            shown.Place(content, position);
        else
            content.Object.Destroy();
    }

    /// <summary>The end of its clip.</summary>
    public void OnFaded() => Object.Destroy();

    private void Place(UiRect content, Vector2 position)
    {
        m_from = position;
        content.Object.SetParent(m_container.Object, keepWorldPlace: false);
        content.AnchorMin = content.AnchorMax = Anchor.Bottom;
        content.Object.LocalScale = Vector2.One;
        content.Object.Position = position;
    }
}
