/*
 * Checks which JSON MireloJson writes and what it accepts. Document gathers the kinds of members
 * that matter, such as public fields, properties, enums, collections and a date. Written text is
 * compared letter by letter. Reading tolerates missing, unknown and null members but throws a
 * JsonException when the text is damaged or holds no object.
 */
using System.Text.Json;

namespace Mirelo.Tests;

public class MireloJsonTests
{
    public enum Kind { Soft, Hard }

    public class Entry(int index, Kind kind)
    {
        public int index = index;
        public Kind kind = kind;
        public bool unlocked;
    }

    public class Document
    {
        private int m_highest;
        /// <summary>
        /// The setter only lets the value rise, and this applies while reading too: a stored -5
        /// leaves it at 0.
        /// </summary>
        public int Highest { get => m_highest; set => m_highest = Math.Max(m_highest, value); }
        public Entry[]? Worlds { get; set; }
        public string name = "";
        public float speed;
        public Kind kind = Kind.Hard;
        public Dictionary<Kind, Entry?> wallet = [];
        public List<int> numbers = [];
        public DateTime date;
        public string? nothing;
        public HashSet<string> set = [];
    }

    [Fact]
    public void WritesFieldsInOrderThenProperties()
    {
        var text = MireloJson.SerializeObject(new Document
        {
            name = "Gübi <1>", speed = 1500, wallet = { [Kind.Soft] = null }, numbers = { 1, 2 }, Highest = 4,
        });

        // Enums are written as numbers when they are values but as names when they are dictionary
        // keys. Whole floats keep a decimal, and ü and < stay unescaped. The private m_highest is
        // left out.
        Assert.Equal(
            """{"name":"Gübi <1>","speed":1500.0,"kind":1,"wallet":{"Soft":null},"numbers":[1,2],"date":"0001-01-01T00:00:00","nothing":null,"set":[],"Highest":4,"Worlds":null}""",
            text);
    }

    [Fact]
    public void ReadsWhatIsThereAndKeepsTheRest()
    {
        var document = MireloJson.DeserializeObject<Document>(
            """{"worlds":[{"index":3,"kind":1,"unlocked":true}],"highest":-5,"unknown":{"a":[1]},"name":null,"numbers":null,"wallet":{"Hard":{"index":7}}}""");

        // The lower-case worlds and highest still find their properties. A null for name or
        // numbers leaves what the initializer set, and kind, absent from the text, stays Hard.
        Assert.Equal(0, document.Highest);
        Assert.Equal(Kind.Hard, document.kind);
        Assert.True(document.Worlds![0].unlocked);
        Assert.Equal(3, document.Worlds[0].index);
        Assert.Equal(7, document.wallet[Kind.Hard]!.index);
        Assert.Equal("", document.name);
        Assert.NotNull(document.numbers);
    }

    /// <summary>
    /// JSON has no number for NaN, so it travels as a string. Assert.Equal counts NaN as equal to
    /// NaN, which lets that case pass through the same check.
    /// </summary>
    [Theory]
    [InlineData(2.5f, "2.5")]
    [InlineData(0f, "0.0")]
    [InlineData(0.1f, "0.1")]
    [InlineData(1e20f, "1E+20")]
    [InlineData(float.NaN, "\"NaN\"")]
    public void FloatsReadBackAsWritten(float value, string text)
    {
        Assert.Equal(text, MireloJson.SerializeObject(value));
        Assert.Equal(value, MireloJson.DeserializeObject<float>(text));
    }

    [Theory]
    [InlineData(DateTimeKind.Utc)]
    [InlineData(DateTimeKind.Unspecified)]
    [InlineData(DateTimeKind.Local)]
    public void DatesKeepTheirKind(DateTimeKind kind)
    {
        var date = new DateTime(2024, 5, 6, 7, 8, 9, 500, kind);
        var text = MireloJson.SerializeObject(date);

        // The K format gives Z for Utc, nothing for Unspecified and the offset for Local.
        Assert.Equal($"\"2024-05-06T07:08:09.5{date:%K}\"", text);
        var read = MireloJson.DeserializeObject<DateTime>(text);
        // Kind is compared on its own because DateTime equality ignores it.
        Assert.Equal((date, kind), (read, read.Kind));
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"name\":")]
    [InlineData("{\"numbers\":\"many\"}")]
    public void DamagedTextThrows(string text) =>
        Assert.ThrowsAny<JsonException>(() => MireloJson.DeserializeObject<Document>(text));
}
