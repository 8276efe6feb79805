namespace Mirelo;

// What the stage shows beside the things it talks about, and the hand that points at them. Both follow their targets.
public partial class BaseTutorialProcessor
{
    private const float FollowSpeed = 30;
    private const float WidestAspect = 16f / 9;
    private const float CanvasHeight = 1080;

    public List<AttentionItem> m_attentionItems = [];
    public List<HandTarget> m_handTargets = [];

    private SceneObject? m_handGo;
    /// <summary>The hole in the dark over what the hand points at.</summary>
    public SceneObject? m_light;

    private HandTarget? m_activeHandTarget;
    private bool m_isCovered;
    private float m_cameraOriginalSize;

    /// <summary>Something to be followed, found by its tag or by the stage.</summary>
    public abstract class Follower
    {
        public string name = "";
        public string referenceObjectTag = "";

        /// <summary>Takes the tag's place.</summary>
        public Func<SceneObject?>? objectFinder;

        /// <summary>The target stands in the world, not on the screen.</summary>
        public bool screenCoords;

        /// <summary>From the target's middle, in units of its world: those of the arena or map, or of the screen's canvas.</summary>
        public Vector2 worldOffset;

        /// <summary>What is as large as the target becomes so much larger, in the same units.</summary>
        public Vector2 addedSize;

        public SceneObject? targetObject;

        internal SceneObject? FindTarget() =>
            objectFinder != null ? objectFinder() : referenceObjectTag != "" ? Scenes.FindByTag(referenceObjectTag) : null;
    }

    /// <summary>A hole in the dark or a bubble with a text.</summary>
    public class AttentionItem : Follower
    {
        public SceneObject? itemObject;

        /// <summary>It becomes as large as its target.</summary>
        public bool copySize;
    }

    public class HandTarget : Follower
    {
        /// <summary>Degrees.</summary>
        public float rotationOffset;
    }

    /// <summary>Narrow screens show everything smaller.</summary>
    private static float ScreenAspectFactor => MathF.Min(1, Screen.Size.X / Screen.Size.Y / WidestAspect);

    public AttentionItem? GetAttentionItem(string name) => m_attentionItems.Find(item => item.name == name);

    public void SetActiveAttentionItem(string name, bool active) => GetAttentionItem(name)?.itemObject.OrNull()?.SetActive(active);

    public void SetActiveAttentionItems(IEnumerable<string> names, bool active)
    {
        foreach (var name in names)
            SetActiveAttentionItem(name, active);
    }

    public void ActivateAttentionItem(string name) => SetActiveAttentionItem(name, true);

    public void DeactivateAttentionItem(string name) => SetActiveAttentionItem(name, false);

    public void ActivateAttentionItems(params string[] names) => SetActiveAttentionItems(names, true);

    public void DeactivateAttentionItems(params string[] names) => SetActiveAttentionItems(names, false);

    public List<string> GetAllAttentionItemsList() => [.. m_attentionItems.Select(item => item.name)];

    public void ActivateAllAttentionItems() => SetActiveAttentionItems(GetAllAttentionItemsList(), true);

    public void DeactivateAllAttentionItems() => SetActiveAttentionItems(GetAllAttentionItemsList(), false);

    /// <summary>It pops in.</summary>
    /// <param name="localizationKey">A new text for it.</param>
    public void ActivateAndAnimateItem(string name, string localizationKey = "")
    {
        if (GetAttentionItem(name)?.itemObject is not { IsDestroyed: false } item)
        {
            QDebug.LogError("An attempt to ActivateAndAnimateItem failed. An obj is null.");
            return;
        }
        item.SetActive(true);
        item.GetInChildren<ScaleTween>()?.Play();
        if (localizationKey != "")
            item.GetInChildren<Label>()?.Say(localizationKey);
    }

    public HandTarget? GetHandTarget(string name) => m_handTargets.Find(target => target.name == name);

    public void ActivateHandTarget(string name)
    {
        m_activeHandTarget = GetHandTarget(name);
        if (m_activeHandTarget == null)
            QDebug.LogError("No HardTarget registered under name " + name);
        else
            m_handGo?.Name = "TutorialHand_" + name;
    }

