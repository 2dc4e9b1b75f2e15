/*
 * Works out, for each wallet of a career's ledger, what its next purchase costs and how many such
 * purchases the money at hand would cover. All gathers pairs of amount held and price from the
 * game's services, drops those without a positive price, and reduces what is left to one Wish per
 * wallet by taking middles. WalletOf goes the other way, from a reward to the wallet it fills, and
 * uses the same names as All. A name added or changed in one has to match in the other, and a name
 * from WalletOf may still be absent from All's result when nothing is left to buy.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Common.SkillCards;

namespace Brimvale.Testing;

/// <summary>What a currency buys next: of goods the dearest, and of things that grow, as all cards, the middle one.</summary>
/// <param name="Unused">What lies there for it, in prices.</param>
readonly record struct Wish(double Price, double Unused)
{
    /// <summary>By the names of the ledger's wallets. What has nothing left to buy is not there.</summary>
    public static Dictionary<string, Wish> All(TestGame game)
    {
        // Nothing here changes the game; the lists below are what several wallets draw their
        // prices from.
        var (heroes, gear) = (game.Get<IHeroesService>().GetHeroServiceItems(), game.Get<IGearService>());
        // Held as a list because the shards and the three kinds of jokers each go through it.
        // Cards at their top level have no next price and would distort the middle.
        var cards = game.Get<ICardUpgradeService>().GetUnlockedItems().Where(card => !card.IsMaxLevel()).ToList();
        var growing = heroes.Where(hero => hero.IsUnlocked() && !hero.IsMaxLevel()).ToList();
        // An empty slot gives null, which OfType drops, so only equipped pets count for food and
        // stones.
        var pets = game.Get<IPetsService>().AllSlots.Select(slot => slot.EquippedPet).OfType<IPetServiceItem>().ToList();
        // Locked slots stay in, since charm keys also pay for unlocking; the wish below picks the
        // unlock cost for those and the level-up cost for the others.
        var charms = game.Get<IPantheonUnitsService>().AllSlots.Select(slot => slot.EquippedPantheonUnitServiceItem)
            .OfType<IPantheonUnitServiceItem>().SelectMany(troop => troop.AllModifierSlots);
        // Each entry yields pairs of what is held and what one purchase costs. Entries for goods
        // keep only the dearest by Take(1), which yields nothing for an empty shop instead of
        // failing, so that the wallet drops out below. Chest keys have a fixed price of 1, so 7
        // rare keys give a Price of 1 and an Unused of 7.
        Dictionary<string, IEnumerable<(double Held, double Price)>> wishes = new()
        {
            // The cards' levels lack shards rather than coins, and what they leave goes to the bazaar.
            ["coins"] = game.Get<IBulkSaleService>().GetBulkSaleItems()
                .Where(stall => stall.GetCurrencyType() == GenericBulkSaleCurrencyType.Coins)
                .OrderByDescending(stall => stall.GetInitialPrice()).Take(1)
                .Select(stall => ((double)game.Get<ICoinsService>().GetAmount(), (double)stall.GetInitialPrice())),
            ["diamonds"] = Costs(game.Get<ICardPacksShopService>().CardPacksShopServiceItems.Where(pack => pack.AreAllRewardsAvailable())
                .OrderByDescending(pack => pack.DiamondPrice).Take(1).Select(pack => pack.CostInfo)),
            ["hero tokens"] = Costs(growing.OrderByDescending(hero => hero.GetLevel()).Take(1)
                .Select(hero => hero.GetHeroTokensCostInfoForCurrentLevel())),
            ["card shards"] = Costs(cards.Select(card => card.ShardsLevelUpCost)),
            ["hero cards"] = Costs(growing.Select(hero => hero.GetHeroCardsCostInfoForCurrentLevel())),
            ["hero jokers"] = Jokers(JokerType.Hero, card => card.IsHeroCard),
            ["rare jokers"] = Jokers(JokerType.Rare, card => !card.IsHeroCard && card.RarityType == SkillRarityType.Rare),
            ["epic jokers"] = Jokers(JokerType.Epic, card => !card.IsHeroCard && card.RarityType == SkillRarityType.Epic),
            ["designs"] = Costs(gear.EquippedItems.Where(piece => piece.Level < piece.GetMaxLevel())
                .Select(piece => piece.GetLevelUpDesignsCost())),
            ["rare keys"] = [(game.Get<IChestKeysService>().GetRareKeysAmount(), 1)],
            ["epic keys"] = [(game.Get<IChestKeysService>().GetEpicKeysAmount(), 1)],
            ["S keys"] = Costs([game.Get<IGearChestsService>().GetSGradeChestServiceItem().GetOpen1SKeyCost()]),
            ["pet eggs"] = Costs([game.Get<IPetsSummonService>().GetSummonCost(EPetsSummonType.BigX1PetEggs)]),
            ["pet food"] = Costs(pets.Select(pet => pet.PetFoodCostInfoForLevelUp)),
            ["spirit stones"] = Costs(pets.Select(pet =>
                game.Get<IPetsBuildService>().GetPetBuildServiceItem(pet.PetDefinition.GetDefinitionId())?.BuildCostSpiritStones)),
            ["S gear tokens"] = Costs(gear.EquippedItems.Select(piece => piece is ISGradeGearServiceItem best
                ? game.Get<IGearEnhanceService>().GetCostForEnhance(best, isTokenUsedAsItemToConsume: true)
                : game.Get<IGearEnhanceService>().SGearCreationCost)),
            ["charm keys"] = Costs(charms.Select(slot => slot.IsUnlocked ? slot.LevelUpCostInfo : slot.UnlockCostInfo)),
            ["guild tokens"] = game.Get<IGuildShopService>().GetSlots().Where(ware => !ware.IsSoldOut && ware.IsRewardAvailable)
                .Select(ware => ((double)game.Get<IGuildTokensService>().GetAmount(), (double)ware.PriceInGuildTokens)),
        };
        // The price filter also guards the division. The two middles are taken apart and may come
        // from different items: with 300 held and prices of 100 and 200, the ratios are 3 and 1.5,
        // and the result is a Price of 200 with an Unused of 3.
        return wishes.Select(wish => (wish.Key, All: wish.Value.Where(each => each.Price > 0).ToList())).Where(wish => wish.All.Count > 0)
            .ToDictionary(wish => wish.Key, wish =>
                new Wish(Middle(wish.All.Select(each => each.Price)), Middle(wish.All.Select(each => each.Held / each.Price))));

        // A joker wish costs as many jokers as the card would need shards for its next level.
        // Until the player level opens jokers no card passes, and the wallet is left out.
        IEnumerable<(double, double)> Jokers(JokerType type, Func<ICardUpgradeServiceItem, bool> isFor) => cards
            .Where(card => isFor(card) && game.Get<IPlayerLevelService>().IsFeatureLevelReached(FeatureEnum.Jokers))
            .Select(card => ((double)game.Get<IJokersService>().GetAmount(type), (double)card.GetShardsRequiredForLevelUp(card.Level)));
    }

    /// <summary>Empty for what fills none.</summary>
    public static string WalletOf(IAmountRewardInfo reward) => reward.GetRewardType() switch
    {
        ERewardType.Coins => "coins",
        ERewardType.Diamonds => "diamonds",
        ERewardType.HeroTokens => "hero tokens",
        ERewardType.SpecificHeroCards or ERewardType.RandomHeroCards => "hero cards",
        ERewardType.RareChestKeys => "rare keys",
        ERewardType.EpicChestKeys => "epic keys",
        ERewardType.SChestKeys => "S keys",
        ERewardType.SGearTokens => "S gear tokens",
        ERewardType.PetEggs => "pet eggs",
        ERewardType.PetFood => "pet food",
        ERewardType.SpiritStones => "spirit stones",
        ERewardType.SpecificJokerType => "hero jokers",
        _ => "",
    };

    /// <summary>
    /// Null costs are skipped, such as that of a pet without a build item. The amount held comes
    /// from the cost itself, so each pair compares amounts of the same currency.
    /// </summary>
    static IEnumerable<(double, double)> Costs(IEnumerable<ICostInfo?> costs) =>
        costs.OfType<ICostInfo>().Select(cost => ((double)cost.GetAvailableAmount(), (double)cost.GetRequiredAmount()));

    /// <summary>
    /// For an even count this is the upper of the two in the middle: of 10, 20, 30 and 40 it takes
    /// index 2, which is 30. It needs at least one value, which All ensures by dropping empty
    /// wallets first.
    /// </summary>
    static double Middle(IEnumerable<double> values) => values.Order().ToList() is var sorted ? sorted[sorted.Count / 2] : 0;
}
