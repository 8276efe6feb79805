namespace Mirelo;

/// <summary>Keeps the saved game in the cloud while the player is logged in.</summary>
public partial class SavegameManager
{
    private static SavegameManager? s_instance;

    public static SavegameManager Instance => s_instance ??= new SavegameManager();

    /// <summary>False only when another copy was taken over and the game starts again.</summary>
    public Task<bool> SaveGameAsync(bool blockScreen) => Task.FromResult(true);
}
