namespace Mirelo;

/// <summary>Leads to the community; without an address there is no button.</summary>
public class SocialButton : Component
{
    public string m_url = "";

    public void OnButtonTapped()
    {
        if (m_url != "")
            InAppBrowser.Open(m_url);
    }

    protected override void OnStart()
    {
        if (m_url == "")
            Object.SetActive(false);
    }
}
