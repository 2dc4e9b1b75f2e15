/*
 * Plays two timed events from the home screen: a road of reward cards and a run of special days.
 * The constructor moves the game's clock to a fixed day and marks two lessons as completed before
 * letting the game settle. The tests then press buttons by name, move the clock on and compare the
 * widgets with what the services hold.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Tutorial;

namespace Brimvale.Screens.Tests.Events;

public sealed class PresentsScreenTests : IDisposable
{
    /// <summary>The last day on which the special days can be joined, and the first of a road.</summary>
    static readonly DateTime Thursday = new DateTime(2026, 1, 15, 12, 0, 0).AddDays(28 * 30);

    readonly TestGame _game = new TestGame().AtHome(chaptersWon: 12);

    public PresentsScreenTests()
    {
        // 28 * 30 days are 120 whole weeks, so the moved date is still a Thursday.
        _game.MoveClockTo(Thursday);
        _game.Get<ITutorialService>().SetIsGearCompleted(true);
        _game.Get<ITutorialService>().SetIsBountyRoadCompleted(true);
        _game.World.Run(2);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheCardsSlideOnOnceTheRewardHasBeenSeenAndAClosedRoadGivesNothing()
    {
        var road = _game.Get<IBountyRoadService>();
        Press("road");
        // Held from the start, because the claimed card is renamed to "taken" and can't be found
        // as step0 later.
        var (first, second) = (_game.Player.Find("step0"), _game.Player.Find("step1"));
        var (place, next) = (first.Transform.LocalPosition, road.BountyRoadItems[1]);
        Press("step0", seconds: 3);
        Assert.NotEqual(place, second.Transform.LocalPosition);

        _game.Player.Back();
        _game.RunUntil(() => first.Object.Name == "taken");
        _game.World.Run(0.45f);
        _game.World.Snap("events/road-ticked");
        _game.World.Run(0.9f);
        _game.World.Snap("events/road-unlocked");
        _game.World.Run(1);
        Assert.Equal((true, place), (first.Object.IsDestroyed, second.Transform.LocalPosition));

        _game.MoveClock(days: 4);
        Press("step0");
        // A claim would have moved the list on once more, so the same item in front proves that
        // the late press gave nothing.
        Assert.Same(next, road.BountyRoadItems[0]);
    }

    [Fact]
    public void TheSpecialDaysOpenAtThePresentThatWaitsAndCloseWhenTheyEnd()
    {
        var days = _game.Get<ISpecialDaysEventService>();
        _game.MoveClock(days: 5);
        // Claims indexes 0 to 4, which are days one to five, so the button waiting is free6.
        for (var day = 0; day < 5; day++) days.ClaimReward(day, free: true);
        Press("days");
        _game.World.Snap("events/sixth-day");
        Assert.True(_game.Player.CanPress("free6"));

        Press("back");
        Press("days");
        Assert.Equal(7, _game.Player.Find("free6").Object.Parent!.Parent!.Children.Count);

        _game.MoveClock(days: 3);
        _game.World.Run(1);
        Assert.False(_game.Player.Sees("free6") || _game.Player.Sees("days"));
    }

    void Press(string name, float seconds = 1)
    {
        _game.Player.PressWhenReady(name);
        _game.World.Run(seconds);
    }
}
