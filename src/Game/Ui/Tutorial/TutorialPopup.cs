namespace Mirelo;

/// <summary>The popup of a step of the tutorial.</summary>
public partial class TutorialPopup : SimplePopup;
