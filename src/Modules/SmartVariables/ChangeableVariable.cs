namespace Dravik.SmartVariables;

/// <summary>A value that tells its listeners about every real change; they already see the new one in <see cref="Value"/>.</summary>
public class ChangeableVariable<T>(T value)
{
    private T _value = value;

    public ChangeableVariable() : this(default!) { }

    public event Action<T>? Changed;
    public event Action<T, T>? ChangedFromTo;

    public T Value
    {
        get => _value;
        set => SetValue(value);
    }

    public void SetValue(T newValue)
    {
        // Nothing always counts as different, even from nothing.
        if (_value is not null && _value.Equals(newValue))
            return;
        var old = _value;
        _value = newValue;
        ChangedFromTo?.Invoke(old, newValue);
        Changed?.Invoke(newValue);
    }
}

public class ChangeableBool(bool value) : ChangeableVariable<bool>(value);

public class ChangeableInt(int value) : ChangeableVariable<int>(value);

public class ChangeableFloat(float value) : ChangeableVariable<float>(value);

public class ChangeableString(string? value) : ChangeableVariable<string?>(value)
{
    public ChangeableString() : this("") { }
}
