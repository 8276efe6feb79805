/*
 * Checks how events are delivered to listeners and how their counts are stored. The first test
 * records in m_heard what each listener gets, so order, nesting and failures show up in one list.
 * The second sends through a DatabasedEventBus and reads the preferences its database writes, then
 * loads changed copies of them.
 */
using QModules.EventsManager;

namespace Mirelo.Tests;

public class EventBusTests : GameTest
{
    private readonly List<string> m_heard = [];

    [Fact]
    public void EventsComeInOrderAndUpwards()
    {
        var bus = new EventBus();
        // Sends 2 while 1 is still being delivered, and then throws. Event 1 must still reach its
        // other listeners before 2 begins, and the exception must not stop either.
        bus.AddListener<Child>(sent =>
        {
            if (sent.Text == "1")
                bus.Send(new Child("2"));
            throw new InvalidOperationException("a listener's own trouble");
        });
        bus.AddListener<IEvent>(sent => m_heard.Add("any"));
        bus.AddListener<Child>(Hear);
        // Adding the same listener twice has it called once per event, and a single removal below
        // is enough.
        bus.AddListener<Child>(Hear);
        bus.AddListener<Parent>(sent => m_heard.Add("parent " + sent.Text));
        bus.AddListenerToName<Child>(sent => m_heard.Add("named"), "name");

        bus.Send(new Child("1"));
        Assert.Equal(["1", "parent 1", "any", "2", "parent 2", "any"], m_heard);
        bus.RemoveListener<Child>(Hear);
        bus.SendWithName(new Child("3"), "name");
        Assert.Equal(["named", "parent 3", "any"], m_heard.Skip(6));
    }

    [Fact]
    public void CountsOutliveTheProgram()
    {
        var time = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero);
        Time.Device = new Clock(time);
        var database = new EventDatabase("TEST");
        var bus = new DatabasedEventBus(database, new EventBus());
        bus.Send(new Parent("1"));
        bus.SendWithName(new Parent("1"), "M");
        // Asking for an unknown name must not add an entry to the stored text.
        database.GetMetaData("asked only");

        var name = typeof(Parent).FullName;
        var stored = Preferences.GetString("EVENT_DATABASE_TEST");
        Assert.Equal($$"""{"m_serializedMetaData":[{"m_name":"{{name}}","m_registerCount":1,"m_lastRegister":5250082658427387904},{"m_name":"{{name}} M","m_registerCount":1,"m_lastRegister":5250082658427387904}]}""", stored);
        App.Reset();
        // Without the suffix both entries bear the same name, and loading adds their counts: 1 + 1
        // = 2.
        Preferences.SetString("EVENT_DATABASE_TEST", stored.Replace(" M", ""));
        Assert.Equal((2, time.UtcDateTime), (new EventDatabase("TEST").GetMetaData(name!).registerCount, new EventDatabase("TEST").GetMetaData(name!).lastRegister));
        // Unreadable text gives an empty database instead of an exception.
        Preferences.SetString("EVENT_DATABASE_OTHER", "broken");
        Assert.Empty(new EventDatabase("OTHER").GetAllRegisteredEvents());
    }

    private void Hear(Child sent) => m_heard.Add(sent.Text);

    private class Parent(string text) : IEvent
    {
        public string Text => text;
        public bool bubblesUp => true;
    }

    private sealed class Child(string text) : Parent(text);

    private sealed class Clock(DateTimeOffset now) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => now;
    }
}
