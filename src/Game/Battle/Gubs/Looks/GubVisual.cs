/*
 * Turns what happens to a Gub into clips on its GubRig, particle effects and sounds. OnStart
 * begins a coroutine that plays the birth effect once and then alternates between rest and idle
 * clips, while selection, infection, meals and blows play their own clips over it. The rig holds
 * one body clip at a time, so a later one replaces the earlier. Rig, halo, trail and cactus mark
 * are optional, and without them the matching calls do nothing. VisualUpdate has to be called
 * regularly, or the pause between leaf showers never runs down.
 */
using System.Collections;

namespace Mirelo;

/// <summary>How a Gub looks: its colours, its little movements, and the effects that play on it.</summary>
public class GubVisual : Component, ICollisionListener
{
    private const float SoftestBlow = 1.5f;
    private const float MealSeconds = 0.45f;
    private const float BirthSeconds = 4;
    private const float IdleSeconds = 4;

    private static readonly Color s_selectedRim = Color.FromHex("#FFD83B");

    /// <summary>The body with its parts; null where nobody looks.</summary>
    public GubRig? m_animation;
    public CactusMark? m_cactusMark;

    /// <summary>Shown around the player's own.</summary>
    public GubHalo? m_halo;
    public TrailRenderer? m_trailRenderer;
    public AudioClip? m_mealSound;

    /// <summary>Pause between two showers of leaves.</summary>
    public float m_maxFxCooldown = 1;

    private Routine? m_animationRoutine;
    private GubVisualInfo? m_visualInfo;
    private GubColorPreset? m_colorPreset;
    private float m_fxCooldown;
    private float m_scale = 1;
    private bool m_isBorn;
    private bool m_isChewing;

    /// <summary>The idle loop runs.</summary>
    public bool IsAnimating { get; private set; }

    public GubVisualInfo? visualInfo
    {
        get => m_visualInfo;
        set
        {
            m_visualInfo = value;
            if (value != null && m_animation != null)
                m_animation.PicturesPath = value.picturesPath;
        }
    }

    public GubColorPreset? colorPreset
    {
        get => m_colorPreset;
        set
        {
            // Null is stored but leaves the rig in its former colours; birth and death effects
            // then stay away, since they take their colour from this field.
            m_colorPreset = value;
            if (value != null)
                m_animation?.SetColors(value);
        }
    }

    public void ShowAsOwn(bool isOwn)
    {
        if (m_halo != null)
            m_halo.Enabled = isOwn;
    }

    /// <summary>Takes on what is given.</summary>
    public void TakeAfter(GubVisualInfo? visualInfo, GubColorPreset? colorPreset)
    {
        // Null keeps the present value, and the setters hand it to the rig again, which also
        // serves a rig that was assigned after the value.
        this.visualInfo = visualInfo ?? m_visualInfo;
        this.colorPreset = colorPreset ?? m_colorPreset;
    }

    public void StartAnimating()
    {
        if (IsAnimating)
            return;
        IsAnimating = true;
        m_animationRoutine = Run(IdleLoop());
    }

    public void StopAnimating()
    {
        // m_isBorn stays as it is, so a later StartAnimating goes straight to the idle clips.
        m_animationRoutine?.Stop();
        IsAnimating = false;
    }

    /// <param name="start">Where to begin, from 0 to 1.</param>
    public void PlayAnimation(string clip, float start = 0) => m_animation?.Play(clip, start);

    public void StopAnimation(string clip) => m_animation?.Stop(clip);

    /// <summary>Within the aiming circle.</summary>
    public void OnSelected()
    {
        // Without the pause the idle loop could replace the selection clip while the Gub is still
        // being aimed at.
        SetIdlePaused(true);
        PlayAnimation("unit_select");
        SetHaloColor(s_selectedRim);
    }

    public void OnDeselected()
    {
        PlayAnimation("unit_deselect");
        SetHaloColor(Color.White);
        SetIdlePaused(false);
    }

    /// <summary>It gets the eyes of the player whose Gub it should not have eaten.</summary>
    public void OnInfected(int infectingPlayerIndex)
    {
        PlayAnimation("unit_poisoned");
        if (m_animation == null)
            return;
        // The clip's green fades within its first second, while this flag keeps the body sick
        // whatever clip comes next.
        m_animation.IsPoisoned = true;
        // Only the rig's eyes change; m_colorPreset keeps its own, so setting colours again would
        // undo this.
        if (GameManager.Instance?.GetPlayerManager(infectingPlayerIndex) is { } player)
            m_animation.SetEyeColor(player.GetGubColorPreset.eyeColor);
    }

