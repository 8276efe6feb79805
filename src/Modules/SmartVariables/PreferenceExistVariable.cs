/*
 * Gives a key of the preference store a typed value with a cache. Whether it exists is asked of
 * the store at each call, while the value comes from Load at the first read and from the cache
 * afterwards. Two objects for one key would therefore miss each other's writes once they have
 * read, so share one object for each key. Writes go to Preferences without a flush.
 */
using Engine;

namespace Dravik.SmartVariables;

/// <summary>
/// A value in the preference store; it exists when its key does. It is read once and written only when it changes.
/// Subclasses read and write their type.
/// </summary>
public abstract class PreferenceExistVariable<T>(string prefsName) : IExistVariable<T>
{
    protected readonly string prefsName = prefsName;
    private T _cacheValue = default!;
    private bool isLoaded;

    public virtual bool IsExist => Preferences.HasKey(prefsName);

    public virtual T Value
    {
        get => GetValue();
        set => SetValue(value);
    }

    public virtual T GetValue()
    {
        if (!isLoaded)
        {
            _cacheValue = Load();
            isLoaded = true;
        }
        return _cacheValue;
    }

    public virtual void SetValue(T value)
    {
        // The key must exist for this shortcut: after Clear the cache may still hold the old
        // value, and writing that same value has to create the key again.
        if (IsExist && EqualityComparer<T>.Default.Equals(GetValue(), value))
            return;
        _cacheValue = value;
        Save(value);
    }

    /// <summary>Deletes the key; the last value stays readable.</summary>
    public void Clear() => Preferences.DeleteKey(prefsName);

    protected abstract T Load();

    protected abstract void Save(T value);
}

public class BoolPreferenceExistVariable(string prefsName) : PreferenceExistVariable<bool>(prefsName)
{
    /// <summary>
    /// Any number but 1 reads as false.
    /// </summary>
    protected override bool Load() => Preferences.GetInt(prefsName) == 1;
    protected override void Save(bool value) => Preferences.SetInt(prefsName, value ? 1 : 0);
}

public class IntPreferenceExistVariable(string prefsName) : PreferenceExistVariable<int>(prefsName)
{
    protected override int Load() => Preferences.GetInt(prefsName);
    protected override void Save(int value) => Preferences.SetInt(prefsName, value);
}

public class FloatPreferenceExistVariable(string prefsName) : PreferenceExistVariable<float>(prefsName)
{
    protected override float Load() => Preferences.GetFloat(prefsName);
    protected override void Save(float value) => Preferences.SetFloat(prefsName, value);
}

public class StringPreferenceExistVariable(string prefsName) : PreferenceExistVariable<string>(prefsName)
{
    protected override string Load() => Preferences.GetString(prefsName);
    protected override void Save(string value) => Preferences.SetString(prefsName, value);
}
