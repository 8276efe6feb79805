/*
 * Checks PlainJson with a record that has a base class, a private field, former names and hooks.
 * On writing, OnSerializing first packs When into m_when; on reading, OnDeserialized unpacks it
 * once the fields are filled. Former names and missing members are accepted, but a value that does
 * not fit its field throws a JsonException.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using QModules;

namespace Mirelo.Tests;

public class PlainJsonTests
{
    private class Base
    {
        public string? key = null;
    }

    private class Record : Base, IJsonOnSerializing, IJsonOnDeserialized
    {
        [JsonInclude] private long m_when;

        [FormerName("oldNames"), FormerName("olderNames")]
        public List<string> names = [];

        public int count = 3;

        [JsonIgnore] public DateTime When;

        public void OnSerializing() => m_when = When.ToBinary();

        public void OnDeserialized() => When = DateTime.FromBinary(m_when);
    }

    [Fact]
    public void ARecordIsWrittenBaseFirstAndPreparesItself()
    {
        var record = new Record { names = ["a"], When = new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc) };
        // The number is the tick count 638396640000000000 plus 2^62, by which ToBinary marks UTC.
        // The null key is written as an empty string.
        const string text = """{"key":"","m_when":5250082658427387904,"names":["a"],"count":3}""";
        Assert.Equal(text, PlainJson.Write(record));
        Assert.Equal(record.When, PlainJson.Read<Record>(text).When);
    }

    /// <summary>
    /// Both 10.0 and 1e1 are whole numbers and so fit an int. The count missing from the last text
    /// keeps its initial 3.
    /// </summary>
    [Theory]
    [InlineData("""{"oldNames":["b"],"count":10.0}""", 10)]
    [InlineData("""{"olderNames":["b"],"count":1e1,"key":null}""", 10)]
    [InlineData("""{"names":["b"],"unknown":{}}""", 3)]
    public void WhatOthersWroteIsUnderstood(string text, int count)
    {
        var record = PlainJson.Read<Record>(text);
        Assert.Equal("b", Assert.Single(record.names));
        Assert.Equal(count, record.count);
    }

    /// <summary>
    /// Refused in turn: a fraction, a number above 2147483647, text in place of a number, a null
    /// element in a list, and no record at all.
    /// </summary>
    [Theory]
    [InlineData("""{"count":1.5}""")]
    [InlineData("""{"count":3000000000}""")]
    [InlineData("""{"count":"3"}""")]
    [InlineData("""{"names":[null]}""")]
    [InlineData("null")]
    public void BrokenRecordsAreRefused(string text) => Assert.Throws<JsonException>(() => PlainJson.Read<Record>(text));
}
