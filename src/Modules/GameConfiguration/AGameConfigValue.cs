/*
 * Lets a value in an asset come from the configuration document read last. The value property of
 * the base class calls TryGetValue if m_isDynamicValid is set, and that searches by m_tab, m_id
 * and m_field. The classes below only fix the type.
 */
using System.Numerics;
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration;

/// <summary>A value that the configuration may replace. Once found it is kept, whatever document comes later.</summary>
public abstract class AGameConfigValue<T> : ADynamicValue<T>
{
    /// <summary>
    /// Compared with the name of the row class, not with that of the field holding the table.
    /// </summary>
    public string m_tab = "";
    public string m_id = "";
    public string m_field = "";

    private T m_value = default!;
    private bool m_hasValue;

    public override bool TryGetValue(string id, out T value)
    {
        // A hit ends the searching, while a miss is tried again at each read, so a value asked for
        // before the document arrives can still be found later. The passed id isn't used.
        m_hasValue = m_hasValue || AConfigData.TryGetValue(m_tab, m_id, m_field, out m_value);
        value = m_hasValue ? m_value : m_defaultValue;
        return m_hasValue;
    }
}

public class GameConfigBool : AGameConfigValue<bool>;

public class GameConfigInt : AGameConfigValue<int>;

/// <summary>
/// The type must match the field exactly: a long can't be unboxed from an int, so that mismatch is
/// logged and the default is used.
/// </summary>
public class GameConfigLong : AGameConfigValue<long>;

public class GameConfigFloat : AGameConfigValue<float>;

public class GameConfigDouble : AGameConfigValue<double>;

public class GameConfigString : AGameConfigValue<string>;

public class GameConfigDuration : AGameConfigValue<Duration>;

public class GameConfigVector2 : AGameConfigValue<Vector2>;

public class GameConfigVector3 : AGameConfigValue<Vector3>;

public class GameConfigVector4 : AGameConfigValue<Vector4>;

/// <summary>
/// The list is the row's own object, so changing it changes the document for its other readers.
/// </summary>
public class GameConfigBoolList : AGameConfigValue<List<bool>>;

public class GameConfigIntList : AGameConfigValue<List<int>>;

public class GameConfigLongList : AGameConfigValue<List<long>>;

public class GameConfigFloatList : AGameConfigValue<List<float>>;

public class GameConfigDoubleList : AGameConfigValue<List<double>>;

public class GameConfigStringList : AGameConfigValue<List<string>>;

public class GameConfigDurationList : AGameConfigValue<List<Duration>>;

public class GameConfigVector2List : AGameConfigValue<List<Vector2>>;

public class GameConfigVector3List : AGameConfigValue<List<Vector3>>;

public class GameConfigVector4List : AGameConfigValue<List<Vector4>>;
