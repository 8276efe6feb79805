namespace QModules.EditorGoodies;

/// <summary>Finds the mistakes of whoever wrote an asset; the running game doesn't ask.</summary>
public interface IValidatable
{
    bool IsValid(out List<string> errors);
}
