/*
 * Opens gear chests in a running test game and checks what lands in the player's gear. Promises
 * are checked by position in the item list, which holds the pieces in the order of opening and so
 * must start empty. The base class supplies the game, the claiming of rewards and the copying and
 * merging of saves. Where the pool depends on the time, a test moves the clock and then lets the
 * world run.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;
using Brimvale.Common.Time;
using Brimvale.Features.GearChests;

namespace Brimvale.Collection.Tests.Gear;

public sealed class GearChestTests : AGearTests
{
    IGearChestsService Chests => _game.Get<IGearChestsService>();
    IGearSGradeChestServiceItem SChest => Chests.GetSGradeChestServiceItem();

    [Theory]
    [InlineData(GearChestType.Rare, 20, Rare, 0.8)]
    [InlineData(GearChestType.Epic, 15, Epic, 0.7)]
    public void AllKeysAreSpentAndEverySoManyChestsHoldThePromisedRarity(GearChestType type, int interval, int promised, double lowest)
    {
        var chest = type == GearChestType.Rare ? Chests.GetRareChestServiceItem() : Chests.GetEpicChestServiceItem();
        Claim(type == GearChestType.Rare ? Rewards.CreateRareChestKeysReward(603) : Rewards.CreateEpicChestKeysReward(603));

        // The first call spends all 603 keys, so the second has none and its callback must stay
        // silent.
        chest.TryPurchaseWithKeys(null, EAnalyticsPlacementType.shop_crate);
        chest.TryPurchaseWithKeys(_ => Assert.Fail("There are no keys."), EAnalyticsPlacementType.shop_crate);

        var isCertain = Gear.AllItems.Index().ToLookup(open => (open.Index + 1) % interval == 0, open => open.Item.RarityDefinition.Rarity);
        // 603 chests end 3 past the last promise, so 20 - 3 = 17 remain for Rare and 15 - 3 = 12
        // for Epic.
        Assert.Equal((603, interval - 3), (Gear.AllItems.Count, chest.GetOpensCountUntillGuaranteedRarity()));
        Assert.All(isCertain[true], rarity => Assert.Equal(promised, rarity));
        Assert.Equal(lowest, isCertain[false].Average(rarity => rarity == promised - 2 ? 1 : 0), 0.06);
    }

    [Fact]
    public void ADrawAboveTheRowsTakesTheLast()
    {
        var rarity = Chests.GetRareChestServiceItem().GetGearChestItemConfig().GetRandomRarity(Answering.As<IRandom>((_, _) => 1.001f));

        Assert.Equal(Rare, rarity.Rarity);
    }

    [Fact]
    public void AFreeChestComesBackAfterItsHours()
    {
        var chest = Chests.GetRareChestServiceItem();
        _game.Get<IAdsService>().SetSuperPremium(true);

        for (var tries = 0; tries < 2; tries++) chest.TryPurchaseWithRewardedVideo(null, EAnalyticsPlacementType.shop_crate);

        Assert.Single(Gear.AllItems);
        // 7.9 hours is still too early and 8.1 is enough, which pins the wait to about eight
        // hours.
        _game.Get<IDateTimeService>().AddHours(7.9f);
        Assert.False(chest.CanOpenRewardedVideoChest());
        _game.Get<IDateTimeService>().AddHours(0.2f);
        Assert.True(chest.CanOpenRewardedVideoChest());
    }

    [Fact]
    public void TheSChestKeepsItsPromisesAndFillsTheBar()
    {
        SChest.OpenAndClaimRewards(115);
        SChest.OpenAndClaimRewards(10);

        // Multiples of 20 promise an Epic and multiples of 60 an S-grade piece. At 60 and 120 both
        // fall due and the S-grade wins, so these are missing from the first list.
        int[] epic = [20, 40, 80, 100], sGrade = [60, 120];
        Assert.All(epic, open => Assert.Equal(Epic, Gear.AllItems[open - 1].RarityDefinition.Rarity));
        Assert.All(sGrade, open => Assert.Contains(Gear.AllItems[open - 1], Gear.SGradeItems));
        // 125 opens fill a bar of 120 once with 5 over. They also end 5 past both promises, which
        // leaves 20 - 5 = 15 and 60 - 5 = 55.
        Assert.Equal((5, 1), (SChest.CurrentPoolProgress, SChest.CurrentAvailablePoolRewards));
        Assert.Equal(15, SChest.GetRemainingOpensCountForGuaranteedEpicGear());
        Assert.Equal(55, SChest.GetRemainingOpensCountForGuaranteedSGradeGear());
    }

    [Fact]
    public void APickIsTakenOnceAndThePoolChangesWithItAndWithTheDay()
    {
        SChest.OpenAndClaimRewards(120);
        var (first, beforeThePick) = (SChest.CurrentPoolDefinitions, CopyOf<GearChestsData>());
        MergeIn(beforeThePick);
        Assert.Equal(first, SChest.CurrentPoolDefinitions);
        Assert.Empty(SChest.ClaimPoolReward(Gear.SGradeGearDefinitions.Except(first).First()));

        Assert.Single(SChest.ClaimPoolReward(first[2]));
        // This older save still has the pick open. Merging it in must not hand the pick back, so
        // the claim below stays empty.
        MergeIn(beforeThePick);

        var second = SChest.CurrentPoolDefinitions;
        Assert.Same(first[2], Gear.AllItems[^1].Definition);
        Assert.Empty(SChest.ClaimPoolReward(second[0]));
        Assert.NotEqual(first, second);

        _game.Get<IDateTimeService>().AddDay();
        _game.World.Run(1.1f);
        Assert.NotEqual(second, SChest.CurrentPoolDefinitions);
        Assert.Equal(6, SChest.CurrentPoolDefinitions.Distinct().Count());
    }

    [Fact]
    public void AClockThatRanAheadDoesntHoldThePool()
    {
        var clock = _game.Get<IDateTimeService>();
        clock.AddHours(24 * 40);
        _game.World.Run(1.1f);
        Assert.True(SChest.PoolRefreshTime > clock.ServerNow);

        // The refresh time set under the wrong clock lies some 40 days ahead. Once the clock is
        // right, it has to fall back to the next midnight.
        clock.ResetOffset();
        _game.World.Run(1.1f);
        Assert.Equal(clock.ServerNow.Date.AddDays(1), SChest.PoolRefreshTime);
    }
}