    public void SetCactusEffected(bool effected)
    {
        m_cactusMark?.SetActive(effected);
        if (effected)
            PlayAnimation("unit_poisoned");
    }

    public void SetCactusMarkColor(Color color) => m_cactusMark?.SetColor(color);

    public void PlayEffect(PoolLocator.EffectType type, float? scale = null, bool rotate = false, bool follow = false)
    {
        if (PoolLocator.Instance?.GetEmitterPool(type) is not { } pool)
            return;
        // Only leaves are limited. The pool was looked up before, so a missing pool doesn't use up
        // the pause.
        if (type == PoolLocator.EffectType.Leaves)
        {
            if (m_fxCooldown > 0)
                return;
            m_fxCooldown = m_maxFxCooldown;
        }
        pool.PlayAt(new ParticleEmitterPool.PlayParams
        {
            transform = Object,
            applyScale = scale != null,
            scale = scale ?? 1,
            applyRotation = rotate,
            rotation = Object.Rotation,
            followObject = follow,
        });
    }

    public void PlayDeathAnimation()
    {
        if (m_colorPreset != null)
            PoolLocator.Instance?.GetEmitterPool(PoolLocator.EffectType.Death)?.PlayAt(Object, m_colorPreset.bodyColor);
    }

    /// <summary>It has swallowed an enemy.</summary>
    public void OnMeal()
    {
        Chew();
        if (m_mealSound != null)
            SoundManager.Instance.PlaySfx(new SoundManager.SfxData { clip = m_mealSound, position = Object.Position, spatialBlend = 1 });
    }

    /// <summary>It gnaws at a plant, as it is told again in each fixed step.</summary>
    public void OnNibble()
    {
        // A new Chew in each fixed step would restart the clip and pile up delayed stops.
        if (!m_isChewing)
            Chew();
    }

    public void OnGrow(float scale)
    {
        // The rig wants the change, not the size: from 1.5 to 1.8 the ratio is 1.2. The pose
        // divides its own size by that, so the body looks unchanged at first and then swells into
        // the new scale.
        m_animation?.Resize(scale / m_scale);
        m_scale = scale;
        if (m_trailRenderer != null)
            m_trailRenderer.WidthMultiplier = scale;
    }

    public void OnCollisionBegin(Collision collision)
    {
        // Softer contacts, such as lying in a heap, leave the body alone. The pose counts at most
        // 12 of the speed.
        if (collision.RelativeSpeed > SoftestBlow)
            m_animation?.Squash(collision.Normal, collision.RelativeSpeed);
    }

    public virtual void VisualUpdate()
    {
        if (m_fxCooldown > 0)
            m_fxCooldown -= Time.Delta;
    }

    protected override void OnStart()
    {
        StartAnimating();
        SetCactusEffected(false);
    }

    /// <summary>Opens its mouth for a moment.</summary>
    private void Chew()
    {
        m_isChewing = true;
        PlayAnimation("unit_eating");
        this.DoWithDelay(() =>
        {
            m_isChewing = false;
            // Takes effect only if the eating clip is still the current one, so a clip that began
            // meanwhile plays on.
            StopAnimation("unit_eating");
        }, MealSeconds);
    }

    private void SetHaloColor(Color color)
    {
        if (m_halo != null)
            m_halo.Tint = color;
    }

    private void SetIdlePaused(bool paused)
    {
        if (m_animationRoutine != null)
            m_animationRoutine.IsPaused = paused;
    }

    private IEnumerator IdleLoop()
    {
        // A loop that was only interrupted goes on without another birth.
        if (m_colorPreset != null && !m_isBorn)
        {
            m_isBorn = true;
            PoolLocator.Instance?.GetEmitterPool(PoolLocator.EffectType.Birth)?.PlayAt(Object, m_colorPreset.bodyColor);
            // With neither a sandbox nor a human player the loop ends here, after the birth effect
            // and without idle clips.
            if (!Sandbox.instance.IsAlive() && GameManager.Instance?.HumanPlayer == null)
                yield break;
            yield return Wait.Seconds(BirthSeconds);
        }
        while (true)
        {
            PlayAnimation("unit_default");
            yield return Wait.Seconds(Rng.Range(5, 10));
            PlayAnimation("unit_idle_" + Rng.Range(1, 5));
            yield return Wait.Seconds(IdleSeconds);
        }
    }
}
