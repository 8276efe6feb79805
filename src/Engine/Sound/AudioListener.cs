/*
 * Copies its object's position into the shared Sound.ListenerPosition, from which sources reckon
 * nearness and side.
 */
namespace Engine;

/// <summary>The ear in the world.</summary>
public sealed class AudioListener : Component
{
    protected override void OnEnabled() => Sound.ListenerPosition = Object.Position;

    protected override void OnLateFrame() => Sound.ListenerPosition = Object.Position;
}
