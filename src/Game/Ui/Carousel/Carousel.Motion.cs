using System.Collections;

namespace Mirelo;

public partial class Carousel
{
    private const float Arrived = 2;

    private State m_state;
    private int m_animatingToIndex = -1;
    private float m_animatingSnapSpeed;
    private bool m_enableUserInput = true;
    private Routine? m_snapCheck;

    public bool IsInIdle => m_state == State.Idle;

    public void EnableUserInput(bool enabled) => m_enableUserInput = enabled;

    public void SelectItem(int index, bool animated)
    {
        if (animated)
        {
            if (!MetagameInfo.Instance.TutorialStagesFinished)
                index = Math.Clamp(m_selectedIndex + Math.Sign(index - m_selectedIndex), 0, itemsCount - 1);
            Animate(index);
            UpdateSelectedIndex();
            return;
        }
        MoveTo(GetPosForIndex(index));
        UpdateSelectedIndex();
        m_state = State.Idle;
        CullItems();
    }

    /// <summary>Ends when the carousel stands still.</summary>
    public IEnumerator AnimateSelectItem(int index)
    {
        SelectItem(index, animated: true);
        while (m_state == State.Animate)
            yield return null;
    }

    /// <summary>To a neighbour, for keys and the wheel. Like a drag it needs a view that may be scrolled.</summary>
    public void Step(int by)
    {
        // The scroll view has had the notch, too.
        m_scrollView.StopMovement();
        var from = m_state == State.Animate ? m_animatingToIndex : m_selectedIndex;
        var to = Math.Clamp(from + by, 0, itemsCount - 1);
        if (m_enableUserInput && m_scrollView.Horizontal && to != from)
            SelectItem(to, animated: true);
    }

    protected override void OnFrame()
    {
        if (m_state == State.Animate)
            FollowAnimation();
        if (m_selectedIndex >= 0 && items[m_selectedIndex] != null)
            EnlargeSelected();
        // Also when it stands: the window may have grown.
        CullItems();
    }

    private void Listen()
    {
        m_scrollView = Object.Get<ScrollView>()!;
        m_scrollView.DragBegan += _ => OnCarouselBeginDrag();
        m_scrollView.Changed += _ => OnCarouselDrag();
        m_scrollView.DragEnded += _ => OnCarouselEndDrag();
        Object.Add<CarouselWheel>(wheel => wheel.m_carousel = this);
    }

    private void OnCarouselBeginDrag()
    {
        if (!m_enableUserInput)
            return;
        m_state = State.Drag;
        m_snapCheck?.Stop();
    }

    private void OnCarouselDrag()
    {
        if (m_enableUserInput && m_state != State.Animate)
            UpdateSelectedIndex();
    }

    private void OnCarouselEndDrag()
    {
        if (m_enableUserInput)
            m_snapCheck = Run(SnapWhenSlow());
    }

    /// <summary>Beyond its ends there is nothing to see, and a fling would go on for seconds.</summary>
    private bool IsLeavingTheRow => m_scrollView.Velocity.X > 0
        ? m_content.Object.LocalPosition.X > GetPosForIndex(0)
        : m_content.Object.LocalPosition.X < GetPosForIndex(itemsCount - 1);

    private IEnumerator SnapWhenSlow()
    {
        // A fling would carry a beginner past what the finger shows.
        while (MetagameInfo.Instance.TutorialStagesFinished && !IsLeavingTheRow && m_scrollView.Velocity.LengthSquared() > m_minSpeedToSnapIndex * m_minSpeedToSnapIndex)
        {
            UpdateSelectedIndex();
            yield return null;
        }
        UpdateSelectedIndex();
        Animate(m_selectedIndex);
    }

    private void Animate(int index)
    {
        // Else the end of a fling would take it back to where that was.
        m_snapCheck?.Stop();
        m_scrollView.StopMovement();
        m_animatingToIndex = index;
        m_state = State.Animate;
        var root = MathF.Sqrt(MathF.Abs(m_content.Object.LocalPosition.X - GetPosForIndex(index)));
        m_animatingSnapSpeed = root > 0.01f ? m_baseSnapSpeed / root : 0;
    }

    private void FollowAnimation()
    {
        var (now, target) = (m_content.Object.LocalPosition.X, GetPosForIndex(m_animatingToIndex));
        MoveTo(float.Lerp(now, target, MathF.Min(1, m_animatingSnapSpeed * Time.Delta)));
        if (MathF.Abs(m_content.Object.LocalPosition.X - target) < Arrived)
        {
            MoveTo(target);
            (m_state, m_animatingToIndex, m_animatingSnapSpeed) = (State.Idle, -1, 0);
        }
        UpdateSelectedIndex();
        if (m_state == State.Idle)
            items[m_selectedIndex]?.OnAnimationFinishedSelected();
    }

    private void MoveTo(float x) => m_content.Object.LocalPosition = new Vector2(x, 0);

    private void EnlargeSelected()
    {
        var away = MathF.Abs(m_content.Object.LocalPosition.X - GetPosForIndex(m_selectedIndex)) / ((m_itemWidth + m_adaptivePadding) / 2);
        var scale = float.Lerp(m_selectedItemScale, m_baseItemScale, Math.Clamp(away, 0, 1));
        itemContainers[m_selectedIndex].Object.LocalScale = new Vector2(scale * m_adaptiveScale);
    }

    private void CullItems()
    {
        var view = LayouterHelper.GetBox(m_viewport);
        foreach (var container in itemContainers)
        {
            if (LayouterHelper.AreIntersecting(view, LayouterHelper.GetBox(container.Rect)))
                container.CullingShow();
            else
                container.CullingHide();
        }
    }
}

/// <summary>A notch is an item, also beside and between them. A touchpad tells of a notch in many parts.</summary>
public class CarouselWheel : Component, IWheel
{
    public Carousel m_carousel = null!;

    private float m_turned;

    public void OnWheel(PointerEvent pointer)
    {
        // Who turns back means the next item that way, whatever was left over.
        if (m_turned * pointer.WheelSideways < 0)
            m_turned = 0;
        m_turned += pointer.WheelSideways;
        var notches = (int)m_turned;
        m_turned -= notches;
        m_carousel.Step(-notches);
    }
}
