namespace Dravik.SmartVariables;

/// <summary>Holds its value for this run only. Clearing leaves the last value readable.</summary>
public class TempExistVariable<T> : IExistVariable<T>
{
    private T _value = default!;

    public bool IsExist { get; private set; }

    public T Value
    {
        get => GetValue();
        set => SetValue(value);
    }

    public T GetValue() => _value;

    public void SetValue(T value)
    {
        IsExist = true;
        _value = value;
    }

    public void Clear() => IsExist = false;
}
