namespace Mirelo;

/// <summary>Shows at the mana bar how much faster mana comes back.</summary>
public interface IFasterGameModeManaBarController
{
    void Setup(IManaBarNodesProvider manaBarNodesProvider, SceneObject manaBar, IPauseGameProcessor pauseGameProcessor);

    void Clear();

    void SetFasterMultiplier(float multiplier);

    void Show(bool show);
}

public interface IManaBarNodesProvider
{
    List<ManaBarNode> ListManaBarNode { get; }
}
