/*
 * Checks that a pass of thirty paid days and a calendar of gifts give neither too much nor too
 * little when the clock jumps, a purchase is restored or two saves meet. The clock tests act on
 * the services of one TestGame and move its time by days. The merge tests need no game and compare
 * plain data objects.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.GiftCards;
using Brimvale.Features.DailyGift;
using Brimvale.Features.GiftCards;
using static Brimvale.Common.DailyGift.DailyGiftStatus;

namespace Brimvale.Tracks.Tests;

/// <summary>The diamond pass and the calendar of gifts.</summary>
public sealed class GiftTests : IDisposable
{
    const int DiamondsADay = 80;

    readonly TestGame _game = new TestGame().SavesLoaded();

    IGiftCardServiceItem Card => _game.Get<IGiftCardsService>().GetGiftCardItem("diamonds")!;
    IDailyGiftService Calendar => _game.Get<IDailyGiftService>();

    public void Dispose() => _game.Dispose();

    /// <param name="life">"buy", "take", or days that pass.</param>
    [Theory]
    [InlineData("take", 0)]
    [InlineData("buy take take", 1)]
    [InlineData("buy take 3 take", 4)]
    [InlineData("buy 28 take 1 take 1 take", 30)]
    [InlineData("buy 90 take 1 take", 30)]
    [InlineData("buy take buy take 90 take", 60)]
    [InlineData("buy 40 buy 40 take", 60)]
    [InlineData("buy 5 take -5 take 5 take", 6)]
    [InlineData("buy 5 take -5 buy 99 take", 60)]
    public void ThePassPaysEachOfItsDaysOnce(string life, int daysPaid)
    {
        var diamonds = _game.Get<IDiamondsService>();
        // Only the difference is checked, so the diamonds that a new save starts with don't
        // matter.
        var before = diamonds.GetAmount();
        foreach (var step in life.Split(' '))
        {
            // The day of purchase pays too: "buy 5 take" pays 6 days. Going back 5 days and forth
            // again adds none, and two purchases end at 60 even if the first ran out before the
            // second.
            if (step == "buy") Card.ActivateFromReward();
            else if (step == "take") Card.ClaimDailyReward();
            else _game.MoveClock(int.Parse(step));
        }

        Assert.Equal(daysPaid * DiamondsADay, diamonds.GetAmount() - before);
    }

    [Fact]
    public void RestoringStartsOnlyAPassThatThisSaveNeverHad()
    {
        var product = Card.GetOfferAnalyticsData()!.ProductIdBody;
        Card.TryRestorePurchase(product);
        // The restored pass has 30 days, and today is the first of them.
        Assert.Equal(29, Card.RemainingDurationDays);

        _game.MoveClock(days: 40);
        // The pass has run out by now, but the save remembers it, so the same product must not
        // start it again.
        Card.TryRestorePurchase(product);
        Assert.False(Card.IsActive);
    }

    /// <param name="bought">On the device that was left behind.</param>
    [Theory]
    [InlineData(30, 1, 30, 30, 0)]
    [InlineData(30, 1, 60, 1, 59)]
    [InlineData(0, 0, 30, 5, 25)]
    public void ADeviceThatWasLeftBehindNeitherBringsDaysNorTakesAny(int bought, int used, int boughtSince, int usedSince, int left)
    {
        // The result must not depend on which side merges. The larger of each count fits the
        // cases; adding them would turn the first into 60 - 31 = 29 days instead of 0.
        foreach (var isStaleOurs in new[] { true, false })
        {
            GiftCardData stale = new() { DaysBought = bought, DaysUsed = used };
            GiftCardData recent = new() { DaysBought = boughtSince, DaysUsed = usedSince };
            var (ours, theirs) = isStaleOurs ? (stale, recent) : (recent, stale);
            ours.MergeWith(theirs);
            Assert.Equal(left, ours.DaysBought - ours.DaysUsed);
        }
    }

    [Fact]
    public void TheCalendarGoesOnByOneHoweverLongThePlayerWasAway()
    {
        Calendar.SetRewardStatus(0, Claimed);
        // The clock ends four days ahead, having passed one midnight twice, yet just one more gift
        // may open.
        foreach (var days in new[] { 4, -1, 1 }) _game.MoveClock(days);
        Calendar.ResetService();

        Assert.Equal([Claimed, Unlocked, Locked], Enumerable.Range(0, 3).Select(Calendar.GetRewardStatus));
    }

    [Fact]
    public void AGiftThatEitherDeviceHasTakenStaysTaken()
    {
        var ours = new DailyGiftData { DailyGiftStatuses = [Claimed, Unlocked] };
        // The lists differ in length: a place that only the other side has is taken over as it is.
        ours.MergeWith(new DailyGiftData { DailyGiftStatuses = [Unlocked, Claimed, Unlocked] });
        Assert.Equal([Claimed, Claimed, Unlocked], ours.DailyGiftStatuses);
    }
}
