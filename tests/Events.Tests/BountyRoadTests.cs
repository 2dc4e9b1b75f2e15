/*
 * Checks the weekly bounty road: its steps are taken in order, a new road opens each week, and
 * progress outlives restarts, wrong clocks and merges with another device. The constructor puts a
 * saved game into an open road, and Take buys a step and reports the outcome. The list of items
 * begins with the first step not yet taken, so repeated calls of Take(0) walk along the road.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Data;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Features.BountyRoad;

namespace Brimvale.Events.Tests;

public sealed class BountyRoadTests : IDisposable
{
    readonly TemporaryFolder _folder = new();
    TestGame _game;

    public BountyRoadTests()
    {
        _game = new TestGame(dataFolder: _folder.Path).AtHome(chaptersWon: 12);
        // Half a week after the old road's end the next one is open, which gives each test a fresh
        // road.
        _game.MoveClockTo(Road.GetActiveStateEndTime().AddDays(3.5));
    }

    /// <summary>
    /// Looked up on each use, because one test replaces _game and a stored service would belong to
    /// the disposed game.
    /// </summary>
    IBountyRoadService Road => _game.Get<IBountyRoadService>();

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void OnlyTheFirstStepOfAnOpenRoadCanBeTakenAndEachThursdayBringsAnother()
    {
        var road = Road.GetCurrentBountyRoadIndex();
        Assert.Equal((false, true), (Take(1), Take(0)));

        // The game stands 3.5 days after the last end and roads end 7 days apart, so 4 more days
        // land half a day after this road closed. The later 17 days make 21 in all, three roads
        // on.
        _game.MoveClock(days: 4);
        Assert.Equal((false, false), (Road.GetIsAvailable(), Take(0)));

        _game.MoveClock(days: 17);
        Assert.Equal((road + 3, DayOfWeek.Monday), (Road.GetCurrentBountyRoadIndex(), Road.GetActiveStateEndTime().DayOfWeek));
        Assert.Equal([true, true, true, false], Road.BountyRoadItems.Take(4).Select(step => step.IsFree));
    }

    [Fact]
    public void ATollThatIsPaidAfterItsRoadHasGoneIsDeliveredButMovesNoOther()
    {
        for (var step = 0; step < 3; step++) Take(0);
        var diamonds = _game.Get<IDiamondsService>().GetAmount();
        // Three steps are free and the fourth has a price, so this purchase stays pending when
        // later is pressed.
        Take(0);
        _game.Player.PressWhenReady("later");
        _game.MoveClock(days: 7);

        _game.Dispose();
        _game = new TestGame(dataFolder: _folder.Path).Loaded();
        _game.RunUntil(() => _game.Get<IDiamondsService>().GetAmount() > diamonds, withinSeconds: 200);

        Assert.Equal([true, true, true, false], Road.BountyRoadItems.Take(4).Select(step => step.IsFree));
    }

    [Theory]
    [InlineData(40)]
    [InlineData(-40)]
    public void ARoadGoesOnWhereItWasAfterALookWithAWrongDate(int days)
    {
        var (road, end) = (Road.GetCurrentBountyRoadIndex(), Road.GetActiveStateEndTime());
        Take(0);
        var next = Kinds();
        foreach (var move in new[] { days, -days }) _game.MoveClock(move);
        Assert.Equal((road, end, true), (Road.GetCurrentBountyRoadIndex(), Road.GetActiveStateEndTime(), Road.GetIsAvailable()));
        Assert.Equal(next, Kinds());

        // Compares kinds of reward at the next step, to show that the step's contents survive as
        // well as its position.
        List<ERewardType> Kinds() => [.. Road.BountyRoadItems[0].RewardsPreview.Select(reward => reward.GetRewardType())];
    }

    [Fact]
    public void ARoadThatAWrongDateHasLedPastOpensOnItsDay()
    {
        var road = Road.GetCurrentBountyRoadIndex();
        _game.MoveClock(days: 17);
        // Seventeen days lead into the second road after this one; going back ten leaves a net
        // week, the day of the road in between.
        _game.MoveClock(days: -10);
        Assert.Equal((road + 1, true), (Road.GetCurrentBountyRoadIndex(), Road.GetIsAvailable()));
    }

    /// <summary>
    /// For the same road the further step wins, 5 over 3. Otherwise the later road decides alone,
    /// even when its step is lower: 1 replaces 3.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 5)]
    [InlineData(-7, 5, 3)]
    [InlineData(7, 1, 1)]
    public void InAMergeTheLaterRoadWinsAndThenTheFurtherStep(int theirDays, int theirStep, int step)
    {
        var ours = new BountyRoadData { StartTime = new(2027, 1, 7), CurrentRewardIndex = 3 };
        ours.MergeWith(new BountyRoadData { StartTime = ours.StartTime.AddDays(theirDays), CurrentRewardIndex = theirStep });
        Assert.Equal(step, ours.CurrentRewardIndex);
    }

    // The second device knows of no road: its first start names the next one by its own date, and the merge takes the later.
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void ADeviceThatBeganAheadCostsNoRoadAndPaysNoneTwice(int stepsTakenAhead)
    {
        var (road, end) = (Road.GetCurrentBountyRoadIndex(), Road.GetActiveStateEndTime());
        Take(0);
        // The test relies on this being the object the running service works with: the merge has
        // to reach the game, and later assertions read it again.
        var data = _game.Get<IDataHandler>().GetRepositories().ConvertAll(one => one.GetDataToSave()).OfType<BountyRoadData>().Single();
        data.MergeWith(new BountyRoadData { StartTime = data.StartTime.AddDays(7), CurrentRewardIndex = stepsTakenAhead });
        _game.MoveClock(days: 0.01f);
        Assert.Equal((road, end, true), (Road.GetCurrentBountyRoadIndex(), Road.GetActiveStateEndTime(), Road.GetIsAvailable()));
        Assert.Equal(1, data.CurrentRewardIndex);

        _game.MoveClock(days: 7);
        Assert.Equal((end.AddDays(7), stepsTakenAhead), (Road.GetActiveStateEndTime(), data.CurrentRewardIndex));
        // With no step taken ahead the numbering goes on from this device; with two taken the
        // index reads 0, as the merged copy was given no road number.
        Assert.Equal(stepsTakenAhead == 0 ? road + 1 : 0, Road.GetCurrentBountyRoadIndex());
    }

    /// <summary>
    /// Returns true only if the purchase is settled before TryPurchase returns; one that still
    /// waits counts as not taken.
    /// </summary>
    bool Take(int index)
    {
        var isTaken = false;
        Road.BountyRoadItems[index].TryPurchase(result => isTaken = result.HasSucceeded, null);
        return isTaken;
    }
}
