namespace Mirelo;

/// <summary>How one kind of prize looks on the wheel.</summary>
public class SpinnerItemViewConfig : SettingsAsset
{
    public string id = "";
    public Color color;
    public Color textColor;
    public Sprite? image;
}
