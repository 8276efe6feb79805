namespace Mirelo;

/// <summary>Lets the aiming circle of its player take the Gub as a target.</summary>
public class GubInteractive : Component, ICollisionListener
{
    private const string FingerTag = "Finger";

    public Gub m_gub = null!;
    public GubVisual m_visual = null!;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (CheckForFinger(other, out var circle))
            SelectGub(circle);
    }

    public void OnTriggerExit(Collider own, Collider other)
    {
        if (CheckForFinger(other, out var circle))
            DeselectGub(circle);
    }

    public void SelectGub(FingerCircle circle)
    {
        if (IsTargetOf(circle))
            Select();
    }

    public void DeselectGub(FingerCircle circle)
    {
        m_gub.playerManager.ActiveSpellGubs.Remove(m_gub);
        if (IsTargetOf(circle))
            m_visual.OnDeselected();
    }

    private void Select()
    {
        var selected = m_gub.playerManager.ActiveSpellGubs;
        if (!selected.Contains(m_gub))
            selected.Add(m_gub);
        if (m_gub.isHuman)
            m_visual.OnSelected();
    }

    private bool IsTargetOf(FingerCircle circle) =>
        string.IsNullOrEmpty(circle.artefactId)
            ? m_gub.playerManager.SpellValidatesGub(m_gub)
            : m_gub.playerManager.GubIsValidForArtefact(m_gub, circle.artefactId);

    private bool CheckForFinger(Collider other, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out FingerCircle? circle)
    {
        circle = null;
        if (other.Object.Tag != FingerTag)
            return false;
        circle = other.Object.GetInParents<FingerCircle>();
        if (circle != null)
            return circle.CollidesWithPlayer(m_gub.playerIndex);
        QDebug.LogError("something is wrong");
        return false;
    }
}
