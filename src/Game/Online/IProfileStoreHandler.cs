namespace Mirelo;

/// <summary>Hears how the storing of the player's profile ended; one of the two is called.</summary>
public interface IProfileStoreHandler
{
    void OnProfileStoreScriptSuccess();

    void OnProfileStoreScriptError();
}
