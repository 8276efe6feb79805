namespace Mirelo;

/// <summary>Introduces the artefacts, step by step.</summary>
public partial class ArtefactTutorialController
{
    public static bool IsFeatureUnlocked() => false;
}
