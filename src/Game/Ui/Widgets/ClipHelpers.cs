namespace Mirelo;

/// <summary>Lets a clip move its object among its siblings: it sets one of the two.</summary>
public class ChangeSiblingIndex : Component
{
    public bool moveUpper;
    public bool moveDown;

    protected override void OnFrame()
    {
        if (moveUpper)
            Object.SiblingIndex = Math.Max(0, Object.SiblingIndex - 1);
        if (moveDown)
            Object.SiblingIndex++;
        moveUpper = moveDown = false;
    }
}

/// <summary>Fades one group with another.</summary>
public class CanvasGroupAlphaBridge : Component
{
    public CanvasGroup canvasGroupSource = null!;
    public CanvasGroup canvasGroupDestination = null!;

    protected override void OnFrame() => canvasGroupDestination.Alpha = canvasGroupSource.Alpha;
}

/// <summary>Goes with the end of its clip.</summary>
public class DestroyAfterAnimation : Component
{
    public void OnAnimationFinished() => Object.Destroy();
}
