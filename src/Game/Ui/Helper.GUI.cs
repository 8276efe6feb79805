namespace Mirelo;

public static partial class Helper
{
    public static class GUI
    {
        /// <summary>The currency's picture in the sprite sheet of texts.</summary>
        public static int CurrencyTypeToSpriteIndex(CurrencyType currencyType) => currencyType switch
        {
            CurrencyType.BattlePoint => 9,
            CurrencyType.Hard => 1,
            _ => 0,
        };
    }
}
