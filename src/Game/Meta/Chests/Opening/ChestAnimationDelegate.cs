namespace Mirelo;

/// <summary>On the chest's animated object: passes on what its clip reports.</summary>
public class ChestAnimationDelegate : Component
{
    public GachaOpeningScene? m_scene;

    public void CanSkip() => m_scene?.CanSkipChest();

    public void OnFinishShowing() => m_scene?.OnChestDisplayed();
}

/// <summary>The same for the large picture of a thing.</summary>
public class GachaItemAnimationDelegate : Component
{
    public GachaRewardItemVisual m_visual = null!;

    public void OnMainAnimationComplete() => m_visual.OnMainAnimationFinished();

    public void OnHidingAnimationComplete() => m_visual.OnHidingAnimationComplete();

    public void OnAppeared() => m_visual.OnVisualAppeared();

    public void OnShardsFinishedAnimating() => m_visual.OnShardsFinishedAnimating();
}
