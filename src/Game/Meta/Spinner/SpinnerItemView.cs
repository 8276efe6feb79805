/*
 * Fills one field from its item: colours and icon come from the view config, the amount from the
 * item itself.
 */
namespace Mirelo;

/// <summary>One field of the wheel.</summary>
public class SpinnerItemView : Component
{
    public Image background = null!;
    public Image icon = null!;
    public Label amountLabel = null!;

    public void Init(SpinnerItemConfig item)
    {
        // An id without a view config gives null here; the field then keeps the look it had, but
        // still shows its amount, such as X25.
        if (item.ViewConfig is { } view)
        {
            ChangeBackgroundColor(view.color);
            ChangeTextColor(view.textColor);
            ChangeIcon(view.image);
        }
        ChangeAmount(item.Amount);
    }

    public void ChangeBackgroundColor(Color color) => background.Color = color;

    public void ChangeTextColor(Color color) => amountLabel.Face = color;

    public void ChangeIcon(Sprite? image) => icon.Sprite = image;

    public void ChangeAmount(int amount) => amountLabel.Text = $"X{amount}";
}
