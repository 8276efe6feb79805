/*
 * Runs a cycle in each frame over the paint that every player has on each particle. Registered
 * Gubs first set the step of the particles near them; then each particle takes its step, shows its
 * colour, marks the enemies touching it and falls back to drying; last, the marked Gubs have their
 * zombie progress changed. The passes hand over through growSpeed and affectedGub, which both hold
 * the amount for a single frame, so their order matters. Init fills the particle lists, without
 * which OnFrame has nothing to do.
 */
namespace Mirelo;

/// <summary>
/// All slime of a battle. The grounds are lined with particles; slimy Gubs paint those around them in their player's colour,
/// the paint dries when nobody renews it, and enemies that sit in it turn into zombies.
/// </summary>
public class GubSlimeManager : Component
{
    /// <summary>
    /// One list per ground in the order of its points, so neighbours by index are neighbours on the
    /// surface.
    /// </summary>
    private readonly List<List<ParticleData>> m_particlesData = [];
    private readonly HashSet<Gub> m_slimyGubs = [];
    /// <summary>
    /// The next step of each Gub's zombie progress, not the progress itself: positive in slime,
    /// negative out of it.
    /// </summary>
    private readonly Dictionary<Gub, float> affectedGub = [];
    private readonly List<Gub> gubToRemove = [];
    private GubSlime.Settings m_settings = null!;

    /// <param name="grounds">Points along the surface of each ground.</param>
    /// <param name="playerColors">By player index.</param>
    public static GubSlimeManager Create(GubSlime.Settings settings, List<List<Vector2>> grounds, List<Color> playerColors)
    {
        var manager = new SceneObject(nameof(GubSlimeManager)).Add<GubSlimeManager>();
        manager.Init(settings, grounds, playerColors);
        return manager;
    }

    public void Init(GubSlime.Settings settings, List<List<Vector2>> grounds, List<Color> playerColors)
    {
        // Hang reads the settings, so they must be set before the particles are made.
        m_settings = settings;
        foreach (var ground in grounds)
            m_particlesData.Add([.. ground.Select((_, i) => new ParticleData(Hang(ground, i), playerColors))]);
    }

    public void RegisterGubSlime(GubSlime slime) => m_slimyGubs.Add(slime.Gub);

    public void UnregisterGubSlime(GubSlime slime) => m_slimyGubs.Remove(slime.Gub);

    /// <summary>How far a Gub paints to either side.</summary>
    public int GetAffectedParticlesCount(int sizeLevel)
    {
        // With the default counts a Gub of level 6 takes entry 3 and reaches 4 particles. The
        // array needs at least one entry.
        var counts = m_settings.gubLevelEffectedParticlesCount;
        return counts[Math.Min(sizeLevel, counts.Length - 1)];
    }

    protected override void OnFrame()
    {
        if (GameManager.IsWaitingForStart)
            return;
        // Painting comes first for all, since a Gub also paints particles that lie before the one
        // it touches; in a single loop those would have taken their step already.
        foreach (var ground in m_particlesData)
            UpdateGrowSpeed(ground);
        foreach (var ground in m_particlesData)
            foreach (var particle in ground)
            {
                particle.UpdateProgress();
                UpdateAffectedGub(particle);
                particle.PrepareForNextUpdate(-m_settings.reduceSpeed * Time.Delta);
            }
        UpdateZombieProgressForAffectedGub();
    }

    /// <summary>It hangs from the surface and turns with it, so that no slime shows beside the ground.</summary>
    private GubSlimeParticle Hang(List<Vector2> ground, int i)
    {
        // The direction runs from the previous point to the next, at the ends from the point
        // itself. Neighbours at (0, 0) and (2, 2) turn the particle by 45 degrees; a ground of one
        // point gives 0.
        var along = ground[Math.Min(i + 1, ground.Count - 1)] - ground[Math.Max(i - 1, 0)];
        var particle = m_settings.particlePrefab.Instantiate(Object, ground[i]);
        particle.Object.LocalRotation += MathF.Atan2(along.Y, along.X).ToDegrees();
        return particle;
    }

