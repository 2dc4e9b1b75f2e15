/*
 * Draws a slot's ware from its pool and turns wares into rewards and previews. Roll tries the pool
 * in a shuffled order, and TryFill picks the card or gear or checks that the ware can be sold;
 * NeedsFilling tells whether an existing state has to be filled again. CreateRewardObject builds
 * the reward from type, quantity and the rolled ids, and CreatePreview goes through it for all but
 * cards.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Gear;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Rewards;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

/// <summary>Rolls what the slots hold, and makes the rewards of it.</summary>
public sealed class GuildShopGoods(GuildShopServiceConfig config, IRewardsService rewards, IGearService gear, ICardUpgradeService cards,
    IMainChapterService chapters, IHeroDecksService decks, IHeroesService heroes, IDateTimeService time, ILog log)
{
    // Dice of its own, so that a roll which falls into a battle doesn't change how that goes.
    readonly SeededRandom _dice = new(time.Now.Ticks.GetHashCode());

    /// <summary>
    /// These types need a card id in the slot's state. A new card type must be added here and in
    /// RollCardDefinitionId, whose last arm would otherwise draw it from the epic cards.
    /// </summary>
    public static bool IsCard(EGuildShopRewardType type) => type
        is EGuildShopRewardType.UltimateHeroCards or EGuildShopRewardType.RareRandomCards or EGuildShopRewardType.EpicRandomCards;

    /// <summary>
    /// The number is matched with a gear definition's Rarity in CreateGearReward. Null means that
    /// the type is not gear; 0 is a real rarity, so compare with null.
    /// </summary>
    static int? GearRarityOf(EGuildShopRewardType type) => type switch
    {
        EGuildShopRewardType.CommonGear => 0,
        EGuildShopRewardType.UncommonGear => 1,
        EGuildShopRewardType.RareGear => 2,
        _ => null,
    };

    /// <summary>Draws a ware that the player can use, if there is one, and rather of a kind that no other slot has.</summary>
    public GuildShopSlotStateData Roll(
        int slotIndex, IReadOnlyList<GuildShopRewardPoolItem> pool, IReadOnlyCollection<EGuildShopRewardType> usedTypes)
    {
        // False sorts before true, so unused kinds come first, in random order, and used kinds
        // remain as a fallback. With Coins used, a pool of Coins, PetFood, Diamonds is tried as 1
        // and 2 in either order, then 0.
        var shuffled = Enumerable.Range(0, pool.Count)
            .OrderBy(index => usedTypes.Contains(pool[index].RewardType)).ThenBy(_ => _dice.Value());
        foreach (var index in shuffled)
        {
            var state = new GuildShopSlotStateData { SlotIndex = slotIndex, RolledPoolItemIndex = index };
            if (TryFill(state, pool[index])) return state;
        }

        log.Warning($"[GuildShopService] Slot {slotIndex} has nothing that the player can use.");
        // This state still points at pool index 0, the default, and carries neither a card nor a
        // gear id.
        return new GuildShopSlotStateData { SlotIndex = slotIndex };
    }

    /// <summary>Chooses the card or the piece of gear that the ware lacks.</summary>
    public bool TryFill(GuildShopSlotStateData state, GuildShopRewardPoolItem item)
    {
        // The drawn id is stored and tested in one step; null means that no card can be drawn, and
        // Roll goes on to the next ware.
        if (IsCard(item.RewardType)) return (state.RolledCardDefinitionId = RollCardDefinitionId(item.RewardType)) != null;
        if (GearRarityOf(item.RewardType) != null)
        {
            // The type's rarity plays no part in this draw; CreateGearReward adds it when the
            // reward is made.
            state.RolledGearDefinitionId = _dice.Pick(gear.RegularGearDefinitions).GetDefinitionId();
            return true;
        }
        // Other kinds have no id to choose. A trial reward is built just to ask whether it can be
        // sold, and a null reward fails the pattern too.
        return CreateRewardObject(item.RewardType, GetEffectiveQuantity(item), null, null) is { CanBeSold: true };
    }

    /// <summary>
    /// A card is chosen again once it can take no more shards, gear only when its id is missing,
    /// and other kinds never.
    /// </summary>
    public bool NeedsFilling(GuildShopSlotStateData state, GuildShopRewardPoolItem item) => IsCard(item.RewardType)
        ? !IsCardStillLootable(state.RolledCardDefinitionId)
        : GearRarityOf(item.RewardType) != null && string.IsNullOrEmpty(state.RolledGearDefinitionId);

    /// <summary>
    /// Until the card service is initialized, a stored id counts as lootable, so an early check
    /// doesn't throw away a rolled card.
    /// </summary>
    public bool IsCardStillLootable(string? cardId) => !string.IsNullOrEmpty(cardId)
        && (!cards.IsInitialized || cards.GetServiceItem(cardId) is { } card && card.GetMissingShardsForMaxLevel() > 0);

    /// <summary>
    /// The multiplier applies from the threshold chapter on. With threshold 3, Quantity 10,
    /// FtueQuantity 4 and multiplier 2, chapter 3 gives 20 and chapter 2 gives 4; with FtueQuantity
    /// 0, chapter 2 gives 10.
    /// </summary>
    public int GetEffectiveQuantity(GuildShopRewardPoolItem item) => chapters.GetTopCompletedChapter() >= config.FtueChapterThreshold
        ? item.Quantity * config.GetMultiplier(item.RewardType)
        : item.FtueQuantity > 0 ? item.FtueQuantity : item.Quantity;

    /// <summary>
    /// Gear takes no quantity: one call makes one piece. Null comes back for a type without an arm,
    /// and for a card or gear whose definition can't be found.
    /// </summary>
    public IReward? CreateRewardObject(EGuildShopRewardType type, int quantity, string? cardId, string? gearId) => type switch
    {
        _ when IsCard(type) => CreateCardReward(cardId, quantity),
        _ when GearRarityOf(type) is { } rarity => CreateGearReward(rarity, gearId),
        EGuildShopRewardType.HeroTokens => rewards.CreateHeroTokensReward(quantity),
        EGuildShopRewardType.Coins => rewards.CreateCoinsReward(quantity),
        EGuildShopRewardType.Designs => rewards.CreateRandomDesignsReward(quantity),
        EGuildShopRewardType.SpiritStones => rewards.CreateSpiritStonesReward(quantity),
        EGuildShopRewardType.HeroUpgradeCards => rewards.CreateRandomHeroCardsReward(quantity),
        EGuildShopRewardType.PetEggs => rewards.CreatePetEggsReward(quantity),
        EGuildShopRewardType.PetFood => rewards.CreatePetFoodReward(quantity),
        EGuildShopRewardType.RareJokerFTUE => rewards.CreateJokersReward(JokerType.Rare, quantity),
        EGuildShopRewardType.EpicJokerFTUE => rewards.CreateJokersReward(JokerType.Epic, quantity),
        EGuildShopRewardType.HeroJokerFTUE => rewards.CreateJokersReward(JokerType.Hero, quantity),
        EGuildShopRewardType.Diamonds => rewards.CreateDiamondsReward(quantity),
        EGuildShopRewardType.SkeletonKeys => rewards.CreateCharmKeysReward(quantity),
        _ => null,
    };

    public IRewardInfo? CreatePreview(IGuildShopSlotState slot)
    {
        if (!IsCard(slot.RewardType))
            return CreateRewardObject(slot.RewardType, slot.RewardQuantity, null, slot.RolledGearDefinitionId)?.GetPreview();
        // Cards are previewed from their definition without making a reward, so an unknown id
        // gives null and logs no warning.
        return cards.GetServiceItem(slot.RolledCardDefinitionId ?? "")?.CardDefinition is { } card
            ? new GuildShopCardRewardInfo(card.GetDefinitionId(), card.GetRarityData().GetDefinitionId(), slot.RewardQuantity)
            : null;
    }

    string? RollCardDefinitionId(EGuildShopRewardType type)
    {
        var own = cards.GetLootableHeroItems(ECardUpgradePoolScope.CoreOnly);
        var candidates = type switch
        {
            EGuildShopRewardType.UltimateHeroCards => own,
            EGuildShopRewardType.RareRandomCards => SharedCards(SkillRarityType.Rare),
            _ => SharedCards(SkillRarityType.Epic),
        };
        if (type == EGuildShopRewardType.UltimateHeroCards)
        {
            // Rather cards that a hero of the player's can hold.
            var usable = heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked())
                .SelectMany(hero => decks.GetSkillCardsForHeroDefinition(hero.GetDefinitionId(), CardStatus.Unlockable))
                .Select(card => card.GetDefinitionId()).ToHashSet();
            // The narrower list is used only if it has something in it: from own cards A, B, C,
            // usable B and D leave B, while usable D alone leaves all three.
            if (own.FindAll(card => usable.Contains(card.DefinitionId)) is { Count: > 0 } preferred) candidates = preferred;
        }
        return candidates.Count == 0 ? null : _dice.Pick(candidates).DefinitionId;

        List<ICardUpgradeServiceItem> SharedCards(SkillRarityType rarity) => cards.GetLootableSharedItems(ECardUpgradePoolScope.CoreOnly)
            .FindAll(card => card.CardDefinition.GetRarityData().GetRarityType() == rarity);
    }

    IReward? CreateCardReward(string? cardId, int quantity)
    {
        if (string.IsNullOrEmpty(cardId)) return null;
        if (cards.GetServiceItem(cardId) is { } card) return rewards.CreateSpecificCardUpgradeReward(card.CardDefinition, quantity);
        log.Warning($"[GuildShopService] Pre-rolled card '{cardId}' not found.");
        return null;
    }

    IReward? CreateGearReward(int rarity, string? gearId)
    {
        if (gear.AllRarityDefinitions.FirstOrDefault(definition => definition.Rarity == rarity) is not { } definition) return null;
        // A stored id is kept while it is among the regular gear; otherwise a piece is drawn on
        // the spot, so two calls may then give different pieces.
        var id = gear.RegularGearDefinitions.Any(piece => piece.GetDefinitionId() == gearId)
            ? gearId!
            : _dice.Pick(gear.RegularGearDefinitions).GetDefinitionId();
        return rewards.CreateSpecificGearReward(id, definition.GetDefinitionId());
    }
}
