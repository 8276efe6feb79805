using System.Net;
using System.Text;
using System.Text.Json;
using QModules.Outside;
using QModules.RateMe;
using RateMe = QModules.RateMe.RateMe;

namespace Mirelo.Tests;

public class RateMeTests : AnalyticsTest
{
    private readonly Clock m_clock = new();

    public RateMeTests() => Time.Device = m_clock;

    [Fact]
    public void WhoSaysLaterIsAskedAgainTwiceAndThenNeverMore()
    {
        // Five wins on the first day aren't enough, for a day has to pass as well.
        WinMatches(5);
        Assert.False(RateMe.canBeShown);
        // The waits before the first, second and third question. Each is tried a minute too early
        // and then in full, and each Close starts the next wait.
        foreach (var days in new[] { 1, 3, 7 })
        {
            m_clock.Now += TimeSpan.FromDays(days) - TimeSpan.FromMinutes(1);
            WinMatches(1);
            Assert.False(RateMe.canBeShown);
            m_clock.Now += TimeSpan.FromMinutes(1);
            // A match that begins without a win after it counts as lost, and nobody is asked after
            // a loss even when the days are over.
            RateMe.TriggerEvent("RATE ME PLAY");
            Assert.False(RateMe.canBeShown, "It was lost");
            WinMatches(1);
            Ask("Close");
        }
        m_clock.Now += TimeSpan.FromDays(100);
        Assert.False(RateMe.canBeShown);
        // Closing the popup isn't counted as a dislike.
        Assert.False(RateMePopup.DidntLikeTheGame());
    }

    [Fact]
    public void WhoSaysYesMeetsTheStoreOnce()
    {
        StartKnownPlayer();
        // Four wins now and one a day later make the five, with the last match won.
        WinMatches(4);
        m_clock.Now += TimeSpan.FromDays(1);
        WinMatches(1);
        Ask("Yes", "Star 4", "Submit");

        Assert.Equal(["POPUP_SCREEN_SHOWN", "RATEME_POPUP_SHOWN", "RATEME_POPUP_PRESSED", "POPUP_SCREEN_CLICKED", "POPUP_SCREEN_SHOWN"], Heard);
        Assert.False(RateMe.canBeShown);
    }

    [Fact]
    public void TheGameCanAskInTheStoresPlace()
    {
        var answer = new FakeSystemPopup(RateMe.settings.fakeSystemPopup!).OpenAsync();
        var player = new ScriptedPlayer();
        player.Run(1);
        Assert.False(answer.IsCompleted);
        player.Tap("OK");
        player.Run(0.1f);
        Assert.True(answer is { IsCompletedSuccessfully: true, Result: true });
    }

    [Fact]
    public void APageThatNeverTellsThatItWasLeftKeepsNobodyWaiting()
    {
        OutsideWorld.Review = new SilentPage();
        var answer = new AndroidSystemPopup().OpenAsync();
        // The page never answers, so the wait must end by itself: still open after 10 seconds,
        // over with a positive result after 16.
        Run(10);
        Assert.False(answer.IsCompleted);
        Run(6);
        Assert.True(answer is { IsCompletedSuccessfully: true, Result: true });
    }

    /// <summary>Else the result screen would stand there, and its buttons do nothing.</summary>
    [Fact]
    public void WhoSaysYesSeesThatTheStoreIsOnItsWay()
    {
        var store = new SlowStore();
        OutsideWorld.Review = store;
        StartKnownPlayer();
        // An empty template will do, because only whether the overlay is shown matters here.
        WaitingOverlay.Instance.Init(new Template("Overlay", _ => { }));
        WinMatches(4);
        m_clock.Now += TimeSpan.FromDays(1);
        var player = new ScriptedPlayer();
        player.Load("ResultScene");
        player.Run(4);
        // The fifth win comes only once the result screen stands, so that Claim brings up the
        // question.
        WinMatches(1);
        player.Tap("Claim");
        player.Run(2);
        player.Tap("Yes");
        player.Run(5);
        Assert.True(WaitingOverlay.Instance.IsShown());
        // Until now the store has said nothing, which is what keeps the overlay up. Its refusal
        // must still lead on to the main menu.
        store.Refuse();
        player.WaitFor(() => Scenes.Current.Name == "StageSelectScene", what: "the main menu");
        Assert.False(WaitingOverlay.Instance.IsShown());
    }

