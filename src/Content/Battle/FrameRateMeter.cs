/*
 * Offers, as an asset, an object that carries only FPSController.
 */
namespace Mirelo.Content;

internal static class FrameRateMeter
{
    [Asset("FPSController")]
    public static Template<FPSController> Make() => new("FPSController", root => root.Add<FPSController>());
}
