using System.Collections;

namespace Mirelo;

/// <summary>Something that a computer player may do at one end of a group of its Gubs.</summary>
public abstract class Decision(PlayerManager playerManager, Blob blob, CastingSide castingSide)
{
    public bool m_aiLoggingEnabled;

    public Blob blob { get; } = blob;

    public CastingSide castingSide { get; } = castingSide;

    public PlayerManager playerManager { get; } = playerManager;

    public float score { get; private set; }

    /// <summary>Never below 0.</summary>
    public void AddScore(float scoreToAdd) => score = MathF.Max(0, score + scoreToAdd);

    public Gub GetGubFromCastingSide() => castingSide == CastingSide.Right ? blob.RightmostGub : blob.LeftmostGub;

    public float GetCastingX() => GetGubFromCastingSide().XCoord;

    public Vector2 GetCastingPoint() => GetGubFromCastingSide().Object.Position;

    /// <summary>Carries it out, as a routine.</summary>
    public abstract IEnumerator Apply();

    /// <summary>Silent unless a developer turns it on.</summary>
    protected void LogAiMessage(string message)
    {
        if (m_aiLoggingEnabled)
            Log.Info($"AI #{playerManager.index}: {message}");
    }

    /// <summary>People need a moment to aim.</summary>
    protected static Wait Aim() => Wait.Seconds(Rng.Range(0.5f, 1f));
}
