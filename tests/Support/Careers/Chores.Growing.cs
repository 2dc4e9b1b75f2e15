/*
 * Spends what the career has earned on cards, heroes, gear, pets and pet traits. The chores here
 * are called in turn by DoAll; most buy in loops that read price and purse afresh until nothing
 * more can be paid for, often with the weakest item first. Order matters: gear is merged before
 * the best is worn, and pets are summoned before the team is chosen and fed. Yellow stars are
 * granted after each level by hand, and the token counts for heroes outlive a call.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Testing;

// The stars for a level are granted by the screen on which it is bought, so they are granted here too.
sealed partial class Chores
{
    /// <summary>Of what the first hero has cost, so much may go to the others, unless all are raised.</summary>
    const double OthersShare = 0.25;

    /// <summary>
    /// Running totals over all calls on this object, starting at zero. They hold the others to
    /// their share, so whatever GrowHeroes spends in hero tokens has to be added to one of them.
    /// </summary>
    long _tokensForFirstHero, _tokensForOthers;

    IYellowStarsRewardsConfig StarTable => Game.Get<IYellowStarsRewardsConfig>();
    IGearService Gear => Game.Get<IGearService>();

    void GrantYellowStars(int stars)
    {
        if (stars > 0) Game.Get<IYellowStarsService>().ClaimYellowStarsReward(stars, Placement);
    }

    void UpgradeCards()
    {
        // The queries below are lazy and run anew on each pass, so each upgrade is followed by a
        // fresh look at levels and purse. MinBy gives null once no card qualifies, which ends the
        // loop.
        var (cards, jokers) = (Game.Get<ICardUpgradeService>().GetUnlockedItems(), Game.Get<IJokersService>());
        while (cards.Where(card => card.CanLevelUp(useCoin: true)).MinBy(card => card.Level) is { } card) Upgrade(card);
        if (!Levels.IsFeatureLevelReached(FeatureEnum.Jokers)) return;
        // A card whose coin cost is null passes; only a known cost that can't be paid shuts it
        // out. The card that lacks the fewest shards comes first.
        while (cards.Where(card => card.CanLevelUpWithJokers() && card.CoinsLevelUpCost?.IsAffordable() != false)
            .MinBy(MissingShards) is { } card)
        {
            // With 20 shards needed and 14 held, 6 are made from jokers before the upgrade; with
            // 25 held the difference is -5 and no joker is touched.
            if (MissingShards(card) > 0) jokers.TransformJokersInto(card, MissingShards(card), null, null, Placement);
            Upgrade(card);
        }

        static int MissingShards(ICardUpgradeServiceItem card) => card.GetShardsRequiredForLevelUp(card.Level) - card.ShardsAmount;

        void Upgrade(ICardUpgradeServiceItem card) => card.TryLevelUp(result =>
        {
            if (!result.HasSucceeded) throw new InvalidOperationException($"{card.DefinitionId} said that it could be upgraded.");
            // The level has risen by now, so the reward is looked up at the level just left: from
            // 4 to 5, at 4. Heroes, gear and pets look theirs up at the level reached.
            Grant([Game.Get<IRewardsService>().CreateBlueStarsReward(card.GetBlueStarRewardAtLevel(card.Level - 1))]);
            GrantYellowStars(card.GetYellowStarRewardAtLevel(card.Level - 1));
        }, Placement);
    }

    // Levelling the others uses up their cards, and so sends the next ones to the first hero.
    void GrowHeroes()
    {
        if (!Levels.IsFeatureLevelReached(FeatureEnum.Heroes)) return;
        var heroes = Game.Get<IHeroesService>().GetHeroServiceItems();
        var first = heroes[0];
        while (first.CanAffordToLevelUp()) _tokensForFirstHero += LevelUp(first);
        foreach (var perk in first.GetPerks().Where(perk => perk.CanBePurchased() && perk.GetHeroTokensCostInfo().IsAffordable()))
        {
            _tokensForFirstHero += (long)perk.GetHeroTokensCostInfo().GetRequiredAmount();
            perk.TryPurchase(null, Placement);
        }

        // Only the lowest hero is weighed: if that price breaks the share, the loop ends, even if
        // another hero were cheaper. With 1000 tokens spent on the first hero the others may have
        // 250, so at 200 a price of 50 passes and 60 doesn't.
        while (heroes.Skip(1).Where(hero => hero.IsUnlocked() && hero.CanAffordToLevelUp()).MinBy(hero => hero.GetLevel()) is { } other
            && (raisesAll || _tokensForOthers + Price(other) <= OthersShare * _tokensForFirstHero)) _tokensForOthers += LevelUp(other);

        static long Price(IHeroServiceItem hero) => (long)hero.GetHeroTokensCostInfoForCurrentLevel().GetRequiredAmount();

        long LevelUp(IHeroServiceItem hero)
        {
            // Read before the purchase, because the price belongs to the current level.
            var price = Price(hero);
            hero.TryPurchaseLevelUp(null, Placement);
            GrantYellowStars(StarTable.GetYellowStarsForHeroLevel(hero.GetLevel()));
            return price;
        }
    }

    void OpenGearChests()
    {
        if (!Levels.HasUnlocked(FeatureEnum.Gear)) return;
        var chests = Game.Get<IGearChestsService>();
        foreach (var chest in new[] { chests.GetRareChestServiceItem(), chests.GetEpicChestServiceItem() })
        {
            if (chest.GetKeysAmount() > 0) chest.TryPurchaseWithKeys(null, Placement);
            if (chest.CanOpenRewardedVideoChest()) Await(done => chest.TryPurchaseWithRewardedVideo(_ => done(), Placement));
        }

        var best = chests.GetSGradeChestServiceItem();
        while (best.GetOpen1SKeyCost() is var key && key.IsAffordable()) key.TryPurchase(_ => best.OpenAndClaimRewards(1), Placement);
        while (best.CurrentAvailablePoolRewards > 0) best.ClaimPoolReward(best.CurrentPoolDefinitions[0]);
    }

    void GrowGear()
    {
        if (!Levels.HasUnlocked(FeatureEnum.Gear)) return;
        Game.Get<IGearMergeService>().MergeAllAndGetRewards();
        WearTheBest();
        var hearth = Game.Get<IGearEnhanceService>();
        // Each pass replaces one worn plain piece by an S piece. It ends when the cost can't be
        // paid, no plain piece is worn, or the service gives back null.
        while (hearth.SGearCreationCost.IsAffordable()
            && Gear.EquippedItems.FirstOrDefault(piece => piece is not ISGradeGearServiceItem) is { } plain
            && hearth.TryCreateSGear(plain.Definition, out _) is { } made) Gear.EquipItem(made);
        while (WeakestToEnhance() is { } best && hearth.TryEnhance(best, isTokenUsedAsItemToConsume: true, out _))
        {
        }

        foreach (var piece in Gear.EquippedItems.ToList())
        {
            while (piece.Level < piece.GetMaxLevel() && piece.GetLevelUpDesignsCost() is var designs && designs.IsAffordable())
            {
                designs.TryPurchase(_ => Gear.LevelUpSlotForItem(piece), Placement);
                GrantYellowStars(StarTable.GetYellowStarsForGearLevel(piece.Level));
            }
        }

        ISGradeGearServiceItem? WeakestToEnhance() => Gear.EquippedItems.OfType<ISGradeGearServiceItem>()
            .Where(piece => hearth.GetCostForEnhance(piece, isTokenUsedAsItemToConsume: true)?.IsAffordable() == true)
            .MinBy(piece => piece.SGradeEnchantmentLevel);
    }

    void WearTheBest()
    {
        foreach (var slot in Gear.AllItems.GroupBy(piece => piece.Definition.SlotType))
        {
            // Tuples compare from left to right: an S piece beats a plain one, then the higher
            // maximum level wins, and of equals the one already worn, which saves a swap.
            var best = slot.MaxBy(piece => (piece is ISGradeGearServiceItem, piece.GetMaxLevel(), piece.IsEquipped))!;
            if (!best.IsEquipped) Gear.EquipItem(best);
        }
    }

    void GrowPets()
    {
        if (!Levels.HasUnlocked(FeatureEnum.Pets)) return;
        var (pets, nest) = (Game.Get<IPetsService>(), Game.Get<IPetsSummonService>());
        while (nest.DailyRvSummonsAvailable > 0) Await(done => nest.TrySummonPets(EPetsSummonType.Rv, _ => done()));
        while (nest.GetSummonCost(EPetsSummonType.BigX1PetEggs)!.IsAffordable()) nest.TrySummonPets(EPetsSummonType.BigX1PetEggs, _ => { });

        var slots = pets.AllSlots.Where(slot => !slot.IsLocked).ToList();
        var team = pets.OwnedPets.OrderByDescending(pet => pet.GetBaseBasicRarityStatValue(SA.Attack)).ThenByDescending(pet => pet.Level)
            .Take(slots.Count).ToList();
        // A slot is always found: the team is no larger than the slots, so while a member is
        // outside, some slot is empty or holds a stranger. If the slots hold A and C and the team
        // is A and B, B takes the place of C.
        foreach (var pet in team.Where(pet => !pet.IsEquipped)) slots.First(slot => !team.Contains(slot.EquippedPet!)).EquipPet(pet);
        // Union keeps the order and drops repeats, so the team eats first and the rest get what is
        // left.
        foreach (var pet in team.Union(pets.OwnedPets)) Feed(pet);
        RollTraits(team);
    }

    void Feed(IPetServiceItem pet)
    {
        while (pet.GetAffordableLevelUpsCount() > 0)
        {
            pet.TryLevelUp(null);
            GrantYellowStars(StarTable.GetYellowStarsForPetLevelUp(pet.PetDefinition.GetRarityDefinition(), pet.Level));
        }
    }

    void RollTraits(List<IPetServiceItem> team)
    {
        var builds =
            team.Select(pet => Game.Get<IPetsBuildService>().GetPetBuildServiceItem(pet.PetDefinition.GetDefinitionId())!).ToList();
        // Only the poorest build is rolled, and a roll that is no better is left unapplied. The
        // same pet is rolled again until another is the poorest or the stones run short.
        while (builds.MinBy(build => Worth(build.CurrentBuildSlots)) is { } poorest && poorest.BuildCostSpiritStones.IsAffordable())
        {
            poorest.TryGenerateNewBuild(null);
            if (Worth(poorest.NewBuildSlots) > Worth(poorest.CurrentBuildSlots)) poorest.TryApplyNewBuild();
        }

        static double Worth(IEnumerable<IPetBuildSlotServiceItem> slots) => slots.Sum(slot =>
            (double)(slot.GetBasicBuildAddPercentageStatValue(SA.Attack) + slot.GetBasicBuildAddPercentageStatValue(SA.Health)));
    }
}
