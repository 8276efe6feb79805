using Engine;

namespace QModules.LinkOpener;

/// <summary>Makes the link tags of the label on the same object clickable: the first tag opens the first link, and so on.</summary>
public class RichTextHyperlink : Component, IPointerClick
{
    public List<Hyperlink> links = [];

    public Label textLabel => field ??= Get<Label>()!;

    public void OnPointerClick(PointerEvent pointer)
    {
        var index = textLabel.LinkAt(pointer.Position);
        if (index < 0)
            return;
        if (index < links.Count)
            links[index].Open();
        else
            LinkOpenerDebug.LogError($"Trying to open link that was not configured: index = {index}, links count = {links.Count}");
    }
}
