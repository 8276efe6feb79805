namespace Dravik.SmartVariables;

/// <summary>A value that may or may not be set.</summary>
public interface IExistVariable<T>
{
    bool IsExist { get; }
    T Value { get; set; }
    T GetValue();
    void SetValue(T value);
}
