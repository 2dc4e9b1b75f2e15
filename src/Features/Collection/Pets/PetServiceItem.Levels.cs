/*
 * Prices, buys and refunds the levels of a pet. Both purchases count the affordable steps first
 * and pass the number to BuyLevels, which pays for them together and then sets the level. PriceOf
 * serves purchase, preview and refund alike, so a refund is priced step by step like a purchase.
 * Level changes here go through SetLevel, which also drops the cached cost of the next level.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Pets;

public sealed partial class PetServiceItem
{
    (Cost? Copies, Cost? Food)? _nextLevelCosts;

    public event Action? OnPetLevelChanged;

    public int Level => saved.GetLevel();
    public int HighestLevel => saved.GetHighestLevel();
    public int MaxLevel => definition.MaxLevel;
    public bool IsMaxLevel => Level >= MaxLevel;
    public ICostInfo? PetFoodCostInfoForLevelUp => NextLevelCosts.Food;
    /// <summary>
    /// Null at the last level, and also where the next level takes no copies.
    /// </summary>
    public ICostInfo? CopyCostInfoForLevelUp => NextLevelCosts.Copies;

    (Cost? Copies, Cost? Food) NextLevelCosts => _nextLevelCosts ??= IsMaxLevel ? (null, null) : CreateCosts(levels: 1);

    public int GetPetFoodAmountForLevelUp(int fromLevel) => Rarity.GetFoodAmountForNextLevel(fromLevel);
    public int GetCopiesAmountForLevelUp(int fromLevel) => Rarity.GetCopiesAmountForNextLevel(fromLevel);

    public int GetAffordableLevelUpsCount()
    {
        var (copiesLeft, foodLeft, level) = (CopiesAmount, food.Amount, Level);
        for (; level < MaxLevel; level++)
        {
            // Plays the steps through without paying: 10 copies against prices of 4, 5 and 6 leave
            // 6, 1 and -5, so the loop breaks before the third level is counted.
            copiesLeft -= GetCopiesAmountForLevelUp(level);
            foodLeft -= GetPetFoodAmountForLevelUp(level);
            if (copiesLeft < 0 || foodLeft < 0) break;
        }

        return level - Level;
    }

    public void TryLevelUp(Action<PurchaseResult>? callback) => BuyLevels(Math.Min(1, GetAffordableLevelUpsCount()), callback);

    public void TryLevelUpMaxAffordable(Action<PurchaseResult>? callback) => BuyLevels(GetAffordableLevelUpsCount(), callback);

    public void DEBUG_LevelUpToMax()
    {
        if (State != EPetState.Owned) throw new InvalidOperationException("Cannot level up pet that is not owned");
        if (IsMaxLevel) throw new InvalidOperationException("Cannot level up max level pet");
        SetLevel(MaxLevel);
    }

    public List<IRewardInfo>? TryRefund()
    {
        if (Level <= definition.StartLevel) return null;

        // Must be worked out before SetLevel lowers the level. With start level 1, a pet at level
        // 4 gets back the steps from 1, 2 and 3.
        var paid = PriceOf(definition.StartLevel, Level - definition.StartLevel);
        IReward[] refund =
            [rewards.Value.CreateSpecificPetCopyReward(definition, paid.Copies), rewards.Value.CreatePetFoodReward(paid.Food)];
        List<IRewardInfo> infos =
            [.. refund.SelectMany(reward => reward.Claim(EAnalyticsPlacementType.pet_refund, EAnalyticsRewardSourceType.gameplay))];
        SetLevel(definition.StartLevel);
        return infos;
    }

    void BuyLevels(int levels, Action<PurchaseResult>? callback)
    {
        // At the last level the callback is not called at all; the failure below is for missing
        // currency.
        if (IsMaxLevel) return;
        if (levels == 0)
        {
            callback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "Not enough currency"));
            return;
        }

        var costs = CreateCosts(levels);
        // The results are not looked at, so the number of levels must come from
        // GetAffordableLevelUpsCount.
        costs.Copies?.TryPurchase(null, EAnalyticsPlacementType.pet_level_up);
        costs.Food.TryPurchase(null, EAnalyticsPlacementType.pet_level_up);
        SetLevel(Level + levels);
        callback?.Invoke(new PurchaseResult(EPurchaseResult.Success));
    }

    void SetLevel(int level)
    {
        saved.SetLevel(level);
        // Cleared before the event, so that listeners read the price of the new level.
        _nextLevelCosts = null;
        OnPetLevelChanged?.Invoke();
    }

    (Cost? Copies, Cost Food) CreateCosts(int levels)
    {
        var price = PriceOf(Level, levels);
        // No copy cost is made for 0 copies, because SubtractCopies refuses amounts below 1.
        return (price.Copies > 0 ? new PetCopiesCost(this, price.Copies, analytics) : null, food.CreateCost(price.Food));
    }

    (int Copies, long Food) PriceOf(int fromLevel, int levels)
    {
        var steps = Enumerable.Range(fromLevel, levels).ToList();
        return (steps.Sum(GetCopiesAmountForLevelUp), steps.Sum(level => (long)GetPetFoodAmountForLevelUp(level)));
    }
}
