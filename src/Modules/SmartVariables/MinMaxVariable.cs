/*
 * Keeps a number, its two bounds and what follows from them, a progress and two flags, each in a
 * ChangeableVariable that filters out writes without a change. The constructor chains them: a
 * change of the number or of a bound runs UpdateValues from inside its own notification, so
 * listeners of these three find progress and flags up to date. The classes at the end fix the
 * number type and add factories for ranges from zero.
 */
using System.Numerics;

namespace Dravik.SmartVariables;

/// <summary>
/// A value kept between two bounds, with its progress from the one to the other and two flags for standing on them.
/// Writing <see cref="Current"/> clamps; moving a bound doesn't clamp again. A change is told in this order: progress,
/// flags, then the value or bound itself.
/// </summary>
public class MinMaxVariable<T> where T : struct, INumber<T>
{
    private readonly ChangeableVariable<T> currentValue;
    private readonly ChangeableVariable<T> minValue;
    private readonly ChangeableVariable<T> maxValue;
    private readonly ChangeableVariable<float> m_progress = new(0);
    private readonly ChangeableVariable<bool> m_isMin = new(false);
    private readonly ChangeableVariable<bool> m_isMax = new(false);

    public MinMaxVariable(T current, T min, T max)
    {
        currentValue = new(current);
        minValue = new(min);
        maxValue = new(max);

        // The lambdas look the events up when they fire; passing the events themselves would hand
        // over null, as nobody can have subscribed yet.
        Announce(currentValue, (old, now) => CurrentChangedFromTo?.Invoke(old, now), now => CurrentChanged?.Invoke(now));
        Announce(minValue, (old, now) => MinChangedFromTo?.Invoke(old, now), now => MinChanged?.Invoke(now));
        Announce(maxValue, (old, now) => MaxChangedFromTo?.Invoke(old, now), now => MaxChanged?.Invoke(now));
        m_progress.ChangedFromTo += (old, now) => ProgressChangedFromTo?.Invoke(old, now);
        m_progress.Changed += now => ProgressChanged?.Invoke(now);
        m_isMin.Changed += isMin => (isMin ? BecomeMin : StopBecomeMin)?.Invoke();
        m_isMax.Changed += isMax => (isMax ? BecomeMax : StopBecomeMax)?.Invoke();
        // Raises nothing outside, as there are no subscribers yet: whoever needs the first state
        // must read IsMin and IsMax.
        UpdateValues();
    }

    public event Action<T, T>? CurrentChangedFromTo;
    public event Action<T>? CurrentChanged;
    public event Action<T, T>? MinChangedFromTo;
    public event Action<T>? MinChanged;
    public event Action<T, T>? MaxChangedFromTo;
    public event Action<T>? MaxChanged;
    public event Action<float, float>? ProgressChangedFromTo;
    public event Action<float>? ProgressChanged;
    public event Action? BecomeMin;
    public event Action? StopBecomeMin;
    public event Action? BecomeMax;
    public event Action? StopBecomeMax;

    public T Current
    {
        get => currentValue.Value;
        // CompareTo rather than <, because it puts NaN below every number.
        set => currentValue.Value = value.CompareTo(Min) < 0 ? Min : value.CompareTo(Max) <= 0 ? value : Max;
    }

    public T Min { get => minValue.Value; set => minValue.Value = value; }

    public T Max { get => maxValue.Value; set => maxValue.Value = value; }

    /// <summary>
    /// Writing this or a flag leaves Current alone; the next change of the number or of a bound
    /// computes all three again.
    /// </summary>
    public float Progress { get => m_progress.Value; set => m_progress.Value = value; }

    public bool IsMin { get => m_isMin.Value; set => m_isMin.Value = value; }

    public bool IsMax { get => m_isMax.Value; set => m_isMax.Value = value; }

    private void Announce(ChangeableVariable<T> variable, Action<T, T> changedFromTo, Action<T> changed)
    {
        // ChangeableVariable raises ChangedFromTo before Changed, with the new value already in
        // place. Updating on Changed would be too late for the ChangedFromTo listeners.
        variable.ChangedFromTo += (old, now) =>
        {
            UpdateValues();
            changedFromTo(old, now);
        };
        variable.Changed += changed;
    }

    private void UpdateValues()
    {
        // With bounds 0 and 200 and a current value of 50 this is 50 / 200 = 0.25; if Max is then
        // lowered to 40, it becomes 1.25. The division is in double, so equal bounds give NaN or
        // infinity and no exception.
        m_progress.Value = (float)(Distance(Min, Current) / Distance(Min, Max));
        m_isMin.Value = Current.Equals(Min);
        m_isMax.Value = Current.Equals(Max);
    }

    /// <summary>
    /// Subtracts in double, then passes the result through T, which rounds it to T's precision. For
    /// int, a distance above int.MaxValue, as from -2000000000 to 2000000000, throws an
    /// OverflowException.
    /// </summary>
    private static double Distance(T from, T to) =>
        double.CreateChecked(T.CreateChecked(double.CreateChecked(to) - double.CreateChecked(from)));
}

public class MinMaxInt(int current, int min, int max) : MinMaxVariable<int>(current, min, max)
{
    public static MinMaxInt WithZeroMin(int max) => new(max, 0, max);
    public static MinMaxInt WithZeroMin(int current, int max) => new(current, 0, max);
}

public class MinMaxFloat(float current, float min, float max) : MinMaxVariable<float>(current, min, max)
{
    public static MinMaxFloat WithZeroMin(float max) => new(max, 0, max);
    public static MinMaxFloat WithZeroMin(float current, float max) => new(current, 0, max);
}

public class MinMaxDouble(double current, double min, double max) : MinMaxVariable<double>(current, min, max)
{
    public static MinMaxDouble WithZeroMin(double max) => new(max, 0, max);
    public static MinMaxDouble WithZeroMin(double current, double max) => new(current, 0, max);
}
