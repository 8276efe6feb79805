using System.Collections;

namespace Mirelo;

// What an effect has in the scene: the pointer that aims it, and an object on which its routines run.
public abstract partial class ActiveArtefactEffect
{
    private FingerCircle? m_cachedFingerPointer;
    private CoroutineHolder? m_cachedCoroutineHolder;

    /// <summary>What strikes again and again stops here: the winner is to be seen.</summary>
    protected static bool IsMatchOver => GameManager.Instance is { GameHasEnded: true };

    protected static ArtefactGameplaySettings Tuning => ArtefactGameplaySettings.Instance;

    /// <summary>Made when it is first asked for. Those of computer players are never seen. Null for effects without aim.</summary>
    public FingerCircle? GetFingerPointer()
    {
        if (m_cachedFingerPointer.IsAlive())
            return m_cachedFingerPointer;
        m_cachedFingerPointer = CreateFingerPointer();
        if (m_cachedFingerPointer == null)
            return null;
        m_cachedFingerPointer.artefactId = artefactData.artefactId;
        m_cachedFingerPointer.Hide();
        if (!IsOwner(GameManager.Instance?.HumanPlayer?.index ?? -1))
            m_cachedFingerPointer.SetVisualsVisible(false);
        return m_cachedFingerPointer;
    }

    /// <summary>Gives the pointer away; the next aim gets a new one.</summary>
    public FingerCircle? ReleaseFingerPointer()
    {
        var pointer = GetFingerPointer();
        m_cachedFingerPointer = null;
        return pointer;
    }

    protected virtual FingerCircle? CreateFingerPointer() => null;

    /// <param name="playerIndices">Whose Gubs it selects; none for a pointer that only aims.</param>
    protected FingerCircle CreateDefaultFingerPointer(float radius, params IEnumerable<int> playerIndices) =>
        CreateSimpleCustomFingerPointer(Tuning.defaultFingerPointer, radius, playerIndices);

    protected FingerCircle CreateSimpleCustomFingerPointer(Template<FingerCircle> template, float radius, params IEnumerable<int> playerIndices)
    {
        var pointer = template.Instantiate(GameManager.Instance?.GetPointerContainer, Vector2.Zero);
        pointer.SetPlayerCollision(playerIndices);
        pointer.Object.Name = PointerName;
        pointer.Object.LocalScale = new Vector2(FindPointerScale(pointer, radius));
        return pointer;
    }

    protected string PointerName => $"player{ownerPlayerIndex}_{artefactData.artefactId}_pointer";

    /// <summary>Runs until the battle's scene is left.</summary>
    protected Routine? StartCoroutine(IEnumerator routine)
    {
        if (!m_cachedCoroutineHolder.IsAlive())
            m_cachedCoroutineHolder = new SceneObject($"{artefactData.artefactId}CoroutineHolder", GameManager.Instance?.GetObjectsContainer).Add<CoroutineHolder>();
        return m_cachedCoroutineHolder.Run(routine);
    }

    /// <summary>So that the drawn circle has the radius.</summary>
    private static float FindPointerScale(FingerCircle pointer, float radius)
    {
        if (pointer.Object.GetInChildren<SpriteRenderer>(includeInactive: true) is { } renderer)
            return 2 * radius / renderer.LocalBounds.Width / renderer.Object.LocalScale.X;
        QDebug.LogError("Couldn't find a sprite inside default finger circle!");
        return radius;
    }

    private sealed class CoroutineHolder : Component;
}
