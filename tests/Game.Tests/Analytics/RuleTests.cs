/*
 * Checks the rule system from the inside out: many conditions joined into one, a value compared
 * with a target, and a rule that runs its actions in turn and counts its triggers. The theories
 * encode their cases as short strings, one sign for each member or outcome.
 */
using QModules.RuleSystem;

namespace Mirelo.Tests;

public class RuleTests
{
    [Theory]
    [InlineData(ESatisfiedWhen.ANY, "", true)]
    [InlineData(ESatisfiedWhen.ANY, "--", false)]
    [InlineData(ESatisfiedWhen.ANY, "-f", false)]
    [InlineData(ESatisfiedWhen.ANY, "ft!", true)]
    [InlineData(ESatisfiedWhen.ALL, "", true)]
    [InlineData(ESatisfiedWhen.ALL, "--", true)]
    [InlineData(ESatisfiedWhen.ALL, "-t", true)]
    [InlineData(ESatisfiedWhen.ALL, "tf!", false)]
    [InlineData((ESatisfiedWhen)2, "t", false)]
    public void ManyConditionsAnswerAsOne(ESatisfiedWhen when, string members, bool expected)
    {
        // A dash stands for a null condition, which is passed over: ALL holds with nulls alone,
        // ANY doesn't. The exclamation mark throws when asked, so ft! proves that ANY stops at the
        // first true.
        List<ICondition?> conditions = [.. members.Select(member => member switch
        {
            't' => new TrueCondition(),
            'f' => new FalseCondition(),
            '!' => new SimpleCondition(() => throw new InvalidOperationException("needn't be asked")),
            _ => (ICondition?)null,
        })];
        Assert.Equal(expected, new CompositeCondition { satisfiedWhen = when, conditions = conditions }.IsSatisfied());
    }

    [Theory]
    [InlineData(ECompareMethod.GREATER_THAN, "<")]
    [InlineData(ECompareMethod.GREATER_THAN_OR_EQUAL_TO, "<=")]
    [InlineData(ECompareMethod.LESS_THAN, ">")]
    [InlineData(ECompareMethod.LESS_THAN_OR_EQUAL_TO, "=>")]
    [InlineData(ECompareMethod.EQUAL_TO, "=")]
    [InlineData(ECompareMethod.NOT_EQUAL_TO, "<>")]
    [InlineData((ECompareMethod)6, "")]
    public void ValuesAreCompared(ECompareMethod method, string satisfiedWithTarget)
    {
        // The value is 2, and the sign tells how the target relates to it. GREATER_THAN therefore
        // goes with <, since 2 is greater than the target 1.
        foreach (var (target, sign) in new[] { (1, '<'), (2, '='), (3, '>') })
        {
            var condition = new SimpleCompareCondition<int>(() => 2) { compareMethod = method, targetValue = target };
            Assert.Equal(satisfiedWithTarget.Contains(sign), condition.IsSatisfied());
        }
    }

    [Fact]
    public async Task ActionsWaitForEachOtherAndMayReplaceTheRest()
    {
        var (slow, done) = (new TaskCompletionSource(), new DummyAction());
        var rule = new Rule { condition = new TrueCondition() };
        // The null is skipped, done has to wait for slow, and the last action replaces the list
        // while it is being run.
        rule.actions = [null, new SimpleAsyncAction(() => slow.Task), done, new SimpleAction(() => rule.actions = [done])];
        var run = rule.TryTriggerAsync();
        Assert.False(done.hasBeenExecuted);
        slow.SetResult();

        Assert.True(await run);
        Assert.Equal((true, 1), (done.hasBeenExecuted, rule.timesTriggered));
        // The earlier run counts towards the limit of 2, so only one more trigger succeeds.
        var limited = new LimitedRule(rule) { maxAllowedTriggers = 2 };
        Assert.Equal((true, false), (limited.TryTrigger(), limited.TryTrigger()));
    }
}
