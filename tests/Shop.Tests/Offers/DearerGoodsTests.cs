/*
 * Checks that price and contents agree across the goods of the game, at each hero level from 1 to
 * the top. Shelves reads the definitions and groups goods that a buyer would weigh against each
 * other; NewGood reduces the rewards of most of them to one total per reward kind. PairsOf then
 * picks the pairs with a cheaper and a dearer side, and HoldsMore judges each pair. The hero's
 * level lives in the running game, so it has to be set before the shelves are enumerated, because
 * rewards are asked for during that enumeration.
 */
using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Offers;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.BountyRoad;
using Brimvale.Features.Funds;
using Brimvale.Features.HeroUpgradeOffers;
using Brimvale.Features.LimitedOneTimeOffers;
using Brimvale.Features.PonctualOffers;
using Brimvale.Features.RewardPacks;
using Brimvale.Features.SeasonPass;
using Brimvale.Features.SpecialDays;
using static Brimvale.Common.Rewards.ERewardType;

namespace Brimvale.Shop.Tests;

/// <summary>Whatever a level costs by then, the dearer of two goods holds more, and what is paid for more than what is free.</summary>
public sealed class DearerGoodsTests
{
    [Theory]
    [InlineData(12)]
    [InlineData(100)]
    public void TheDearerOfTwoGoodsHoldsMore(int chaptersWon)
    {
        using var game = OfferGame.Start(chaptersWon: chaptersWon);
        // Cards stay at their top level for the whole run, so only the hero's level changes
        // between rounds.
        foreach (var card in game.Get<ICardUpgradeService>().GetUnlockedItems()) card.SetLevel(card.GetMaxLevel());
        var (hero, compared) = (game.Hero(), 0);
        for (var level = 1; level <= hero.GetMaxLevel(); level++)
        {
            hero.SetLevel(level);
            // Shelves is an iterator, so each round runs it anew and gets the rewards for the
            // level just set.
            foreach (var (cheap, dear) in Shelves(game).SelectMany(PairsOf))
            {
                Assert.True(HoldsMore(dear, cheap), $"At hero level {level}, {dear} is no better than {cheap}.");
                compared++;
            }
        }
        // Without any pairs the loop would pass unnoticed, so an average of at least 500
        // comparisons per hero level is demanded.
        Assert.InRange(compared, 500 * hero.GetMaxLevel(), int.MaxValue);
    }

    /// <summary>
    /// Goods with nothing to count are left out on both sides, and equal prices make no pair.
    /// Prices 1, 2 and 3 give (1, 2), (1, 3) and (2, 3), cheaper first.
    /// </summary>
    static IEnumerable<(Good Cheap, Good Dear)> PairsOf(List<Good> shelf) => shelf.Where(good => good.Holds.Count > 0)
        .SelectMany(cheap => shelf.Where(dear => dear.Holds.Count > 0 && dear.Price > cheap.Price), (cheap, dear) => (cheap, dear));

    /// <summary>More of something, and where both hold the same kinds, less of none.</summary>
    static bool HoldsMore(Good dear, Good cheap)
    {
        // A kind that the cheap good lacks counts as zero, so any positive amount of it is a gain.
        // Kinds that only the cheap good holds do not show up here; the comparison of keys below
        // deals with them.
        var gains = dear.Holds.Select(held => held.Value.CompareTo(cheap.Holds.GetValueOrDefault(held.Key))).ToList();
        // Coins 5 and diamonds 3 against coins 9 and diamonds 1 fail, since the kinds are the same
        // and coins are fewer. Against coins 9 alone they pass, because the kinds differ and the
        // diamonds are a gain.
        return gains.Contains(1) && !(gains.Contains(-1) && dear.Holds.Keys.ToHashSet().SetEquals(cheap.Holds.Keys));
    }