    public void ClearHand()
    {
        m_activeHandTarget = null;
        m_light?.SetActive(false);
        if (m_handGo.IsAlive())
            m_handGo.SetActive(false);
        else
            QDebug.LogError("Hand object is null for ClearHand logic!");
    }

    /// <summary>An item and the hand point at something that the stage knows.</summary>
    protected void PointAt(Func<SceneObject?> finder, params string[] names)
    {
        foreach (var name in names)
            foreach (var follower in new Follower?[] { GetAttentionItem(name), GetHandTarget(name) })
                if (follower != null)
                    (follower.objectFinder, follower.targetObject) = (finder, null);
    }

    private void FollowTargets()
    {
        HideWhileCovered();
        if (m_cameraOriginalSize == 0)
            m_cameraOriginalSize = Camera.Main?.HalfHeight ?? 0;
        foreach (var item in m_attentionItems)
            if (item.itemObject is { ActiveSelf: true })
                Follow(item, item.itemObject);
        if (m_activeHandTarget is { } target)
            MoveHand(target);
    }

    private void Follow(AttentionItem item, SceneObject thing)
    {
        var isNew = !item.targetObject.IsAlive();
        if (isNew)
        {
            item.targetObject = item.FindTarget();
            if (item.targetObject == null && item.referenceObjectTag != "")
                Log.Warning("There's no object finder or existing object with provided tag!: " + item.referenceObjectTag);
        }
        if (item.targetObject is not { } target || item.screenCoords && Camera.Main == null)
            return;
        // The further the camera goes away, the nearer lies what hangs beside its target.
        var zoom = item.screenCoords ? Camera.Main!.HalfHeight / m_cameraOriginalSize : 1;
        var goal = PlaceOf(item, target, zoom);
        // Words about something outside the picture stand at its edge.
        if (!item.copySize)
            goal = Vector2.Clamp(goal, Vector2.Zero, Screen.Size);
        thing.Position = isNew ? goal : Vector2.Lerp(thing.Position, goal, MathF.Min(1, Time.Delta * FollowSpeed));
        if (item.copySize)
            CopySize(item, thing, target);
    }

    private static void CopySize(Follower follower, SceneObject thing, SceneObject target)
    {
        if (thing.UiRect is { } area && target.UiRect is { } model)
            area.Size = (model.Size * target.WorldScale * (follower.screenCoords ? PixelsPerUnit(follower) : 1) + follower.addedSize * PixelsPerUnit(follower)) / thing.WorldScale;
    }

    private void MoveHand(HandTarget hand)
    {
        // Another one may have taken its place.
        if (hand.targetObject is not { IsDestroyed: false, Active: true })
            hand.targetObject = hand.FindTarget();
        var target = hand.screenCoords && Camera.Main == null ? null : hand.targetObject;
        m_light?.SetActive(target != null);
        m_handGo.OrNull()?.SetActive(target != null && !m_isCovered);
        if (target == null)
            return;
        var place = PlaceOf(hand, target, zoom: 1);
        m_handGo.OrNull()?.Position = place;
        m_handGo.OrNull()?.Rotation = hand.rotationOffset;
        if (m_light == null)
            return;
        m_light.Position = place;
        CopySize(hand, m_light, target);
    }

    /// <summary>The stage steps aside for what has to be dealt with first.</summary>
    private void HideWhileCovered()
    {
        const float time = 0.15f;
        m_isCovered = IsCovered();
        if (Object.Get<CanvasGroup>() is { } all)
            all.Alpha = Math.Clamp(all.Alpha + (m_isCovered ? -1 : 1) * Time.SteadyDelta / time, 0, 1);
    }

    /// <summary>On the screen.</summary>
    private static Vector2 PlaceOf(Follower follower, SceneObject target, float zoom)
    {
        var middle = target.ToWorld(target.UiRect?.Rect.Center ?? Vector2.Zero);
        return follower.screenCoords
            ? Camera.Main!.WorldToScreen(middle + follower.worldOffset * zoom * ScreenAspectFactor)
            : middle + follower.worldOffset * PixelsPerUnit(follower);
    }

    private static float PixelsPerUnit(Follower follower) =>
        follower.screenCoords ? Screen.Size.Y / (2 * Camera.Main!.HalfHeight) : Screen.Size.Y / CanvasHeight * ScreenAspectFactor;
}
