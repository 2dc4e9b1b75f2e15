/*
 * Fills the bonus slots of a pack and works out the odds and amounts that are shown for them. Roll
 * draws an item for each slot, sizes it with AmountOf and turns it into rewards. GetChance follows
 * the same drawing rules by calculation instead of dice, and GetAmountBounds shares AmountOf with
 * Roll. A change to how slots are drawn must therefore be made in both Roll and ChanceAmong, or
 * the shown odds will no longer match.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.RewardPacks;

namespace Brimvale.Features.RewardPacks;

/// <summary>Rolls what a pack holds besides cards. Each slot draws another item; what the weights lack to 1 is an empty slot.</summary>
public sealed class PackBonusRoll(IRewardsService rewards, IRewardPacksService packs, PackCardRoll cards, IHeroTokenPrizes prizes,
    GameConfig gameConfig, IRandom random)
{
    public List<IReward> Roll(BonusItemData? bonus)
    {
        List<IReward> rolled = [];
        List<BonusItemProbabilityData> pool = [.. bonus?.Items ?? []];
        // Without a bonus the comparison with null is false, so the loop never starts. An empty
        // draw uses up its slot but leaves the pool as it is.
        for (var slot = 0; slot < bonus?.ItemSlots && pool.Count > 0; slot++)
        {
            if (WeightedPicks.FirstReaching(pool, item => item.Probability, random.Value() * DrawRange(pool)) is not { } item) continue;
            var amount = AmountOf(item, random.Range(bonus.AmountBottom, bonus.AmountTop));
            // Stops at the first reward that the player cannot get. The item leaves the pool even
            // if it gave nothing.
            rolled.AddRange(CreateRewards(item.RewardType, amount).TakeWhile(reward => reward.IsAvailable()));
            pool.Remove(item);
        }
        return rolled;
    }

    public IReward CreateFallback() => rewards.CreateDiamondsReward(ApplyPackDiamondsElasticity(packs.GetFallBackRewardAmount()));

    /// <summary>The chance that a slot draws that kind.</summary>
    public static float GetChance(BonusItemData bonus, ERewardType kind) => ChanceAmong(bonus.Items, bonus.ItemSlots, kind);

    public IntRange GetAmountBounds(BonusItemData bonus, BonusItemProbabilityData item) =>
        new(AmountOf(item, bonus.AmountBottom), AmountOf(item, bonus.AmountTop));

    /// <summary>False for a kind that the player cannot get yet, whose slot stays empty.</summary>
    public bool CanGive(ERewardType kind) => (kind == ERewardType.RandomGear ? rewards.GetRewardByType(kind) : CreateReward(kind, 1))
        ?.IsAvailable() == true;

    /// <summary>
    /// Weights that add up to less than 1 leave room for an empty draw, and larger sums are scaled
    /// down. With 0.8 and 0.6 the range is 1.4 and a slot is never empty; once the 0.8 is drawn,
    /// the range is 1 and the next slot is empty 40% of the time.
    /// </summary>
    static float DrawRange(List<BonusItemProbabilityData> pool) => Math.Max(pool.Sum(item => item.Probability), 1);

    static float ChanceAmong(List<BonusItemProbabilityData> pool, int slots, ERewardType kind)
    {
        if (slots < 1) return 0;
        var range = DrawRange(pool);
        var empty = 1 - pool.Sum(item => item.Probability) / range;
        // Either the slot stays empty and the same pool goes on, or an item is drawn and the rest
        // goes on without it. For two kinds at 0.5 each and two slots, either kind has 0.5 + 0.5 *
        // 0.5 = 0.75.
        return empty * ChanceAmong(pool, slots - 1, kind) + pool.Sum(drawn =>
            drawn.Probability / range * (drawn.RewardType == kind ? 1 : ChanceAmong(pool.FindAll(item => item != drawn), slots - 1, kind)));
    }

    int AmountOf(BonusItemProbabilityData item, float factor)
    {
        // Cuts off the fraction but gives at least one: a factor of 1.3 on a base of 5 gives 6.
        // The diamonds multiplier comes after this and may still bring the amount down to 0.
        var amount = Math.Max(1, (int)(factor * item.AmountBase));
        return item.RewardType switch
        {
            ERewardType.Diamonds => ApplyPackDiamondsElasticity(amount),
            // Beside shards, a pack's few tokens are small change.
            ERewardType.HeroTokens when !cards.HasCandidates() => prizes.GetAmount(amount),
            _ => amount,
        };
    }

    int ApplyPackDiamondsElasticity(int amount) => Math.Max(0, (int)MathF.Round(gameConfig.PackDiamondsElasticity.Multiplier * amount));

    IEnumerable<IReward> CreateRewards(ERewardType kind, int amount)
    {
        // Gear becomes one reward per piece, each with a rarity of its own. The pieces are made
        // only as Roll asks for them, so no more rarities are drawn once it stops.
        if (kind != ERewardType.RandomGear) return CreateReward(kind, amount) is { } reward ? [reward] : [];
        return Enumerable.Range(0, amount).Select(_ => packs.GetRandomGearRarityDefinition()).Where(rarity => rarity != null)
            .Select(rarity => rewards.CreateRandomGearReward(1, rarity!, isMerged: false));
    }

    IReward? CreateReward(ERewardType kind, int amount) => kind switch
    {
        ERewardType.Diamonds => rewards.CreateDiamondsReward(amount),
        ERewardType.RandomDesigns => rewards.CreateRandomSpecificDesignsReward(amount),
        ERewardType.HeroTokens => rewards.CreateHeroTokensReward(amount),
        ERewardType.RandomHeroCards => rewards.CreateRandomHeroCardsReward(amount),
        ERewardType.SGearTokens => rewards.CreateSGearTokensReward(amount),
        ERewardType.PetEggs => rewards.CreatePetEggsReward(amount),
        ERewardType.PetFood => rewards.CreatePetFoodReward(amount),
        ERewardType.SpiritStones => rewards.CreateSpiritStonesReward(amount),
        ERewardType.EverStones => rewards.CreateEverStonesReward(amount),
        _ => null,
    };
}
