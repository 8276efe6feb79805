namespace Mirelo;

/// <summary>One instance of an effect, on the root of its template.</summary>
public class VisualEffect : Component
{
}
