namespace Mirelo.Bench;

/// <summary>Marks a static method <c>void Name(string[] arguments)</c> as something the workbench can do.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class VerbAttribute(string name, string help) : Attribute
{
    public string Name { get; } = name;
    public string Help { get; } = help;
}
