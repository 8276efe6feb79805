using System.Reflection;

namespace Mirelo.Content;

public static class ContentAssembly
{
    // Whoever shows anything of the content asks for it here first.
    static ContentAssembly()
    {
        SortingLayers.Define("Background", "Scenery", "Elements", "Gubs", "Water", "Ground", "Effects", "Weather", "Pointer", "Default");
        Translation.Find = Localization.GetTranslation;
    }

    public static Assembly Assembly => typeof(ContentAssembly).Assembly;
}