    /// <summary>All that is sold, beside what a buyer would compare it with.</summary>
    static IEnumerable<List<Good>> Shelves(TestGame game)
    {
        var (library, container, roll) = (game.Get<DefinitionLibrary>(), game.Get<Container>(), game.Get<PackBonusRoll>());
        // Offers are ranked by their price before any discount, so a sale does not change which of
        // two is the dearer.
        yield return [.. library.All<OfferConfigBase>().Select(offer =>
            NewGood(offer, offer.GetNoDiscountPrice(), [.. offer.GetRewards(container), .. HeroOf(offer)]))];

        // Each road is a shelf of its own. Free steps are dropped first, and the rest are taken to
        // have a product, whose fallback price ranks them.
        foreach (var road in library.All<BountyRoadConfig>().SelectMany(roads => roads.bountyRoadInfos))
        {
            yield return [.. road.RewardInfos.Where(step => !step.IsFree).Select(toll => NewGood(toll.IAPProductDefinition!,
                toll.IAPProductDefinition!.GetFallbackPrice(), toll.Rewards.SelectMany(reward => reward.GetReward(container))))];
        }

        foreach (var season in library.All<SeasonPassRevampSeasonRewardsData>())
        {
            // Season levels count from 1, up to and including the last, whereas the special days
            // below count from 0.
            for (var level = 1; level <= season.GetLevelsCount(); level++)
                yield return FreeAndPaid($"{season}, level {level}", tier => [season.GetReward(tier, level, container)!]);
        }

        foreach (var days in library.All<SpecialDaysEventConfig>())
        {
            for (var day = 0; day < days.amountOfDaysWhenYouGetRewards; day++)
                yield return FreeAndPaid($"{days}, day {day}", tier => days.GetRewards(container, day, tier == SeasonPassTier.Free));
        }

        foreach (var fund in library.All<FundConfig>())
        {
            // A track without a product is not sold, so it is left out. One purchase opens a whole
            // track, so its good sums the rewards of levels 1 to TotalLevels.
            yield return [.. fund.StageConfigs.SelectMany(stage => stage.TrackConfigs.Where(track => track.IAPProductDefinition != null)
                .Select(track => NewGood(track.FundTrackDefinition, track.IAPProductDefinition!.GetFallbackPrice(),
                    Enumerable.Range(1, stage.TotalLevels).Select(level => track.GetRewardForLevel(level, container)!))))];
        }

        // A pack's other contents are rolled, and differ in kind.
        yield return [.. library.All<PackCardRewardDefinition>().SelectMany(pack => (pack.BonusItemProbabilityData?.Items ?? [])
            .Where(item => item.RewardType == HeroTokens)
            .Select(item => new Good($"{pack}", pack.Price,
                new() { [HeroTokens] = roll.GetAmountBounds(pack.BonusItemProbabilityData!, item).Max })))];

        // Whom the shop adds by itself.
        IEnumerable<IReward> HeroOf(OfferConfigBase offer)
        {
            // Level 0 marks an offer that brings no hero of this sort, and the check below then
            // yields nothing.
            var level = offer switch
            {
                BasicHeroUnlockOfferConfig early => early.HeroLevel,
                HeroPonctualOfferConfig champion => champion.GetHeroLevel(),
                HeroLimitedOneTimeOfferConfig guest => guest.GetHeroLevel(),
                _ => 0,
            };
            if (level > 0) yield return game.Get<IRewardsService>().CreateSpecificHeroReward(game.Hero().GetDefinition(), level);
        }
    }

    /// <summary>
    /// The prices 0 and 1 are only ranks: PairsOf asks no more than which is higher, so the free
    /// side becomes the cheap one.
    /// </summary>
    static List<Good> FreeAndPaid(string name, Func<SeasonPassTier, IEnumerable<IReward>> rewards) =>
        [NewGood($"{name}, free", 0, rewards(SeasonPassTier.Free)), NewGood($"{name}, paid", 1, rewards(SeasonPassTier.PremiumTier1))];

    /// <summary>
    /// Rewards of one kind are added up, so two lots of 50 coins become one entry of 100 and each
    /// kind is a key just once. Pack cards are left out before that; a good that holds nothing else
    /// ends up empty and is not compared.
    /// </summary>
    static Good NewGood(object name, double price, IEnumerable<IReward> rewards) => new($"{name}", price, rewards
        .Select(reward => reward.GetPreview()).Where(info => info.GetRewardType() != RewardPackCards)
        .GroupBy(info => info.GetRewardType(), AmountOf)
        .ToDictionary(kind => kind.Key, kind => kind.Aggregate(BigInteger.Zero, (sum, amount) => sum + amount)));

    /// <summary>
    /// The order matters, as a reward with an amount is measured by it before anything else is
    /// asked. A specific hero counts by level, so one at level 8 beats one at level 5; whatever has
    /// neither counts as 1.
    /// </summary>
    static BigInteger AmountOf(IRewardInfo info) => info switch
    {
        IAmountRewardInfo many => many.GetAmount(),
        ISpecificHeroRewardInfo hero => hero.GetLevel(),
        _ => 1,
    };

    sealed record Good(string Name, double Price, Dictionary<ERewardType, BigInteger> Holds)
    {
        /// <summary>
        /// Goes into the failure message, so that a failing pair shows its amounts as well as its
        /// names.
        /// </summary>
        public override string ToString() => $"{Name} with {string.Join(", ", Holds.Select(held => $"{held.Value} {held.Key}"))}";
    }
}
