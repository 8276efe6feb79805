namespace Mirelo;

/// <summary>The first reward of the season pass.</summary>
public class Tutorial3MenuProcessorGubPass : BaseTutorialGubPassProcessor;

/// <summary>The second one.</summary>
public class Tutorial7MenuProcessorGubPass : BaseTutorialGubPassProcessor;

/// <summary>The third one.</summary>
public class Tutorial9MenuProcessorGubPass : BaseTutorialGubPassProcessor;
