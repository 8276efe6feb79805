namespace Engine;

/// <summary>
/// Marks a static method <c>void Name(HeadlessScreen screen)</c> that brings something worth looking at onto the screen; the
/// workbench's verb <c>shots</c> draws it to a file. Scenes are drawn without being marked.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShotAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
