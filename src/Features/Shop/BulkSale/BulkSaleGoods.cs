/*
 * Chooses and creates the rewards for a new sale. Roll goes through the configured slots and picks
 * the normal or the card-less variant of each. TryCreateRewardForSlot tries the slot's allowed
 * kinds until CreateRewardForProviderType makes a reward that can be sold. Nothing is stored here:
 * the caller supplies the random source and keeps the list.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.BulkSale;

/// <summary>Rolls what the bazaar's slots hold.</summary>
public sealed class BulkSaleGoods(BulkSaleConfigContainer config, IRewardsService rewards, IGearService gear, IHeroesService heroes,
    ICardUpgradeService cards, IMainChapterService chapters, IHeroTokenPrizes prizes, ILog log)
{
    /// <summary>A slot of which the player can get nothing stays empty.</summary>
    public List<BulkSaleItemData> Roll(IRandom random)
    {
        // One unlocked card below its top level is enough to keep the normal variant of all slots.
        var cardsNeedCoins = cards.GetUnlockedItems().Any(card => !card.IsMaxLevel());
        // The index is taken before OfType drops the empty slots, so ItemIndex still points at the
        // right config: if slot 1 of 0, 1 and 2 fails, the items keep 0 and 2.
        return [.. config.GetSlotConfigs().Select((slot, index) =>
            TryCreateRewardForSlot(cardsNeedCoins ? slot : slot.WithoutCards ?? slot, index, random)).OfType<BulkSaleItemData>()];
    }

    BulkSaleItemData? TryCreateRewardForSlot(BulkSaleSlotItem slot, int index, IRandom random)
    {
        var allowed = slot.GetAllowedItems();
        var start = random.Next(allowed.Count);
        // Starts at a random kind and wraps round, so that each is tried at most once: with four
        // kinds and a start of 2 the order is 2, 3, 0, 1.
        foreach (var entry in allowed.Skip(start).Concat(allowed.Take(start)))
        {
            var type = entry.GetProviderType();
            // The pattern turns down null as well as a reward that can't be sold, and either way
            // the next kind gets its turn. The price is the slot's, whichever kind wins.
            if (CreateRewardForProviderType(type, entry.GetQuantity(), random) is { CanBeSold: true } reward)
                return new BulkSaleItemData { Reward = reward, InitialPrice = slot.GetPrice(), ProviderType = type, ItemIndex = index };
        }

        // Reached only when all allowed kinds have failed; Roll filters out the null.
        log.Warning($"[RevampBulkSaleService] Failed to create valid reward for slot {index}. Skipping.");
        return null;
    }

    /// <summary>
    /// Gear ignores the quantity, and hero tokens and jokers convert it first. A kind not listed
    /// gives null, so the slot passes on to its next one.
    /// </summary>
    IReward? CreateRewardForProviderType(EBulkSaleProviderType type, int quantity, IRandom random) => type switch
    {
        EBulkSaleProviderType.Designs => rewards.CreateSpecificDesignsReward(quantity, random.Pick(gear.AllSlotDefinitions).GetSlotType()),
        EBulkSaleProviderType.Coins => rewards.CreateCoinsReward(quantity),
        EBulkSaleProviderType.RandomHeroCards => CreateRandomHeroCardsReward(quantity),
        EBulkSaleProviderType.HeroTokens => rewards.CreateHeroTokensReward(prizes.GetAmount(quantity)),
        EBulkSaleProviderType.CardUpgradeShards => rewards.CreateRandomCardUpgradeRewards(quantity),
        EBulkSaleProviderType.SpiritStones => rewards.CreateSpiritStonesReward(quantity),
        EBulkSaleProviderType.PetEggs => rewards.CreatePetEggsReward(quantity),
        EBulkSaleProviderType.PetFood => rewards.CreatePetFoodReward(quantity),
        EBulkSaleProviderType.Diamonds => rewards.CreateDiamondsReward(quantity),
        EBulkSaleProviderType.BlueJoker => CreateJokersScaledReward(JokerType.Rare, quantity),
        EBulkSaleProviderType.GoldJoker => CreateJokersScaledReward(JokerType.Epic, quantity),
        EBulkSaleProviderType.UniqueJoker => CreateJokersScaledReward(JokerType.Hero, quantity),
        EBulkSaleProviderType.CommonGear => CreateGearRewardByRarity(0, random),
        EBulkSaleProviderType.UncommonGear => CreateGearRewardByRarity(1, random),
        EBulkSaleProviderType.RareGear => CreateGearRewardByRarity(2, random),
        _ => null,
    };

    /// <summary>
    /// With the config's default numbers, 2 epic jokers stay 2 while the top completed chapter is
    /// 28, and become 8 from chapter 29 on.
    /// </summary>
    IReward CreateJokersScaledReward(JokerType type, int quantity) =>
        rewards.CreateJokersReward(type, quantity * config.GetJokerMultiplier(type, chapters.GetTopCompletedChapter()));

    /// <summary>
    /// First throws if no definition has this rarity, so the numbers 0, 1 and 2 used above must all
    /// be defined. The piece itself is picked from the regular gear only.
    /// </summary>
    IReward CreateGearRewardByRarity(int rarity, IRandom random) => rewards.CreateSpecificGearReward(
        random.Pick(gear.RegularGearDefinitions).GetDefinitionId(),
        gear.AllRarityDefinitions.First(definition => definition.Rarity == rarity).GetDefinitionId());

    IReward? CreateRandomHeroCardsReward(int amount)
    {
        // The whole amount has to fit: a hero with 95 of 100 cards has room for 5 but not for 6.
        bool HasRoom(IHeroServiceItem hero) => hero.IsUnlocked() && hero.GetMaxHeroCardsHeroCanHave() - hero.GetHeroCardsAmount() >= amount;

        // Checked before the reward is made, so that a slot turns to another kind when no unlocked
        // hero could hold the cards. An amount of zero or less is turned down too.
        return amount > 0 && heroes.GetHeroServiceItems().Any(HasRoom) ? rewards.CreateRandomHeroCardsReward(amount) : null;
    }
}
