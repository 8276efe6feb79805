namespace Mirelo;

/// <summary>The picture that follows the pointer during a drag.</summary>
public class SandboxDraggedObject : UiElement
{
    public enum Type
    {
        Undefined = 0,
        GubSelection = 1,
        GubCreation = 2,
        Spell = 3,
    }

    public Type GetDragType { get; private set; }

    public GubRaceID GetGubRaceID { get; private set; }

    public int PlayerManagerIndex { get; private set; }

    public SpellID GetSpellID { get; private set; }

    public void SetupSelection(GubRaceID race) => Show(Type.GubSelection, race);

    public void SetupCreation(GubRaceID race, int playerNumber)
    {
        PlayerManagerIndex = playerNumber;
        Show(Type.GubCreation, race);
    }

    /// <summary>For whoever wants spells to be dragged like Gubs; those of the lists aim a circle instead.</summary>
    public void SetupSpell(SpellID spell)
    {
        (GetDragType, GetSpellID) = (Type.Spell, spell);
        Object.AddImage(SpellSettings.GetIcon(spell, GubRaceID.Origin), Object.UiRect!.Size.X);
        Drag();
    }

    public void Drag() => Object.LocalPosition = Canvas.ScreenToElement(Input.PointerPosition, Object.Parent!);

    private void Show(Type type, GubRaceID race)
    {
        (GetDragType, GetGubRaceID) = (type, race);
        GubFactory.CreateUIGub(race, Object);
        Drag();
    }
}
