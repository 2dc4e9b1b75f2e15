/*
 * Tests the special days event by moving the game clock around a fixed start and reading which
 * presents can be claimed, which came by post and whether the paid track holds. ArriveOn sets the
 * day and lets the service notice it, and BuyPaidTrack goes through the real purchase dialog. Many
 * tests move the clock away and back, since a wrong date must neither lose presents nor pay them
 * twice. The last two work on SpecialDaysEventData alone.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Tutorial;
using Brimvale.Features.SpecialDays;
using static Brimvale.Common.LiveEvents.SpecialDaysEventRewardStatus;

namespace Brimvale.Events.Tests;

public sealed class SpecialDaysTests : IDisposable
{
    /// <summary>
    /// Thirty rounds of 28 days after a Monday, so day 0 is a Monday again. That leaves room for a
    /// look 400 days back.
    /// </summary>
    static readonly DateTime Start = new DateTime(2026, 1, 12).AddDays(28 * 30);

    readonly TestGame _game = new TestGame().SavesLoaded();

    ISpecialDaysEventService Days => _game.Get<ISpecialDaysEventService>();

    /// <summary>
    /// Other mail may be in the box, so letters are picked by the event's own prefix.
    /// </summary>
    IEnumerable<ILetterServiceItem> Letters =>
        _game.Get<IMailService>().GetLetters().Where(letter => letter.GetGUID().StartsWith("special-days-"));

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Day 3 is the Thursday and the last day to join. Someone who first looks in on day 4 gets
    /// nothing, not even the present of day 0.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    [InlineData(27, false)]
    public void WhoLooksInByThursdayTakesPart(int day, bool takesPart)
    {
        ArriveOn(day);
        Assert.Equal(takesPart, Days.IsEventAvailable());
        Assert.Equal(takesPart ? 1 : 0, Days.ClaimReward(0, free: true).Count);
    }

    [Fact]
    public void MissedDaysWaitAndThePaidTrackBringsTheEarlierOnes()
    {
        ArriveOn(0);
        _game.MoveClock(days: 2);
        // Indexes count from 0, so on the third day present 2 is open and 3 is still locked.
        Assert.Equal([AvailableToClaim, Locked], [Days.GetRewardStatus(2, free: true), Days.GetRewardStatus(3, free: true)]);
        Assert.Empty(Days.ClaimReward(0, free: false));

        BuyPaidTrack();

        Assert.Single(Days.ClaimReward(0, free: false));
        Assert.Empty(Days.ClaimReward(0, free: false));
    }

    [Fact]
    public void WhatIsLeftComesByPostOnceAndNotAgainWithTheClockSetBack()
    {
        ArriveOn(0);
        var letters = _game.Get<IMailService>().GetLetters().Count;
        // The clock passes the end twice and returns twice, but the letter must come on the first
        // passing alone.
        foreach (var days in new[] { 11, -11, 12, -12 }) _game.MoveClock(days);

        Assert.Equal(letters + 1, _game.Get<IMailService>().GetLetters().Count);
        // The present of day 0 went out by post, so it is no longer there to claim.
        Assert.Empty(Days.ClaimReward(0, free: true));
    }

    /// <summary>
    /// Without paying, only the day of the visit counts, which is 1 present. Paying brings all 14
    /// of both tracks, although the player stays away.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 14)]
    public void WhoHasPaidForAllDaysGetsThemAlsoWithoutAVisit(bool hasPaid, int presents)
    {
        ArriveOn(0);
        if (hasPaid) BuyPaidTrack();
        _game.MoveClock(days: 20);

        var letter = Assert.Single(Letters);
        Assert.Equal((presents, false), (letter.GetRewards()!.Count, Days.IsPremiumPurchased()));
    }

    [Theory]
    [InlineData(15)]
    [InlineData(40)]
    [InlineData(400)]
    [InlineData(-7)]
    [InlineData(-400)]
    public void TheyGoOnAfterOneLookWithAWrongDate(int wrongBy)
    {
        ArriveOn(1);
        BuyPaidTrack();
        Assert.Single(Days.ClaimReward(0, free: true));
        // Each wrong date is visited twice and put right each time, so a loss on the second visit
        // would show as well.
        foreach (var days in new[] { wrongBy, -wrongBy, wrongBy, -wrongBy }) _game.MoveClock(days);

        Assert.Equal((true, true), (Days.IsEventAvailable(), Days.IsPremiumPurchased()));
        Assert.Empty(Days.ClaimReward(0, free: true));
        _game.MoveClock(days: 20);
        // One of the 14 was claimed by hand, so 13 come by post. The paid track ends with the
        // round.
        Assert.Equal((14 - 1, false), (Letters.Sum(letter => letter.GetRewards()!.Count), Days.IsPremiumPurchased()));
    }

    [Fact]
    public void ALookAheadToADayTooLateToJoinKeepsNobodyOut()
    {
        ArriveOn(-4);
        // Day -4 plus 9 is day 5, too late to join. After going back, 4 more days lead to day 0,
        // where joining must still work.
        foreach (var days in new[] { 9, -9, 4 }) _game.MoveClock(days);
        Assert.Equal((true, true), (Days.IsEventAvailable(), Days.HasRewardsToClaim()));
    }

    [Fact]
    public void ALookAheadBringsNoDayEarly()
    {
        ArriveOn(-4);
        _game.MoveClock(days: 5);
        // This claims present 0 while the clock wrongly shows day 1. On the real day 0 nothing is
        // left to claim, and present 1 opens a day later.
        Assert.Single(Days.ClaimReward(0, free: true));
        _game.MoveClock(days: -5);

        _game.MoveClock(days: 4);
        Assert.Equal((0, false), (Days.GetLastAvailableToClaimOrClaimedItemIndex(), Days.HasRewardsToClaim()));
        _game.MoveClock(days: 1);
        Assert.Equal((1, true), (Days.GetLastAvailableToClaimOrClaimedItemIndex(), Days.HasRewardsToClaim()));
    }

    [Fact]
    public void ADeviceThatWasLeftBehindBringsNeitherThePresentsNorThePaidTrackBack()
    {
        var stale = new SpecialDaysEventData { EventStartDate = Start, IsPremiumPurchased = true };
        stale.MergeWith(new SpecialDaysEventData { EventStartDate = Start, WasUnclaimedRewardsSentToMail = true, HasPremiumLapsed = true });
        // What was mailed or has lapsed on one device wins over the stale copy, which still holds
        // the paid track.
        Assert.Equal((true, false), (stale.WasUnclaimedRewardsSentToMail, stale.IsPremiumPurchased));
    }

    [Fact]
    public void WhatAnOlderSaveHasMailedIsNotPaidAgain()
    {
        // The presents still read as available although the flag says they were mailed.
        var save = new SpecialDaysEventData
        {
            EventStartDate = Start,
            WasUnclaimedRewardsSentToMail = true,
            HasPremiumLapsed = true,
            RewardsStatuses = [new() { FreeRewardStatus = AvailableToClaim, PremiumRewardStatus = AvailableToClaim }],
        };
        // The save has to leave the round first, so that the second call really returns to it.
        save.TurnTo(Start.AddDays(28));
        Assert.True(save.TurnTo(Start));
        Assert.Equal((Claimed, Claimed), (save.RewardsStatuses[0].FreeRewardStatus, save.RewardsStatuses[0].PremiumRewardStatus));
    }

    void BuyPaidTrack()
    {
        Days.TryPurchasePremium(null, null);
        _game.Player.PressWhenReady("pay");
        // The purchase finishes some time after the press, so callers may rely on the paid track
        // only after this wait.
        _game.RunUntil(Days.IsPremiumPurchased);
    }

    void ArriveOn(int day)
    {
        // Half a day is added to land at noon, well away from the change of day.
        _game.MoveClockTo(Start.AddDays(day + 0.5));
        _game.Get<ITutorialService>().SetIsGearCompleted(true);
        // A little over a second of running lets the service take in the new time before a test
        // reads it.
        _game.World.Run(1.1f);
    }
}
