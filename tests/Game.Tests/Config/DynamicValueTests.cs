/*
 * Checks how single values are looked up in the loaded configuration by table, row and field, and
 * how GameConfigInt builds on that with a default and a memory. Read puts a small document in
 * place, and the lookups go through the static AConfigData, so its state decides what each later
 * line finds.
 */
using QModules;
using QModules.GameConfiguration;
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo.Tests;

public class DynamicValueTests : GameTest
{
    /// <summary>
    /// The result is dropped on purpose: reading a ConfigData is enough to make it the one that
    /// AConfigData searches.
    /// </summary>
    private static void Read(int maxMana) => PlainJson.Read<ConfigData>(
        $$$"""{"general":[{"id":"main","maxMana":{{{maxMana}}},"suddenDeathTimer":{"secondsValue":90}}],"inApps":[{"id":"x","exclusions":["a"]}]}""");

    [Fact]
    public void AValueIsFoundByTableRowAndField()
    {
        Assert.False(AConfigData.TryGetValue<int>("General", "main", "maxMana", out _));
        Read(12);

        Assert.True(AConfigData.TryGetValue<int>("General", "main", "maxMana", out var mana));
        Assert.Equal(12, mana);
        // The dotted form takes the first three parts as table, row and field; the surplus "more"
        // is passed over.
        Assert.True(AConfigData.TryGetValue<Duration>("General.main.suddenDeathTimer.more", out var time));
        Assert.Equal(90, time.secondsValue);
        Assert.True(AConfigData.TryGetValue<List<string>>("InApps.x.exclusions", out var exclusions));
        Assert.Equal(["a"], exclusions);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// A table in the wrong case fails silently, while an unknown row or field, or a field that
    /// doesn't fit int, is logged. startMana exists but is absent from the document, so it is found
    /// with 0.
    /// </summary>
    [Theory]
    [InlineData("general", "main", "maxMana", false)]
    [InlineData("General", "other", "maxMana", true)]
    [InlineData("General", "main", "mana", true)]
    [InlineData("General", "main", "startMana", false, true)]
    [InlineData("General", "main", "manaGenerationTime", true)]
    public void AWrongNameFindsNothing(string table, string row, string name, bool isLogged, bool isFound = false)
    {
        Read(12);

        Assert.Equal(isFound, AConfigData.TryGetValue<int>(table, row, name, out var value));
        Assert.Equal(0, value);
        Assert.Equal(isLogged, Errors.Any());
    }

    [Fact]
    public void AValueOnceFoundIsKept()
    {
        var mana = new GameConfigInt { m_tab = "General", m_id = "main", m_field = "maxMana", m_defaultValue = 5, m_isDynamicValid = true };
        // Nothing is loaded yet, so the default serves, and this miss is not kept: the next
        // reading still finds 12.
        Assert.Equal(5, mana);

        Read(12);
        Assert.Equal(12, mana);
        Read(20);
        Assert.Equal(12, mana);

        // Without the flag the default wins even over a value already kept.
        mana.m_isDynamicValid = false;
        Assert.Equal(5, mana);
    }
}
