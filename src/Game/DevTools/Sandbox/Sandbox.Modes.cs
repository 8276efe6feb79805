namespace Mirelo;

// The regular mode shows all panels, the one for recordings only a bar with the human's spells.
public partial class Sandbox
{
    public SceneObject m_regularContainer = null!;
    public SceneObject m_specialUAContainer = null!;
    public SandboxSpellsUA m_spellsUAContainer = null!;

    public void OnGoToRegularMode()
    {
        m_regularContainer.SetActive(true);
        m_specialUAContainer.SetActive(false);
    }

    public void OnGoToUAMode()
    {
        m_regularContainer.SetActive(false);
        m_specialUAContainer.SetActive(true);
        m_spellsUAContainer.Init(SpellSettings.GetSpellIDs());
    }

    /// <summary>Aims the armed spell, or drags the camera.</summary>
    public void OnBGTouch()
    {
        if (m_spellsUAContainer.IsSpellSelected())
            m_spellsUAContainer.CastStart();
        else
            m_cameraController.SetUserInputIsActive(true);
    }

    public void OnBGTouchUp()
    {
        if (m_spellsUAContainer.IsSpellSelected())
            m_spellsUAContainer.CastEnd();
        else
            m_cameraController.SetUserInputIsActive(false);
    }
}
