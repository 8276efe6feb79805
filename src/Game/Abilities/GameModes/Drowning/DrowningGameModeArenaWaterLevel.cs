/*
 * Gives the water's first and last height as the Y coordinates of two scene objects, read anew at
 * each access, to the controller that moves the water.
 */
namespace Mirelo;

public interface IDrowningGameModeArenaWaterLevel
{
    float YCoordinateWaterLevelStart { get; }

    float YCoordinateWaterLevelEnd { get; }
}

/// <summary>Two marks in an arena between which its water moves.</summary>
public class DrowningGameModeArenaWaterLevel : Component, IDrowningGameModeArenaWaterLevel
{
    public SceneObject _waterLevel0 = null!;
    public SceneObject _waterLevel1 = null!;

    public float YCoordinateWaterLevelStart => _waterLevel0.Position.Y;

    public float YCoordinateWaterLevelEnd => _waterLevel1.Position.Y;
}
