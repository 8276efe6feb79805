/*
 * Gathers one setting from several configuration rows: Add is called for each row, then Get hands
 * out the kept value, or logs an error and returns the fallback when no row gave one.
 */
namespace Mirelo;

/// <summary>A value that any of several configuration rows may give. The first one counts; others that differ are reported.</summary>
internal sealed class OneValue(string name)
{
    private float m_value;

    public void Add(float value)
    {
        // Zero and less count as not given, which leaves m_value at 0 as the mark for nothing kept
        // yet.
        if (value <= float.Epsilon)
            return;
        // Rows of 2, 2 and 3 keep the 2 and log an error for the 3.
        if (m_value == 0)
            m_value = value;
        else if (!value.IsApproximately(m_value))
            Log.Error($"[gacha] {name} has several different values: {m_value} & {value}!");
    }

    public float Get(float fallback)
    {
        if (m_value > 0)
            return m_value;
        Log.Error($"[gacha] {name} was not specified!");
        return fallback;
    }
}

/// <summary>The same for a text.</summary>
internal sealed class OneText(string name, string nameWhenMissing)
{
    private string m_value = "";

    public void Add(string value)
    {
        if (value == "" || value == m_value)
            return;
        if (m_value == "")
            m_value = value;
        else
            Log.Error($"[gacha] {name} has several different values: {m_value} & {value}!");
    }

    public string Get(string fallback)
    {
        if (m_value != "")
            return m_value;
        Log.Error($"[gacha] {nameWhenMissing} was not specified!");
        return fallback;
    }
}
