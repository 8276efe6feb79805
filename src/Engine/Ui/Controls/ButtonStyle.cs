using System.Numerics;

namespace Engine;

/// <summary>The looks of a button with a plate: its ground, its text and the size it has unless told otherwise.</summary>
public sealed record ButtonStyle(PlateStyle Plate, TextStyle Text, Vector2 Size);
