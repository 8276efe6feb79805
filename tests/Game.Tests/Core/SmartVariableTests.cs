/*
 * Checks which changes the observable variables report, and in what order. Listeners write to the
 * shared m_heard, so comparing it with a list checks the content and the sequence of the
 * notifications at once. Listen hooks up the events of a bounded value, each with its own wording.
 */
using Dravik.SmartVariables;

namespace Mirelo.Tests;

public class SmartVariableTests
{
    private readonly List<string> m_heard = [];

    [Fact]
    public void OnlyRealChangesAreTold()
    {
        var spins = new ChangeableInt(3);
        spins.Changed += now => m_heard.Add($"{now}");
        // Reading Value inside the handler gives "3>4=4", so the new value is already stored when
        // listeners run. This event also comes before Changed, though it was subscribed to second.
        spins.ChangedFromTo += (old, now) => m_heard.Add($"{old}>{now}={spins.Value}");
        spins.Value = 3;
        spins.Value = 4;
        Assert.Equal(["3>4=4", "4"], m_heard);
    }

    [Fact]
    public void NotANumberEqualsItselfButNothingDiffersFromNothing()
    {
        // NaN does not equal itself under ==, yet setting it again is no change here. Null over
        // null, by contrast, is reported.
        var number = new ChangeableFloat(float.NaN);
        number.Changed += _ => m_heard.Add("number");
        number.Value = float.NaN;
        var text = new ChangeableString(null);
        text.Changed += _ => m_heard.Add("text");
        text.Value = null;
        Assert.Equal(["text"], m_heard);
    }

    [Fact]
    public void ABoundedValueTellsItsProgressFirst()
    {
        var health = Listen(new MinMaxInt(5, 0, 10));
        // 20 is cut to 10, so setting 10 afterwards is silent. Progress goes from 5/10 to 1 and is
        // told before the value.
        health.Current = 20;
        health.Current = 10;
        Assert.Equal(["progress 0.5>1", "progress 1", "max", "5>10", "10"], m_heard);
        m_heard.Clear();
        health.Current = -3;
        // -3 is cut to 0, and reaching the minimum is told before leaving the maximum.
        Assert.Equal(["progress 1>0", "progress 0", "min", "not max", "10>0", "0"], m_heard);
    }

    [Fact]
    public void MovingABoundKeepsTheValue()
    {
        // Neither a moved bound nor the constructor cuts the value: 5 stays above a maximum of 3,
        // giving a progress of 5/3, and 15 stays above 10.
        var value = new MinMaxInt(5, 0, 10) { Max = 3 };
        Assert.Equal((5, 5 / 3f), (value.Current, value.Progress));
        Assert.Equal(15, new MinMaxInt(15, 0, 10).Current);

        var full = MinMaxInt.WithZeroMin(8);
        Assert.Equal((8, 1f, true), (full.Current, full.Progress, full.IsMax));

        var empty = new MinMaxFloat(0, 0, 0);
        // An empty range makes progress 0/0, which is NaN, while the value counts as minimum and
        // maximum at once.
        Assert.True(float.IsNaN(empty.Progress) && empty.IsMin && empty.IsMax);
        full.Current = 3;
        empty.Current = float.NaN;
        Assert.Equal(0, empty.Current);
    }

    private MinMaxInt Listen(MinMaxInt value)
    {
        value.ProgressChangedFromTo += (old, now) => m_heard.Add($"progress {old}>{now}");
        value.ProgressChanged += now => m_heard.Add($"progress {now}");
        value.BecomeMin += () => m_heard.Add("min");
        value.StopBecomeMin += () => m_heard.Add("not min");
        value.BecomeMax += () => m_heard.Add("max");
        value.StopBecomeMax += () => m_heard.Add("not max");
        value.CurrentChangedFromTo += (old, now) => m_heard.Add($"{old}>{now}");
        value.CurrentChanged += now => m_heard.Add($"{now}");
        return value;
    }
}
