/*
 * Checks Duration in both directions: text of a number, one space and a unit becomes seconds, and
 * seconds become text in the largest unit that fits.
 */
using System.Globalization;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo.Tests;

public class DurationTests
{
    /// <summary>
    /// 1.5 h is 1.5 * 3600 = 5400. An empty unit means seconds and an empty number counts as 0, but
    /// the space between them must be there.
    /// </summary>
    [Theory]
    [InlineData("5 min", 300)]
    [InlineData("1.5 h", 5400)]
    [InlineData("0.5 d", 43200)]
    [InlineData("2 weeks", 1209600)]
    [InlineData("7 ", 7)]
    [InlineData(" h", 0)]
    public void ReadsANumberAndAUnit(string text, float seconds) =>
        Assert.Equal(seconds, new Duration(text).secondsValue);

    /// <summary>
    /// A doubled or leading space makes a third part, so it is refused like a missing one.
    /// </summary>
    [Theory]
    [InlineData("5min")]
    [InlineData("5  min")]
    [InlineData(" 5 min")]
    public void RefusesAnythingButTwoParts(string text) =>
        Assert.ThrowsAny<Exception>(() => Duration.ParseToSeconds(text));

    [Fact]
    public void UnitsAreWrittenInSmallLetters() =>
        Assert.Equal("Incorrect interval 'Min'", Assert.Throws<FormatException>(() => Duration.ParseToSeconds("5 Min")).Message);

    /// <summary>
    /// 100000 / 86400 gives 1.157407 days. Below one second, and for negative values, nothing is
    /// printed.
    /// </summary>
    [Theory]
    [InlineData(90, "1.5 minutes")]
    [InlineData(3600, "1 hour")]
    [InlineData(7200, "2 hours")]
    [InlineData(100000, "1.157407 days")]
    [InlineData(0.5f, "")]
    [InlineData(-5, "")]
    public void PrintsTheLargestUnitThatFits(float seconds, string text)
    {
        var culture = CultureInfo.CurrentCulture;
        // A decimal comma in the current culture must not reach the text, which keeps its point.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = "," } };
        try
        {
            Assert.Equal(text, new Duration(seconds).ToString());
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }
}
