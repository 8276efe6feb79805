namespace Mirelo;

/// <summary>Holds its element in its present part of the parent, however large that becomes.</summary>
public class AutoSetAnchors : Component
{
    protected override void OnStart()
    {
        if (Object.UiRect is not { } rect || Object.Parent?.UiRect is not { } parent)
            return;
        var (min, max) = (rect.AnchorMin + rect.OffsetMin / parent.Size, rect.AnchorMax + rect.OffsetMax / parent.Size);
        rect.Stretch();
        (rect.AnchorMin, rect.AnchorMax) = (min, max);
    }
}
