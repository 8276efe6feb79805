namespace Mirelo;

/// <summary>Hands events of clips that play on a child of a cell on to the cell.</summary>
public class HexMapCellAnimationDelegate : Component
{
    public HexMapCell m_hexMapCell = null!;

    public void CanShortcutAnimation() => m_hexMapCell.CanShortcutAnimation();
}
