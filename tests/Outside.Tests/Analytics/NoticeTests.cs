/*
 * Checks the player's consent to notifications and what hangs on it: the settings switch, the
 * question asked at the daily gift, and the subscription to push messages. The first two are
 * driven through the interface and read back from panels, toggles and the play log. The last
 * replaces the messaging service with a stub and notes the game clock at every subscription.
 */
using Brimvale.Common.Notifications;
using Brimvale.Common.Time;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Interface;
using Brimvale.Features.NotificationAuthorization;
using Zarnok.Push;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class NoticeTests
{
    [Fact]
    public void TheSwitchFollowsTheAnswerAndOnlyThenAMessageShows()
    {
        using var game = new TestGame().AtHome(chaptersWon: 3);
        game.Player.PressWhenReady("menu");
        game.Player.PressWhenReady("settings");

        // Escape must leave the switch as it was, which is why it is tried once while off and once
        // while on. Just the three real answers are logged at the end.
        foreach (var (answer, isOn) in new[] { ("Escape", false), ("yes", true), ("Escape", true), ("no", false), ("yes", true) })
        {
            game.Player.PressWhenReady("notifications");
            game.World.Run(1);
            if (answer == "Escape") game.Player.Back();
            else game.Player.Press(answer);
            // A Hello from the step before has to be gone by now, or the check after "no" would
            // still find it.
            game.World.Run(5);

            game.Get<LocalPush>().Send("all", "", "Hello");
            game.World.Run(0.5f);
            Assert.Equal(isOn, game.Player.VisibleTexts.Contains("Hello"));
            Assert.Equal(isOn, game.World.FindAll<Toggle>().Single(toggle => toggle.Object.Name == "notifications").IsOn);
        }

        Assert.Equal(["True settings", "False settings", "True settings"],
            game.Logged("AuthorizationChoice").Each("context.isAuthorized", "context.fromParameter"));
    }

    [Theory]
    [InlineData("no", 71, false)]
    [InlineData("no", 73, true)]
    [InlineData("never no", 1000, false)]
    [InlineData("yes", 1000, false)]
    public void TheGiftAsksOnceARunAndAgainThreeDaysAfterANo(string presses, int hoursLater, bool asksAgain)
    {
        using var folder = new TemporaryFolder();
        using (var first = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 3))
        {
            Assert.True(Asks(first));
            // The panel is there before its buttons can be pressed, hence PressWhenReady below.
            Assert.False(first.Player.CanPress("yes"));
            // The presses are split at the space, so "never no" presses "never" and then "no".
            foreach (var press in presses.Split(' ')) first.Player.PressWhenReady(press);
            first.World.Run(1);
            Assert.False(Asks(first));
        }

        // The clock is moved while the services are bound, so the second run already starts that
        // many hours later.
        using var game = new TestGame(dataFolder: folder.Path,
            bind: services => ((SteppedTimeProvider)services.Resolve<TimeProvider>()).Skip(TimeSpan.FromHours(hoursLater))).Loaded();
        Assert.Equal(asksAgain, Asks(game));
    }

    [Theory]
    [InlineData(3, false, 7, 1)]
    [InlineData(0, true, 0, 6)]
    public void SubscribingIsRetriedWithGrowingPauses(int emptyTokens, bool hangs, int secondsToFirst, int subscriptions)
    {
        var (tokensAsked, subscribedAt) = (0, new List<double>());
        // Subscribe reads the clock through this variable, so it is declared before the stub that
        // calls Subscribe and is filled in further down.
        TestGame game = null!;
        var messaging = Answering.As<IPushMessaging>((method, _) => method switch
        {
            "CheckAndFixDependenciesAsync" => Task.FromResult(DependencyStatus.Available),
            "get_HasDefaultApp" => true,
            "GetTokenAsync" => Task.FromResult(tokensAsked++ <= emptyTokens ? null : "token"),
            "SubscribeAsync" => Subscribe(),
            _ => null,
        });
        using (game = new TestGame(bind: services => services.Rebind<IPushMessaging>().FromInstance(messaging)))
        {
            game.AtHome().World.Run(120);

            // The cast drops the fraction of the second. Both numbers cover the first 120 seconds
            // or so of play.
            Assert.Equal((secondsToFirst, subscriptions), ((int)subscribedAt[0], subscribedAt.Count));
            Assert.Equal(hangs, game.Log.Errors.Any(error => error.Contains("kept failing")));
        }

        Task Subscribe()
        {
            subscribedAt.Add(game.World.Clock.RealTime);
            // Nothing completes this task, so the caller has to give up on it by itself before it
            // can try again.
            return hangs ? new TaskCompletionSource().Task : Task.CompletedTask;
        }
    }

    /// <summary>
    /// Opens the question as the daily gift does and tells whether its panel came up. A panel that
    /// did is left open for the caller.
    /// </summary>
    static bool Asks(TestGame game)
    {
        game.Get<INotificationAuthorizationService>().GeneralOpeningSequence(AuthorizationSource.dailyGift, forced: false, null);
        game.World.Run(0.6f);
        return game.World.Find<AuthorizationNotifPanel>() != null;
    }
}
