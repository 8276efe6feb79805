using System.Numerics;

namespace Engine;

public enum InputKind { PointerMoved, PointerDown, PointerUp, PointerCancelled, ButtonDown, ButtonUp, Wheel, KeyDown, KeyUp, Text }

/// <summary>
/// One thing that the player did. Pointer 0 is the mouse or the first finger. A key that is held repeats its KeyDown.
/// The mouse's left button is its pointer; the right one (1) and the middle one (2) are buttons of their own.
/// A pointer is cancelled when the system takes it away from the player, who has then released it without meaning it.
/// </summary>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Pointer = 0, Key Key = Key.None, string Text = "", float Wheel = 0, int Button = 0, bool IsFinger = false, float SideWheel = 0);
