/*
 * Keeps the owner's ActiveSpellGubs in step with the aiming circles that enter and leave this Gub.
 * Both trigger callbacks first go through CheckForFinger, then the circle's artefactId decides
 * whether the PlayerManager judges the Gub as a target for a spell or for an artefact. Select and
 * Deselect take that verdict and change the shared list and the look.
 */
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
        // Null or empty means that the circle aims a spell.
        if (string.IsNullOrEmpty(circle.artefactId))
            SelectGubViaSpell();
        else
            SelectGubViaArtefact(circle.artefactId);
    }

    public void DeselectGub(FingerCircle circle)
    {
        if (string.IsNullOrEmpty(circle.artefactId))
            DeselectGubViaSpell();
        else
            DeselectGubViaArtefact(circle.artefactId);
    }

    public void SelectGubViaSpell() => Select(m_gub.playerManager.SpellValidatesGub(m_gub));

    public void SelectGubViaArtefact(string artefactId) => Select(m_gub.playerManager.GubIsValidForArtefact(m_gub, artefactId));

    public void DeselectGubViaSpell() => Deselect(m_gub.playerManager.SpellValidatesGub(m_gub));

    public void DeselectGubViaArtefact(string artefactId) => Deselect(m_gub.playerManager.GubIsValidForArtefact(m_gub, artefactId));

    private void Select(bool isTarget)
    {
        if (!isTarget)
            return;
        var selected = m_gub.playerManager.ActiveSpellGubs;
        // Entering twice must not list it twice, since Deselect removes a single entry.
        if (!selected.Contains(m_gub))
            selected.Add(m_gub);
        if (m_gub.isHuman)
            m_visual.OnSelected();
    }

    private void Deselect(bool isTarget)
    {
        // One that was selected may have stopped being a target within the circle.
        var wasSelected = m_gub.playerManager.ActiveSpellGubs.Remove(m_gub);
        // With both false the look stays untouched; unlike in Select, isHuman plays no part here.
        if (isTarget || wasSelected)
            m_visual.OnDeselected();
    }

    private bool CheckForFinger(Collider other, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out FingerCircle? circle)
    {
        circle = null;
        if (other.Object.Tag != FingerTag)
            return false;
        // The tagged collider may sit on a child of the circle, so the search goes up through the
        // parents.
        circle = other.Object.GetInParents<FingerCircle>();
        if (circle != null)
            return circle.CollidesWithPlayer(m_gub.playerIndex);
        QDebug.LogError("something is wrong");
        return false;
    }
}
