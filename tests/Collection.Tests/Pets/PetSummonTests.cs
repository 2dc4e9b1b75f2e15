/*
 * Exercises summoning: the level ladder, payment with eggs, the spread of rarities and the daily
 * free summons for watched videos. TrySummonPets reports through a callback, and the tests gather
 * those results in _results in the order they arrive. Rarities are drawn straight from
 * PetHatchery, past any payment. The daily tests move the game's clock and then run the world for
 * over a second, so that the change of day is noticed.
 */
using System.Numerics;
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.Pets;

namespace Brimvale.Collection.Tests.Pets;

public sealed class PetSummonTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();
    readonly List<PetsSummonResult> _results = [];

    IPetsSummonService Summons => _game.Get<IPetsSummonService>();
    IPetsService Pets => _game.Get<IPetsService>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A total of 35 pays 10 and 20 for two levels and leaves 5 of the next 30. A total that
    /// exactly meets a step climbs it, and beyond the last step the ladder stays at level 4 with 0
    /// of 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 10)]
    [InlineData(10, 2, 0, 20)]
    [InlineData(35, 3, 5, 30)]
    [InlineData(600, 4, 0, 0)]
    public void ATotalClimbsTheLevels(long total, int level, int amount, int required) =>
        Assert.Equal(new LevelLadder(level, amount, required), LevelLadder.Climb([10, 20, 30], total));

    [Fact]
    public void EggsPayOnceForAllCopiesAndTheResultNamesTheRarestNewPet()
    {
        _game.Get<IPetEggsService>().SetAmount(12);
        // The big summon takes 10 eggs for 22 copies. The 2 eggs left are too few for the small
        // one, and the cheat type is refused too.
        Summons.TrySummonPets(EPetsSummonType.BigX1PetEggs, _results.Add);
        Summons.TrySummonPets(EPetsSummonType.SmallPetEggs, _results.Add);
        Summons.TrySummonPets(EPetsSummonType.Cheat1000Copies, _results.Add);

        Assert.Equal([true, false, false], _results.Select(result => result.HasSucceeded));
        Assert.Equal((22, 2L), (_results[0].Rewards.Count, _game.Get<IPetEggsService>().Amount));
        Assert.Equal(22, Pets.OwnedPets.Sum(pet => pet.CopiesAmount + 1));
        // The first level uses 12 of the 22 copies; the other 10 count towards the 24 of the
        // second.
        Assert.Equal((2, 10, 24), (Summons.SummonLevel, Summons.CurrentLevelSummonsAmount, Summons.CurrentLevelRequiredSummonsAmount));
        Assert.Same(Pets.OwnedPets.MaxBy(pet => pet.PetDefinition.GetRarityDefinition().Value), _results[0].NewPetSummoned);
        Assert.Null(_results[0].BestPetSummoned);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    public void RaritiesComeAsOftenAsTheirChancesSay(int summonLevel)
    {
        const int copies = 4000;
        // A lookup returns an empty group for a missing key, so a rarity that never hatched counts
        // as 0 instead of throwing.
        var hatched = _game.Get<PetHatchery>().Hatch(copies, summonLevel).Rewards.Cast<ISpecificPetCopyRewardInfo>()
            .ToLookup(copy => Pets.GetPetServiceItem(copy.GetPetId())!.PetDefinition.GetRarityDefinition());

        foreach (var rarity in Pets.AllRarityDefinitions)
        {
            var chance = rarity.GetSummonChanceForSummonLevel(summonLevel);
            // Chances are percentages. The tolerance is 2.5 points but never more than the chance
            // itself: 40 accepts 37.5 to 42.5, while 0 accepts not a single copy.
            Assert.Equal(chance, hatched[rarity].Count() * 100f / copies, Math.Min(chance, 2.5f));
        }
    }

    [Fact]
    public void ThreeWatchedVideosADayPayAndOnlyOneRunsAtATime()
    {
        var video = new Video();
        var clock = _game.Get<IDateTimeService>();
        // Built by hand so that the ads service can be one that answers with this video. The
        // repository is the game's own.
        using var summons = new PetsSummonService(_game.Get<PetsSummonRepository>(), _game.Get<PetsSummonConfig>(),
            _game.Get<PetHatchery>(), clock, _game.Get<IPetEggsService>(), new(() => Answering.As<IAdsService>((_, _) => video)));

        // The unwatched video must not use up one of the day's three summons, or the last watched
        // one would pay nothing.
        foreach (var isWatched in (bool[])[false, true, true, true])
        {
            summons.TrySummonPets(EPetsSummonType.Rv, _results.Add);
            // The first summon is still waiting for its video. This one must be refused without
            // reaching the video, whose End would otherwise point at the wrong callback.
            summons.TrySummonPets(EPetsSummonType.Rv, second => Assert.False(second.HasSucceeded));
            video.End(new PurchaseResult(isWatched ? EPurchaseResult.Success : EPurchaseResult.Failure));
        }

        summons.TrySummonPets(EPetsSummonType.Rv, _results.Add);
        Assert.Equal([0, 3, 3, 3, 0], _results.Select(result => result.Rewards.Count));
        Assert.Equal("No more RV Summons for today", _results[^1].Message);

        clock.AddDay();
        _game.World.Run(1.1f);
        Assert.Equal(3, summons.DailyRvSummonsAvailable);
    }

    [Fact]
    public void AClockThatRanAheadDoesntHoldTheFreeSummons()
    {
        var clock = _game.Get<IDateTimeService>();
        clock.AddHours(24 * 40);
        _game.World.Run(1.1f);
        // The count is now 2 under a date 40 days ahead. If the refill waited for that date to
        // pass, the single day added after the reset wouldn't bring it.
        _game.Get<PetsSummonRepository>().DecrementDailyRvSummonsAvailable();
        Assert.Equal(2, Summons.DailyRvSummonsAvailable);

        clock.ResetOffset();
        _game.World.Run(1.1f);
        clock.AddDay();
        _game.World.Run(1.1f);
        Assert.Equal(3, Summons.DailyRvSummonsAvailable);
    }

    /// <summary>
    /// A purchase that stays open until the test calls End, which holds the callback of the latest
    /// TryPurchase. It is affordable at all times, so any refusal comes from the summon service.
    /// </summary>
    sealed class Video() : Cost(null!)
    {
        public Action<PurchaseResult> End { get; private set; } = _ => { };

        public override bool IsAffordable() => true;
        public override BigInteger GetAvailableAmount() => 0;
        public override BigInteger GetRequiredAmount() => 1;
        public override string GetCostText() => "";
        public override string GetCostTextWithIcon() => "";

        public override void TryPurchase(Action<PurchaseResult>? resultCallback, EAnalyticsPlacementType placementType) =>
            End = resultCallback!;
    }
}
