using System.Numerics;

namespace Engine;

/// <summary>Lets its element swell and sink a little all the time, to draw the eye to it. Only the drawing moves.</summary>
public sealed class Breathing : UiElement, IWrapsDrawing
{
    /// <summary>The share of its size by which it grows.</summary>
    private const float Strength = 0.04f;

    /// <summary>Seconds from one breath to the next.</summary>
    private const float Period = 1.6f;

    bool IWrapsDrawing.Begin(Painter painter)
    {
        var breath = MathF.Sin((float)(Time.UnscaledNow % Period) / Period * MathF.Tau);
        UiPicture.Scale(painter, Object, new Vector2(1 + breath * Strength, 1 - breath * Strength * 0.4f), UiRect.Rect.Center);
        return true;
    }
}
