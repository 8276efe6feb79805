/*
 * Groups three colours into one look; GubLoadingInfo picks the human player's by list position.
 */
namespace Mirelo;

public class GubColorPreset
{
    public Color bodyColor;
    public Color eyeColor;
    public Color irisColor;
}
