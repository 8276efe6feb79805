namespace Engine;

/// <summary>Authored numbers and references, built into the game and loaded by path; one shared instance each.</summary>
public abstract class SettingsAsset
{
}
