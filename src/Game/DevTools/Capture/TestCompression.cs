namespace Mirelo;

/// <summary>Marks the scene in which pictures are compared with their originals. It does nothing by itself.</summary>
public class TestCompression : Component;
