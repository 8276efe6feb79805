namespace Mirelo;

/// <summary>A text that arrives from the server in every language.</summary>
public class OnlineLocalizedString
{
    public bool localized = true;
    public string EN = "";
    public string ES = "";
    public string IT = "";
    public string FR = "";
    public string DE = "";
    public string RU = "";
    public string PT = "";
}
