namespace Mirelo;

/// <summary>One field of the wheel.</summary>
public class SpinnerItemView : Component
{
    public Image background = null!;
    public Image icon = null!;
    public Label amountLabel = null!;

    public void Init(SpinnerItemConfig item)
    {
        if (item.ViewConfig is { } view)
        {
            background.Color = view.color;
            amountLabel.Face = view.textColor;
            icon.Sprite = view.image;
        }
        amountLabel.Text = $"X{item.Amount}";
    }
}
