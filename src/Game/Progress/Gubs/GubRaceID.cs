namespace Mirelo;

/// <summary>The races of creatures. <c>Undefined</c> stands for no race; the numbers are stored in saved games.</summary>
public enum GubRaceID
{
    Origin,
    Virus,
    Blob,
    Carnivorous,
    Turtle,
    Splitter,
    Balloon,
    Hover,
    Frozen,
    Poisonous,
    Smog,
    Glutton,
    Spike,
    Ghost,
    Undefined,
    Frog,
    Cactus,
    Bee,
    Flame,
}
