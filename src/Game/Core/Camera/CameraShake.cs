/*
 * Keeps the running shakes and turns them into one random offset per Update. CameraControllerBasic
 * calls Update once a frame, then reads the offset, scales it and adds it to the camera's
 * position. A new shake shows only from the next Update on.
 */
namespace Mirelo;

/// <summary>Mixes several shakes like sounds: two equal ones are about 3 stronger than one, not twice as strong.</summary>
public class CameraShake
{
    private readonly List<Shaker> m_shakers = [];
    private Vector2 m_shakeOffset;

    public void Shake(float duration, float amplitude, AnimationCurve? curve = null) =>
        m_shakers.Add(new Shaker(curve ?? AnimationCurve.Constant(1), amplitude, duration));

    public void Update()
    {
        m_shakeOffset = Vector2.Zero;
        foreach (var shaker in m_shakers)
            shaker.Advance(Time.Delta);
        // Comes before the amplitudes are read, so that a shake of duration 0 is gone before
        // anything divides by it.
        m_shakers.RemoveAll(shaker => shaker.IsFinished);
        if (m_shakers.Count == 0)
            return;

        // Two shakes of 5 give 10 * log10(2 * 10^0.5), about 8. Without shakes this would be the
        // logarithm of 0, minus infinity, hence the return above.
        var reach = 10 * MathF.Log10(m_shakers.Sum(shaker => MathF.Pow(10, shaker.Amplitude / 10)));
        var offset = new Vector2(Rng.Range(-reach, reach), Rng.Range(-reach, reach));
        if (float.IsFinite(offset.X) && float.IsFinite(offset.Y))
            m_shakeOffset = offset;
        else
            Log.Warning("For some reason shake offset is not a valid number.");
    }

    public Vector2 GetCurrentShakeOffset() => m_shakeOffset;

    private class Shaker(AnimationCurve curve, float amplitude, float duration)
    {
        private float m_passed;

        public bool IsFinished => m_passed >= duration;

        /// <summary>
        /// Stretches the curve over the duration: 0.5 s into a shake of 2 s, a curve of length 1 is
        /// read at 0.25.
        /// </summary>
        public float Amplitude => amplitude * curve.Evaluate(m_passed / duration * curve.Duration);

        public void Advance(float seconds) => m_passed += seconds;
    }
}