    private void UpdateGrowSpeed(List<ParticleData> ground)
    {
        for (var i = 0; i < ground.Count; i++)
            foreach (var gub in ground[i].View.ContactGubs)
            {
                if (!gub.IsAlive() || gub.isUnteamed || !m_slimyGubs.Contains(gub))
                    continue;
                var reach = GetAffectedParticlesCount(gub.sizeLevel);
                for (var offset = -reach; offset <= reach; offset++)
                    ground[Math.Abs(i + offset) % ground.Count].Paint(gub.playerIndex, m_settings.growSpeed * Time.Delta);
            }
    }

    private void UpdateAffectedGub(ParticleData particle)
    {
        if (particle.Progress <= 0)
            return;
        // The step is set, not added, so a Gub that touches five slimy particles turns no faster
        // than one that touches a single one.
        foreach (var gub in particle.View.ContactGubs)
            if (gub.IsAlive() && particle.IsEnemySlimeFor(gub.playerIndex))
                affectedGub[gub] = m_settings.gubDeadSpeed * Time.Delta;
    }

    /// <summary>Whoever has been in slime stays here, and recovers as long as it keeps out of it.</summary>
    private void UpdateZombieProgressForAffectedGub()
    {
        // Takes all keys, not just those to be removed, so that the loop below can change the
        // dictionary while it walks.
        gubToRemove.Clear();
        foreach (var gub in affectedGub.Keys)
            gubToRemove.Add(gub);
        foreach (var gub in gubToRemove)
        {
            if (!gub.IsAlive() || gub.isUnteamed || gub.IsZombie || gub.isBeingDestroyed)
            {
                affectedGub.Remove(gub);
                continue;
            }
            gub.ZombiProgress += affectedGub[gub];
            // Becomes the step of the next frame unless UpdateAffectedGub overwrites it first.
            // With the default speeds and a frame of 0.02 seconds that is 0.02 up in slime and
            // 0.02 down outside.
            affectedGub[gub] = -m_settings.reduceSpeed * Time.Delta;
        }
    }

    private class ParticleData(GubSlimeParticle view, List<Color> playerColors)
    {
        private readonly PlayerGubData[] playersGubData = [.. playerColors.Select(color => new PlayerGubData { color = view.MakePale(color) })];

        public GubSlimeParticle View { get; } = view;

        /// <summary>Of the player with the most paint here.</summary>
        public float Progress { get; private set; }

        /// <summary>
        /// Overwrites the drying step; several Gubs of one player at the same spot don't make the
        /// slime grow faster.
        /// </summary>
        public void Paint(int playerIndex, float speed) => playersGubData[playerIndex].growSpeed = speed;

        public bool IsEnemySlimeFor(int playerIndex)
        {
            for (var i = 0; i < playersGubData.Length; i++)
                if (i != playerIndex && playersGubData[i].progress > 0)
                    return true;
            return false;
        }

        /// <summary>Two players' paints mix by their amounts.</summary>
        public void UpdateProgress()
        {
            var (mixed, amount) = (Vector3.Zero, 0f);
            Progress = 0;
            // By reference, because the entries are structs: changes to a copy would be lost.
            foreach (ref var player in playersGubData.AsSpan())
            {
                mixed += new Vector3(player.color.R, player.color.G, player.color.B) * player.progress;
                amount += player.progress;
                player.progress = Math.Clamp(player.progress + player.growSpeed, 0, 1);
                Progress = MathF.Max(Progress, player.progress);
            }
            // Amounts of 0.6 and 0.2 give three parts of the first colour to one of the second.
            // The opacity follows the larger amount, not the sum.
            if (amount > 0)
                mixed /= amount;
            View.SetColor(new Color(mixed.X, mixed.Y, mixed.Z, amount > 0 ? Progress : 0));
        }

        public void PrepareForNextUpdate(float drying)
        {
            foreach (ref var player in playersGubData.AsSpan())
                player.growSpeed = drying;
        }

        private struct PlayerGubData
        {
            public Color color;
            public float progress;
            public float growSpeed;
        }
    }
}
