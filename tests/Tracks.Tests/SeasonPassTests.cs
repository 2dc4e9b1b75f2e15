/*
 * Checks the season pass: how points are gained, what its tracks and end chests pay, and what
 * becomes of a season when the clock is wrong. The constructor brings a TestGame half a day into a
 * new season, and the tests count their days from there. MoveDate moves the clock and changes the
 * season if the pass asks for it, while MoveClock leaves that to the test. The last tests merge
 * and mark claims on bare data objects.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Features.SeasonPass;
using static Brimvale.Common.SeasonPass.SeasonPassTier;

namespace Brimvale.Tracks.Tests;

public sealed class SeasonPassTests : IDisposable
{
    /// <summary>
    /// Points at which the last level starts, and what each end chest beyond it costs.
    /// </summary>
    const int PointsOfLastLevel = 508, PointsOfAChest = 25;

    readonly TestGame _game = new TestGame().SavesLoaded();

    public SeasonPassTests()
    {
        var packs = _game.Get<IPurpleStarsDailyPacksService>();
        packs.SetTotalDailyPackOpened(20);
        packs.TryToIncrementGamesSinceTrainingPacks();
        // Battles give no points until this is set, as
        // NothingCountsBeforeThePlayerHasBeenShownThePass shows.
        _game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        // Seasons last 28 days. Starting twelve hours in keeps moves by whole days clear of the
        // border: 27 days stay within the season, 28 lead into the next.
        _game.MoveClockTo(Pass.GetSeasonEndTime().AddHours(12));
        Pass.ChangeSeasonAndGetRewards();
    }

    ISeasonPassService Pass => _game.Get<ISeasonPassService>();
    long Diamonds => _game.Get<IDiamondsService>().GetAmount();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ThreeBattlesADayGetTheBonusAndTheLastDaysCountDouble()
    {
        // A battle is worth 5, and the first three of a day get 2 more.
        Assert.Equal([7, 7, 7, 5], Gains(4));
        _game.MoveClock(days: 1);
        Assert.Equal([7], Gains(1));
        _game.MoveClockTo(Pass.GetSeasonEndTime().AddDays(-2));
        // Only the 5 is doubled, not the bonus: 2 * 5 + 2 = 12.
        Assert.Equal([12, 12, 12, 10], Gains(4));

        _game.MoveClock(days: -5);
        // The date is outside the last days again, so nothing is doubled, and a day gone by gives
        // no second bonus.
        Assert.Equal([5], Gains(1));
    }

    [Fact]
    public void NothingCountsBeforeThePlayerHasBeenShownThePass()
    {
        _game.Get<ITutorialService>().SetIsSeasonPassCompleted(false);
        Assert.Equal([0], Gains(1));
    }

    [Theory]
    [InlineData(Free, 1, 20)]
    [InlineData(Free, 9, 0)]
    [InlineData(PremiumTier1, 1, 0)]
    [InlineData(Free, 0, 0)]
    public void ARewardIsPaidOnceAndOnlyIfItIsReachedAndOwned(SeasonPassTier tier, int level, int paid)
    {
        var before = Diamonds;
        // Claimed twice, so that the sum also shows that the second claim pays nothing. Level 1 is
        // reached without points, level 9 isn't, the paid track isn't owned, and level 0 has no
        // reward.
        Pass.ClaimReward(tier, level);
        Pass.ClaimReward(tier, level);
        Assert.Equal(paid, Diamonds - before);
    }

    [Fact]
    public void TwoEndChestsComeEachDayAndWaitToBeTaken()
    {
        Pass.SetXP(PointsOfLastLevel);
        Pass.AddXP(1000);
        Pass.AddXP(1000);
        // Each gain would be enough for many chests, but the points stop at 508 + 2 * 25 = 558 for
        // this day and the rest is lost.
        Assert.Equal((PointsOfLastLevel + 2 * PointsOfAChest, 0), (Pass.GetCurrentTotalXP(), Pass.GetEndChestRemainingCount()));

        _game.MoveClock(days: 1);
        Assert.Equal(2, Pass.GetEndChestUnclaimedCount());
        Pass.AddXP(PointsOfAChest);
        // The two chests of yesterday wait beside the new one.
        Assert.Equal(3, Pass.GetEndChestRewards().Count);
        Assert.NotEmpty(Pass.ClaimEndChestRewards());
        Assert.Empty(Pass.ClaimEndChestRewards());
    }

    [Fact]
    public void ASeasonsEndPaysWhatWasLeftOnceAlsoWithTheSecondPaidTrack()
    {
        Pass.TryPurchaseTier(PremiumTier2, null, default);
        _game.Player.PressWhenReady("pay");
        _game.RunUntil(() => Pass.TierIsUnlocked(PremiumTier2));
        // Read after the purchase, so that only what the season's end pays is counted.
        var (before, season) = (Diamonds, Pass.GetCurrentSeason());

        _game.MoveClock(days: 60);
        Pass.ChangeSeasonAndGetRewards();

        // The free track's first level gives 20, and the paid tracks add 200. Two seasons have
        // ended in 60 days, but the one call pays only once.
        Assert.Equal(20 + 200, Diamonds - before);
        Assert.Equal((season + 2, false, false),
            (Pass.GetCurrentSeason(), Pass.TierIsUnlocked(PremiumTier1), Pass.GetRewardClaimed(Free, 1)));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(400)]
    public void ASeasonThatAClockAheadHasEndedGoesOn(int days)
    {
        _game.MoveClockTo(Pass.GetSeasonEndTime().AddHours(-12));
        var season = Pass.GetCurrentSeason();
        Pass.ActivatePremium();
        Pass.SetXP(PointsOfLastLevel);

        _game.MoveClock(days);
        Pass.ChangeSeasonAndGetRewards();
        // Nothing is called after the clock is set right: reading the pass must be enough to find
        // the old season with its points and tier.
        _game.MoveClock(-days);
        Assert.Equal((season, true, PointsOfLastLevel),
            (Pass.GetCurrentSeason(), Pass.TierIsUnlocked(PremiumTier1), Pass.GetCurrentTotalXP()));
    }

    [Theory]
    [InlineData(28, false)]
    [InlineData(28, true)]
    [InlineData(400, true)]
    [InlineData(-28, false)]
    [InlineData(-28, true)]
    public void APassThatWasBoughtOnAWrongDateLastsAndPaysNoLevelTwice(int days, bool hasPlayed)
    {
        // With points gained in two seasons the save has a past to weigh the wrong date against;
        // without them it is nearly new.
        if (hasPlayed) PlayToTheNextSeason();
        MoveDate(days);
        Pass.ActivatePremium();
        Assert.NotEmpty(Pass.ClaimReward(PremiumTier1, 1));
        MoveDate(-days);
        // The pass must come along to the right date, and so must its claim, or level 1 would pay
        // twice.
        Assert.Equal((true, false), (Pass.TierIsUnlocked(PremiumTier1), Pass.CanClaimReward(PremiumTier1, 1)));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(-28)]
    [InlineData(-400)]
    [InlineData(28, 56)]
    [InlineData(400)]
    public void APassEndsWithNoSeasonThatOnlyAWrongDateHasEnded(params int[] wrongDates)
    {
        PlayToTheNextSeason();
        Pass.ActivatePremium();
        foreach (var days in wrongDates)
        {
            MoveDate(days);
            MoveDate(-days);
        }

        // The 7 points are the 5 of the last gain and its bonus of 2, from the season in which the
        // pass was bought.
        Assert.Equal((true, 7), (Pass.TierIsUnlocked(PremiumTier1), Pass.GetCurrentTotalXP()));

        // A season that really ends still takes the pass and the points with it.
        MoveDate(28);
        Assert.Equal((false, 0), (Pass.TierIsUnlocked(PremiumTier1), Pass.GetCurrentTotalXP()));
    }

    [Fact]
    public void APassThatWasBoughtForASeasonToComeWaitsForIt()
    {
        PlayToTheNextSeason();
        Pass.ActivatePremium();
        MoveDate(28);
        Pass.ActivatePremium();
        // Seen from the first purchase the dates are 56, 0 and 28 days ahead, so the last move
        // ends in the season of the second purchase.
        foreach (var days in new[] { 28, -56, 28 }) MoveDate(days);
        Assert.True(Pass.TierIsUnlocked(PremiumTier1));
    }

    // As on a new machine. It must not wait a year for its next season.
    [Fact]
    public void ASeasonThatAWrongDateHasBegunLastsAsLongAsAny()
    {
        var season = Pass.GetCurrentSeason();
        foreach (var days in new[] { 400, -400, 27 }) MoveDate(days);
        // Back on the right date the pass still shows the far season's number. It must give way
        // when the real season ends, one day later.
        Assert.True(Pass.GetCurrentSeason() > season + 1);
        MoveDate(1);
        Assert.Equal(season + 1, Pass.GetCurrentSeason());
    }

    [Fact]
    public void AClockThatIsSetBackEndsNoSeason()
    {
        _game.MoveClock(days: -40);
        // The second question matters too: a season number above that of the date must not count
        // as a reason to change.
        Assert.False(Pass.ShouldChangeSeason() || Pass.IsOldSeasonHigherThanNewOne());
    }

    [Theory]
    [InlineData(4, 30, true, true, true)]
    [InlineData(3, 10, false, true, false)]
    [InlineData(5, 30, true, false, true)]
    public void OnlyEqualSeasonsAreMerged(int theirSeason, int points, bool premium, bool ourClaim, bool theirClaim)
    {
        var ours = new SeasonPassData { Season = 4, CurrentXP = 10 };
        var theirs = new SeasonPassData { Season = theirSeason, CurrentXP = 30, PremiumTier1Unlocked = true };
        // Flag returns a reference, so this sets one claim on each side, at different levels, to
        // tell whose claims survive.
        ours.ClaimsOf(1).Flag(Free) = theirs.ClaimsOf(3).Flag(Free) = true;

        // For equal seasons the higher points count, 30 and not 40, and the claims are joined. An
        // older season changes nothing, and a newer one replaces ours with its claims.
        ours.MergeWith(theirs);

        Assert.Equal((points, premium, ourClaim, theirClaim),
            (ours.CurrentXP, ours.PremiumTier1Unlocked, ours.ClaimsOf(1).Flag(Free), ours.ClaimsOf(3).Flag(Free)));
    }

    [Fact]
    public void ATracksMarkMovesOverPlacesWithoutARewardButNotOverOneThatWaits()
    {
        var claims = new TierClaimsData();
        claims.PopulateExistingRewards([0, 2, 3, 5]);
        foreach (var index in new[] { 2, 5, 0 }) claims.RegisterClaim(index);

        // From 0 the mark passes the empty place 1 to the claimed 2 and stops before 3. The claim
        // of 5 lies beyond and can't move it.
        Assert.Equal((2, 3), (claims.fullyClaimedIndex, claims.GetFirstUnclaimedIndex()));
        // The number given is a bound that isn't included: the waiting reward at 3 is found only
        // from 4 on.
        Assert.Equal((false, true), (claims.HasUnclaimedRewards(3), claims.HasUnclaimedRewards(4)));
    }

    /// <summary>
    /// Gains points on the last day of one season and the first of the next, and ends half a day
    /// into the latter with 7 points.
    /// </summary>
    void PlayToTheNextSeason()
    {
        MoveDate(27);
        Pass.AddXP(5);
        MoveDate(1);
        Pass.AddXP(5);
    }

    void MoveDate(int days)
    {
        _game.MoveClock(days);
        if (Pass.ShouldChangeSeason()) Pass.ChangeSeasonAndGetRewards();
    }

    List<int> Gains(int battles) => [.. Enumerable.Range(0, battles).Select(_ =>
    {
        // The points are read around each battle, so a list shows how the gain changes from one
        // battle to the next.
        var before = Pass.GetCurrentTotalXP();
        _game.Get<IRewardsService>().CreatePurpleStarsReward(5).Claim(default, default);
        return Pass.GetCurrentTotalXP() - before;
    })];
}
