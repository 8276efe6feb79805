namespace Mirelo.Content;

/// <summary>The tribes of creatures. An artefact of a tribe fits only its own; one of none fits all.</summary>
internal static class Tribes
{
    public const string None = "None";
    public const string Trickster = "Trickster";
    public const string Misfit = "Misfit";
    public const string Naturalist = "Naturalist";
    public const string Explorer = "Explorer";
}
