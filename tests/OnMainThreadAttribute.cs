using System.Diagnostics.Tracing;
using System.Reflection;
using Xunit.Sdk;

namespace Engine;

/// <summary>
/// A test's own lines run on the main thread from the first one. xunit counts what a test awaits before its first frame, and
/// goes on with it on another thread, or waits for ever when it comes back after the last frame. Tests that await something
/// themselves drive no frames and are left to xunit.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OnMainThreadAttribute : BeforeAfterTestAttribute
{
    private static readonly Starts s_starts = new();

    public override void Before(MethodInfo methodUnderTest) => s_starts.Next = methodUnderTest;

    /// <summary>The only thing that xunit does between setting its own context and calling the test is to tell that it starts.</summary>
    private sealed class Starts : EventListener
    {
        public MethodInfo? Next;

        protected override void OnEventSourceCreated(EventSource eventSource)
        {
            if (eventSource.Name == "xUnit.TestEventSource")
                EnableEvents(eventSource, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs eventData)
        {
            if (eventData.EventName == "TestStart" && Next?.ReturnType == typeof(void))
                MainThread.Install();
        }
    }
}
