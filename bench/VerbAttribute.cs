namespace Mirelo.Bench;

/// <summary>Marks a static method <c>void Name(string[] arguments)</c> as something the workbench can do.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class VerbAttribute(string name, string help) : Attribute
{
    public string Name { get; } = name;
    public string Help { get; } = help;

    /// <summary>The others play as somebody who knows the game.</summary>
    public bool PlaysTutorial { get; init; }
}
