namespace Mirelo;

/// <summary>Its back is safe; <see cref="GubCollision"/> sees to that.</summary>
public class TurtleGubCollision : GubCollision;
