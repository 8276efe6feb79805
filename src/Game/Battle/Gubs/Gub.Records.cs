namespace Mirelo;

public partial class Gub
{
    /// <summary>Its strength in meals.</summary>
    public class BattleData(GubBattleSettings settings)
    {
        public int attack = settings.attack;
        public int defence = settings.defence;
        public int power = settings.power;

        /// <summary>From 1 down to 0, where it has eaten so much that it gets a size smaller.</summary>
        public float eatingAbility = 1;

        /// <summary>Sizes that it still has to lose.</summary>
        public int needToShrinkAmount;

        /// <summary>It got stuck in the ground.</summary>
        public bool trappedInTerrain;
    }

    private class Infection
    {
        public float timer;
        public int infectionPlayerIndex;
    }

    /// <summary>What one Gub can take over from another.</summary>
    public readonly record struct State(float sizeFactor, float impulseFactor, Vector2 position, float rotation, GubPhysics.State physicsState);

    /// <summary>A move to a given place, over a given time, past everything in between. Rotations are in degrees.</summary>
    public class ArrangeProcedure
    {
        public float timer;
        public float duration;
        public Vector2 arrangedPos;
        public Vector2 originalPos;
        public float arrangedRotation;
        public float originalRotation;
    }
}
