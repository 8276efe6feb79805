/*
 * Checks variables kept in Preferences: which of the temporary, stored and base values is seen,
 * what listeners are told, and when a key is written.
 */
using Dravik.SmartVariables;

namespace Mirelo.Tests;

public class StoredVariableTests : GameTest
{
    [Fact]
    public void TheTemporaryValueHidesTheStoredOneWhichHidesTheBase()
    {
        var heard = new List<string>();
        var lives = new FlexibleInt { baseValue = 5, prefsName = "lives" };
        lives.Changed += now => heard.Add($"{now}");
        lives.ChangedFromTo += (old, now) => heard.Add($"{old}>{now}");
        Assert.Equal(5, lives.Value);
        lives.Value = 7;
        Assert.Equal((7, 7), (lives.Value, Preferences.GetInt("lives")));
        lives.SetTempValue(9);
        lives.SetTempValue(9);
        Assert.Equal(9, lives.Value);
        // The old value told is 0 both times, though 5 and then 7 was visible before. The repeated
        // 9 is silent.
        Assert.Equal(["7", "0>7", "9", "0>9"], heard);

        lives.Clear();
        // Clear drops the temporary and the stored value together and tells nobody.
        Assert.Equal(5, lives.Value);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void AKeyIsWrittenWhenItIsMissingOrChanges()
    {
        var number = new IntPreferenceExistVariable("n");
        Assert.Equal((false, 0), (number.IsExist, number.Value));
        // The missing key already reads as 0, so comparing values alone would skip this write; the
        // key must come into being all the same.
        number.Value = 0;
        Assert.True(Preferences.HasKey("n"));

        Preferences.SetInt("other", 5);
        new IntPreferenceExistVariable("other").SetValue(0);
        Assert.Equal(0, Preferences.GetInt("other", -1));

        number.Value = 3;
        number.Clear();
        // Clear removes the key, but this instance goes on answering with its last value.
        Assert.Equal((false, 3), (number.IsExist, number.Value));

        Preferences.SetInt("flag", 2);
        // A stored 2 does not read as true.
        Assert.False(new BoolPreferenceExistVariable("flag").Value);
    }
}
