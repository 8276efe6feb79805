using QModules.Savegames;

namespace Mirelo.Tests;

public class OlderSavegameTests : GameTest
{
    [Theory]
    [InlineData("2", "b", "b to 3")]
    [InlineData("1", "a", "a to 2 to 3")]
    [InlineData("0", "x", null)]
    public void AChainOfStepsBringsEachVersionToTheNewest(string version, string text, string? result)
    {
        // The newest step is outermost and holds the one before it. Version 1 goes through the
        // inner step, giving "a to 2", and then the outer one; version 0 matches neither and gives
        // null.
        var chain = new Step("2", " to 3", new Step("1", " to 2", null));
        Assert.Equal(result, chain.Convert(version, text));
    }

    [Fact]
    public void TheFormerCloudDocumentIsWrittenAndRead()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.PlayerProgress.SetPlayerNickname("ANN");
        var read = OnlineSaveData.FromString(OnlineSaveData.FromMemory().AsString());

        Assert.Equal((AppConfig.CurrentSaveVersion, "ANN"), (read.Version, read.ParsePlayerProgressData()!.playerNickname));
        // A document without a version counts as 0.0.0, and progress without one is not parsed.
        Assert.Equal("0.0.0", new OnlineSaveData([]).Version);
        Assert.Null(new OnlineSaveData(new() { ["PlayerProgressData"] = read.GetPlayerProgressDataSerialized() }).ParsePlayerProgressData());
    }

    private sealed class Step(string from, string change, SavegameConverter<string>? before) : SavegameConverterExplicit<string, string>(from, new Reader(), before)
    {
        protected override string ConvertSavegame(string previous) => previous + change;
    }

    private sealed class Reader : SavegameParser<string>
    {
        public string Parse(string text) => text;

        public string ToString(string savegame) => savegame;

        public string GenerateHash(string savegame, string text) => text;
    }
}
