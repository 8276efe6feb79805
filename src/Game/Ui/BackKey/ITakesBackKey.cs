namespace Mirelo;

/// <summary>Something that the back key speaks to while it is in front, see <see cref="BackButtonListener"/>.</summary>
public interface ITakesBackKey
{
    SceneObject Object { get; }

    /// <summary>True when it is done with the key, which then goes to the next one. Nobody else hears of this press.</summary>
    bool Press();
}
