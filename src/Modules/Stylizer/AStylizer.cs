using Engine;

namespace QModules.Stylizer;

/// <summary>A set of colours and the like that visuals can be given.</summary>
public abstract class AStyle : SettingsAsset;

/// <summary>Copies a style onto the visuals of its object, each time it is given another one.</summary>
public abstract class AStylizer<T> : Component where T : AStyle
{
    protected T? m_style;

    public event Action? OnStyleChanged;

    public T? style
    {
        get => m_style;
        set
        {
            m_style = value;
            if (value == null)
                return;
            ApplyStyle();
            OnStyleChanged?.Invoke();
        }
    }

    protected abstract void ApplyStyle();
}
