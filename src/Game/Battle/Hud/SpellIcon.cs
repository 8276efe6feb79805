namespace Mirelo;

/// <summary>A small picture of a spell, or a lock in its place.</summary>
public class SpellIcon : Component
{
    public Image? m_icon;
    public Image? m_lock;
    public Graphic? m_back;

    public void Init(bool locked)
    {
        m_icon?.Object.SetActive(!locked);
        m_lock?.Object.SetActive(locked);
    }

    public void SetIconForSpell(SpellID spellId, GubRaceID race)
    {
        if (m_icon != null)
            m_icon.Sprite = SpellSettings.GetIcon(spellId, race);
    }

    public void SetBackColor(Color color)
    {
        if (m_back != null)
            m_back.Color = color;
    }
}
