/*
 * Settings values in three layers, looked up in order: a temporary one for this run, one in the
 * device's preferences, and the base value in the asset. Reads go through GetValue, which takes
 * the first layer that exists. Both setters go through Set, which writes a single layer and raises
 * the events. The subclasses at the end supply the preference variable for their type.
 */
using Engine;

namespace Dravik.SmartVariables;

/// <summary>
/// A settings asset with one value. A temporary value hides the one stored on this device, which hides the base value.
/// </summary>
public abstract class FlexibleVariable<T> : SettingsAsset
{
    public T baseValue = default!;

    /// <summary>The key of the stored value.</summary>
    public string prefsName = "";

    private readonly TempExistVariable<T> tempVariable = new();

    public event Action<T>? Changed;
    public event Action<T, T>? ChangedFromTo;

    public T BaseValue => baseValue;

    public T Value
    {
        get => GetValue();
        set => SetValue(value);
    }

    public T GetValue()
    {
        if (tempVariable.IsExist)
            return tempVariable.Value;
        var stored = GetPreferenceExistVariable();
        return stored.IsExist ? stored.Value : baseValue;
    }

    /// <summary>
    /// While a temporary value exists, this still stores and tells, but Value goes on returning the
    /// temporary one.
    /// </summary>
    public void SetValue(T value) => Set(GetPreferenceExistVariable(), value);

    public void SetTempValue(T value) => Set(tempVariable, value);

    /// <summary>Back to the base value, without telling anybody.</summary>
    public void Clear()
    {
        GetPreferenceExistVariable().Clear();
        tempVariable.Clear();
    }

    /// <summary>The same one at each call.</summary>
    protected abstract PreferenceExistVariable<T> GetPreferenceExistVariable();

    private void Set(IExistVariable<T> variable, T value)
    {
        var old = variable.Value;
        // Equality counts only once this layer has a value: with base value 5 and nothing stored,
        // SetValue(5) still stores 5 and raises both events.
        if (variable.IsExist && EqualityComparer<T>.Default.Equals(old, value))
            return;
        variable.Value = value;
        Changed?.Invoke(value);
        ChangedFromTo?.Invoke(old, value);
    }
}

public class FlexibleBool : FlexibleVariable<bool>
{
    /// <summary>
    /// Made at first use, because prefsName isn't filled yet when the asset is constructed; a later
    /// change of prefsName has no effect.
    /// </summary>
    private BoolPreferenceExistVariable? prefsVar;
    protected override PreferenceExistVariable<bool> GetPreferenceExistVariable() => prefsVar ??= new(prefsName);
}

public class FlexibleInt : FlexibleVariable<int>
{
    private IntPreferenceExistVariable? prefsVar;
    protected override PreferenceExistVariable<int> GetPreferenceExistVariable() => prefsVar ??= new(prefsName);
}

public class FlexibleFloat : FlexibleVariable<float>
{
    private FloatPreferenceExistVariable? prefsVar;
    protected override PreferenceExistVariable<float> GetPreferenceExistVariable() => prefsVar ??= new(prefsName);
}

public class FlexibleString : FlexibleVariable<string>
{
    private StringPreferenceExistVariable? prefsVar;
    protected override PreferenceExistVariable<string> GetPreferenceExistVariable() => prefsVar ??= new(prefsName);
}
