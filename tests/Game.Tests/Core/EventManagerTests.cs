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
    public void Listeners_hear_in_the_order_in_which_they_came()
    {
        m_events.AddListener<Ping>(First);
        m_events.AddListener<Ping>(Second);
        m_events.Raise(new Ping());
        m_events.RemoveListener<Ping>(First);
        m_events.AddListener<Ping>(First);
        m_events.Raise(new Ping());

        Assert.Equal(["first", "second", "second", "first"], m_heard);
    }

    [Fact]
    public void A_listener_counts_once_and_one_removal_removes_it()
    {
        m_events.AddListener<Ping>(First);
        m_events.AddListener<Ping>(First);
        m_events.Raise(new Ping());
        m_events.RemoveListener<Ping>(First);
        m_events.RemoveListener<Ping>(First);
        m_events.Raise(new Ping());

        Assert.Equal(["first"], m_heard);
    }

    [Fact]
    public void The_same_method_cannot_listen_to_a_second_class()
    {
        m_events.AddListener<Ping>(Any);
        m_events.AddListener<LoudPing>(Any);
        m_events.Raise(new LoudPing());
        Assert.Empty(m_heard);

        m_events.RemoveListener<LoudPing>(Any);
        m_events.Raise(new Ping());
        Assert.Equal(["Ping"], m_heard);
    }

    [Fact]
    public void Only_the_exact_class_is_heard()
    {
        m_events.AddListener<GameEvent>(Any);
        m_events.AddListener<Ping>(First);
        m_events.Raise(new LoudPing());

        Assert.Empty(m_heard);
    }

    [Fact]
    public void Changes_during_a_message_count_from_the_next_one()
    {
        m_events.AddListener<Ping>(SwapSecondForAny);
        m_events.AddListener<Ping>(Second);
        m_events.Raise(new Ping());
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
    public void A_message_raised_by_a_listener_comes_before_the_rest()
    {
        m_events.AddListener<Ping>(_ => m_events.Raise(new LoudPing()));
        m_events.AddListener<Ping>(Second);
        m_events.AddListener<LoudPing>(_ => m_heard.Add("inner"));
        m_events.Raise(new Ping());

        Assert.Equal(["inner", "second"], m_heard);
    }

    [Fact]
    public void What_a_listener_throws_reaches_the_raiser()
    {
        m_events.AddListener<Ping>(First);
        m_events.AddListener<Ping>(_ => throw new InvalidOperationException());
        m_events.AddListener<Ping>(Second);

        Assert.Throws<InvalidOperationException>(() => m_events.Raise(new Ping()));
        Assert.Equal(["first"], m_heard);
    }
}
