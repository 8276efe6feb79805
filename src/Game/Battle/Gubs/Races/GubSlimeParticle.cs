namespace Mirelo;

/// <summary>A dot of the ground that can be slimy.</summary>
public class GubSlimeParticle : Component
{
}
