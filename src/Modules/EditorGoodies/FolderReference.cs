namespace QModules.EditorGoodies;

/// <summary>Names a folder of the project.</summary>
public class FolderReference
{
    public string GUID = "";
    public string Path = "";
}