    [Fact]
    public void APopupThatFailsLeavesNothingOverTheGame()
    {
        WinMatches(4);
        m_clock.Now += TimeSpan.FromDays(1);
        WinMatches(1);
        // The failure happens while the popup is being built, when its canvas might already exist.
        // The task must carry the error and the canvas must be gone.
        RateMe.settings.inGamePopupFlow.requestPopup = new Template<RequestPopup>("Broken", _ => throw new InvalidOperationException("broken"));
        var question = RateMe.TryShowPopupAsync();
        Run(0.1f);

        Assert.True(question.IsFaulted);
        Assert.Null(Scenes.FindObject("Rate Me Canvas"));
    }

    [Fact]
    public void FeedbackIsOneQuotedTextWhateverThePlayerTypes()
    {
        var server = new Listener();
        Http.Use(server);
        // The text tries to close its JSON string and add a member x. It must stay one value, with
        // each line led by a > and its own angle brackets escaped, so <2> becomes &lt;2&gt;.
        FeedbackSender.Send("https://chat.test/hook", "a\\\",\"x\":\"b\n<2>", "SEND");
        Frame();

        var members = JsonDocument.Parse(server.Body).RootElement.EnumerateObject().ToList();
        var text = Assert.Single(members).Value.GetString()!;
        Assert.StartsWith(">a\\\",\"x\":\"b\n>&lt;2&gt;\n\nEXTRA DATA\n*Button pressed*: SEND\n*uuid*: \n", text);
    }

    /// <summary>
    /// The order matters: PLAY opens a match as not won, and WIN then makes it count.
    /// </summary>
    private static void WinMatches(int count)
    {
        for (var i = 0; i < count; i++)
        {
            RateMe.TriggerEvent("RATE ME PLAY");
            RateMe.TriggerEvent("RATE ME WIN");
        }
    }

    /// <summary>
    /// Needs a question that is due. After the last tap the popup must have finished and left no
    /// canvas behind.
    /// </summary>
    private static void Ask(params string[] buttons)
    {
        Assert.True(RateMe.canBeShown);
        var question = RateMe.TryShowPopupAsync();
        var player = new ScriptedPlayer();
        player.Run(1);
        foreach (var button in buttons)
        {
            player.Tap(button);
            player.Run(1);
        }
        Assert.True(question.IsCompletedSuccessfully);
        Assert.Null(Scenes.FindObject("Rate Me Canvas"));
    }

    private sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now = new(2024, 5, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }

    private sealed class SilentPage : IStoreReview
    {
        public void RequestFlow(Action<int, object?> answer) => answer(IStoreReview.NoError, this);

        /// <summary>
        /// Never calls answer, like a page that doesn't tell when it was left.
        /// </summary>
        public void LaunchFlow(object review, Action<int> answer)
        {
        }
    }

    private sealed class SlowStore : IStoreReview
    {
        /// <summary>
        /// Does nothing until the store has been asked; RequestFlow then puts the pending answer in
        /// its place.
        /// </summary>
        public Action Refuse = () => { };

        public void RequestFlow(Action<int, object?> answer) => Refuse = () => answer(-1, null);

        public void LaunchFlow(object review, Action<int> answer)
        {
        }
    }

    private sealed class Listener : HttpMessageHandler
    {
        public string Body = "";

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            Body = Encoding.UTF8.GetString(await request.Content!.ReadAsByteArrayAsync(stop));
            return new HttpResponseMessage(HttpStatusCode.OK);
        }
    }
}
