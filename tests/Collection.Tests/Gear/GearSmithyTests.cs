/*
 * Merges, creates and enhances gear through the game's services and compares the outcome with the
 * bag, written as sorted text of id and rarity number. Rarities run from 0 for Common to 5 for
 * Mythic. The last test builds the analytics service over a stub instead, to read the values it
 * reports.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Features.Gear;

namespace Brimvale.Collection.Tests.Gear;

/// <summary>Merging, making and enhancing.</summary>
public sealed class GearSmithyTests : AGearTests
{
    IGearMergeService Merges => _game.Get<IGearMergeService>();
    IGearEnhanceService Smith => _game.Get<IGearEnhanceService>();
    ISGearTokensService Tokens => _game.Get<ISGearTokensService>();

    /// <summary>
    /// 13 Common rings give 4 Uncommon with 1 left, then 3 of those give 1 Rare: 4 + 1 = 5 merges.
    /// Three Mythics stay as they are, since merging all must not make S-grade pieces.
    /// </summary>
    [Theory]
    [InlineData(2, Common, 0, "hive-ring 0, hive-ring 0")]
    [InlineData(4, Common, 1, "hive-ring 0, hive-ring 1")]
    [InlineData(13, Common, 5, "hive-ring 0, hive-ring 1, hive-ring 2")]
    [InlineData(9, Legendary, 3, "hive-ring 5, hive-ring 5, hive-ring 5")]
    [InlineData(3, Mythic, 0, "hive-ring 5, hive-ring 5, hive-ring 5")]
    public void MergeAllGoesOnUntilNothingIsLeftAndMakesNoSGrade(int copies, int rarity, int merges, string bag)
    {
        Add(copies, "hive-ring", rarity);
        // Starting at -1 tells a report of 0 merges from no report at all. The handlers are added
        // after the pieces, so adding those isn't counted as a refresh.
        var (told, refreshes) = (-1, 0);
        Merges.OnMerge += count => told = count;
        Merges.OnMergeableItemsChanged += () => refreshes++;

        Merges.MergeAllAndGetRewards();

        Assert.Equal((bag, merges, 1), (Bag, told, refreshes));
    }

    [Fact]
    public void MergeAllSparesAWornPieceWhereItCan()
    {
        var worn = Wear(Add("hive-ring", Uncommon));
        Add(9, "hive-ring");
        var boots = Wear(Add(4, "hive-boots")[0]);
        Wear(Add(3, "hive-armor")[0]);
        Assert.DoesNotContain(boots, Merges.GetMergeableItems());

        Merges.MergeAllAndGetRewards();

        // Nine rings become 3 Uncommon and then 1 Rare without the worn one, and the boots have
        // three spares. The armor has just two, so its worn piece goes into the merge and the
        // result is not worn.
        Assert.Equal([worn, boots], Gear.EquippedItems);
        Assert.Equal("hive-armor 1, hive-boots 0, hive-boots 1, hive-ring 1, hive-ring 2", Bag);
    }

    [Fact]
    public void TwoSpareMythicsMakeAnSGradePieceOfTheirSet()
    {
        var best = Wear(Add(2, "hive-ring", Mythic)[0]);
        Assert.Empty(Merges.GetMergeableItems());

        Add("hive-ring", Mythic);
        // Two spares are enough here and are used up, while the worn Mythic stays out of it.
        Merges.MergeAndGetReward(Merges.GetMergeableItems());

        Assert.Same(best, Assert.Single(Gear.RegularItems));
        Assert.Same(best.Definition.SetDefinition, Assert.Single(Gear.SGradeItems).Definition.SetDefinition);
    }

    [Fact]
    public void AMergeOfTheWrongPiecesChangesNothing()
    {
        var (rings, gone) = (Add(2, "hive-ring"), Add("hive-ring"));
        Gear.RemoveRegularItem(gone);
        // In turn: the same piece twice, a piece no longer owned, another rarity and another
        // design.
        IGearServiceItem[] thirds = [rings[0], gone, Add("hive-ring", Rare), Add("heron-ring")];
        var before = Bag;

        Assert.All(thirds, third => Assert.Throws<InvalidOperationException>(() => Merges.MergeAndGetReward([.. rings, third])));

        Assert.Equal(before, Bag);
        Add("hive-ring");
        Assert.Equal(3, Merges.GetMergeableItems().Count);
    }

    [Fact]
    public void TenTokensMakeAPieceAndEnhanceItToTheTop()
    {
        Assert.Null(Smith.TryCreateSGear(Piece("hive-ring"), out _));
        Tokens.SetAmount(11);

        // Making the piece and enhancing it three times takes 10 of the 11 tokens; the loop ends
        // when TryEnhance refuses.
        var made = Smith.TryCreateSGear(Piece("hive-ring"), out _)!;
        while (Smith.TryEnhance(made, isTokenUsedAsItemToConsume: true, out _)) { }

        Assert.Equal(("hive-ring-s 2", 3, 1), (Bag, made.SGradeEnchantmentLevel, Tokens.Amount));
        Assert.True(_game.Get<IYellowStarsService>().GetAmount() > 0);
    }

    [Fact]
    public void EnhancingBurnsTheVeryPieceThatWasGivenOrNothing()
    {
        var (worn, target, spare) = (Wear(AddS("hive-ring")), AddS("hive-ring"), AddS("hive-ring"));
        Assert.False(Smith.TryEnhance(target, spare, out _));
        Tokens.SetAmount(5);
        Assert.False(Smith.TryEnhance(target, target, out _));

        Assert.True(Smith.TryEnhance(target, spare, out _));
        // The spare is gone by now, and the worn ring of the same design must not be taken in its
        // place.
        Assert.False(Smith.TryEnhance(target, spare, out _));

        Assert.Equal([worn, target], Gear.SGradeItems);
        Assert.Equal((1, 4), (target.SGradeEnchantmentLevel, Tokens.Amount));
    }

    [Fact]
    public void AnEnhancementIsReportedWithTheWayThatLedToIt()
    {
        List<Dictionary<string, object>> events = [];
        var analytics = new GearAnalyticsService(Answering.As<IAnalyticsService>((_, given) =>
        {
            events.Add((Dictionary<string, object>)given[3]!);
            return null;
        }), new(() => null!));

        analytics.TrackSGearClick(SGearFunnelOrigin.FromMainGearScreen);
        analytics.TrackSGearEnhance(AddS("hive-ring"), null, finalEnhancementLevel: 1, price: 2);

        // The event before this one is the click, whose origin turns up here as the first value.
        // Enchantment level 1 is reported as S2-Gear, one above the number passed in.
        Assert.Equal(["S-Grade-Panel", "gear.name.hive-ring-s", 1, "rarity.rare", "S-Gear", "S2-Gear", 2L, true], events[1].Values);
    }
}
