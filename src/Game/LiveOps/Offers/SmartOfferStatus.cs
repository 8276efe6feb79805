/*
 * The order matters: SmartOfferComparer sorts by it, lowest value first.
 */
namespace Mirelo;

public enum SmartOfferStatus
{
    Active,
    Staged,
    Available,
    NotReached,
    Expired,
    CurrentlyExpired,
}
