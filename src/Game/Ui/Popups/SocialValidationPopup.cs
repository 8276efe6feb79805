namespace Mirelo;

/// <summary>A plate that tells the player how many others they do better than.</summary>
public class SocialValidationPopup : Component
{
    private const int ValueAlone = 88;

    public SocialValidationController? m_controller;
    public LocalizationVariable m_socialValidationValue = null!;
    public Label m_text = null!;

    public void Init(bool executingAlone)
    {
        m_socialValidationValue.value = CalculateValue(executingAlone).ToString();
        m_text.Say("MRL_STR_SOCIAL_VALIDATION");
    }

    public int CalculateValue(bool executingAlone) => executingAlone || m_controller == null ? ValueAlone : m_controller.Evaluate();
}
