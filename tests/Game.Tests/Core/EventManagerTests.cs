/*
 * Pins down how EventManager delivers a message: at once, inside Raise, to the listeners
 * registered for exactly its class, in the order of registration. The listeners write to m_heard,
 * and each test compares that list with the calls it expects. xUnit creates a new instance of the
 * class for each test, so no listener or entry is carried over.
 */
namespace Mirelo.Tests;

public class EventManagerTests
{
    private class Ping : GameEvent;

    private class LoudPing : Ping;

    private readonly EventManager m_events = new();
    private readonly List<string> m_heard = [];

    private void First(Ping _) => m_heard.Add("first");

    private void Second(Ping _) => m_heard.Add("second");

    private void Any(GameEvent message) => m_heard.Add(message.GetType().Name);

    [Fact]
    public void ListenersHearInTheOrderInWhichTheyCame()
    {
        m_events.AddListener<Ping>(First);
        m_events.AddListener<Ping>(Second);
        m_events.Raise(new Ping());
        // Coming back after a removal puts a listener at the end, so First is heard last in the
        // second message.
        m_events.RemoveListener<Ping>(First);
        m_events.AddListener<Ping>(First);
        m_events.Raise(new Ping());

        Assert.Equal(["first", "second", "second", "first"], m_heard);
    }

    [Fact]
    public void AListenerCountsOnceAndOneRemovalRemovesIt()
    {
        // Each mention of First makes a new delegate. These equal one another by target and
        // method, which lets a repeated registration or a removal be recognized.
        m_events.AddListener<Ping>(First);
        m_events.AddListener<Ping>(First);
        m_events.Raise(new Ping());
        m_events.RemoveListener<Ping>(First);
        m_events.RemoveListener<Ping>(First);
        m_events.Raise(new Ping());

        Assert.Equal(["first"], m_heard);
    }

    [Fact]
    public void TheSameMethodCannotListenToASecondClass()
    {
        // Any fits both classes because it takes a GameEvent. The second registration is ignored,
        // and removing it does not touch the first.
        m_events.AddListener<Ping>(Any);
        m_events.AddListener<LoudPing>(Any);
        m_events.Raise(new LoudPing());
        Assert.Empty(m_heard);

        m_events.RemoveListener<LoudPing>(Any);
        m_events.Raise(new Ping());
        Assert.Equal(["Ping"], m_heard);
    }

    [Fact]
    public void OnlyTheExactClassIsHeard()
    {
        m_events.AddListener<GameEvent>(Any);
        m_events.AddListener<Ping>(First);
        m_events.Raise(new LoudPing());

        Assert.Empty(m_heard);
    }

    [Fact]
    public void ChangesDuringAMessageCountFromTheNextOne()
    {
        m_events.AddListener<Ping>(SwapSecondForAny);
        m_events.AddListener<Ping>(Second);
        m_events.Raise(new Ping());
        // The swap ran before Second's turn, yet Second still hears this message and Any does not.
        // In the next one the swap runs again without effect, as Second is gone and Any already
        // listens.
        Assert.Equal(["second"], m_heard);

        m_events.Raise(new Ping());
        Assert.Equal(["second", "Ping"], m_heard);

        void SwapSecondForAny(Ping _)
        {
            m_events.RemoveListener<Ping>(Second);
            m_events.AddListener<Ping>(Any);
        }
    }

    [Fact]
    public void AMessageRaisedByAListenerComesBeforeTheRest()
    {
        m_events.AddListener<Ping>(_ => m_events.Raise(new LoudPing()));
        m_events.AddListener<Ping>(Second);
        m_events.AddListener<LoudPing>(_ => m_heard.Add("inner"));
        m_events.Raise(new Ping());

        Assert.Equal(["inner", "second"], m_heard);
    }

    [Fact]
    public void WhatAListenerThrowsReachesTheRaiser()
    {
        m_events.AddListener<Ping>(First);
        m_events.AddListener<Ping>(_ => throw new InvalidOperationException());
        m_events.AddListener<Ping>(Second);

        // The exception ends the delivery, so Second, which comes after the throwing listener, is
        // not called.
        Assert.Throws<InvalidOperationException>(() => m_events.Raise(new Ping()));
        Assert.Equal(["first"], m_heard);
    }
}
