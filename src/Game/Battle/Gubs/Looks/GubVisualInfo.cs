namespace Mirelo;

/// <summary>What a race is drawn from.</summary>
public class GubVisualInfo
{
    /// <summary>The folder with the pictures of its parts and their Rig.json.</summary>
    public string picturesPath = "";

    /// <summary>Only races that leave slime have them.</summary>
    public GubSlime.Settings? slimeSettings;
}
