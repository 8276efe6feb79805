namespace Mirelo;

/// <summary>A word that rises and fades.</summary>
public class FadingFloatingText : Component
{
    public void Initialize(string text)
    {
    }
}
