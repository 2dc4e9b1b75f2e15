/*
 * Tells for one card which level it has, what the next one costs and whether it can be bought, and
 * carries the purchase out. Level and shards are not held here but read from the repository by
 * definition id on each call, so outside changes show at once. Limits and prices come from one
 * table, picked at construction by hero flag and rarity. TryLevelUp checks with CanLevelUp, pays
 * the costs from GetCosts and ends in SetLevel, while shard changes go through SetShards; both
 * setters raise OnChanged.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Jokers;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.CardUpgrades;

/// <summary>The level and shards of one card, and the rules of its next level.</summary>
public sealed class CardUpgradeServiceItem(ISkillCardDefinition card, CardUpgradeRepository repository, ICardUpgradeConfig config,
    ICardsUnlockService unlocks, ICoinsService coins, IAnalyticsService analytics, ICardUpgradeAnalyticsService cardAnalytics,
    IYellowStarsRewardsConfig yellowStars, IJokersService? jokers = null) : ICardUpgradeServiceItem
{
    readonly ICardUpgradeConfigData _table = config.GetConfigData(card.IsHeroCard(), card.GetRarityData().GetRarityType());

    // Made when asked for and kept with their level, which a merged save may change behind this item's back.
    (int Level, Cost Shards, Cost? Coins)? _costs;

    public event Action? OnChanged;

    /// <summary>A level was bought.</summary>
    public event Action? OnUpgraded;

    public ISkillCardDefinition CardDefinition => card;
    public ICardUpgradeAnalyticsService AnalyticsService => cardAnalytics;
    public string DefinitionId => card.GetDefinitionId();
    public bool IsHeroCard => card.IsHeroCard();
    public SkillRarityType RarityType => card.GetRarityData().GetRarityType();
    public int Level => repository.GetLevel(DefinitionId);
    public int StarLevel => GetStarLevelForLevel(Level);
    public int ShardsAmount => repository.GetShardsAmount(DefinitionId);
    public IReadOnlyList<int> StarsRequiredLevels => _table.StarLevels;
    public ICostInfo ShardsLevelUpCost => GetCosts().Shards;
    public ICostInfo? CoinsLevelUpCost => GetCosts().Coins;

    /// <summary>
    /// A null coins cost means the level takes no coins, and null differs from false, so such a
    /// level counts as payable.
    /// </summary>
    bool CanPayCoins => CoinsLevelUpCost?.IsAffordable() != false;

    /// <summary>
    /// The hero flag goes before rarity, so an epic hero card takes hero jokers; a card of any
    /// other rarity has no joker.
    /// </summary>
    JokerType? Joker => (IsHeroCard, RarityType) switch
    {
        (true, _) => JokerType.Hero,
        (_, SkillRarityType.Epic) => JokerType.Epic,
        (_, SkillRarityType.Rare) => JokerType.Rare,
        _ => null,
    };

    public bool GetUnlocked() => unlocks.IsUnlocked(DefinitionId);
    public int GetMaxLevel() => _table.MaxLevel;
    public bool IsMaxLevel() => Level >= _table.MaxLevel;
    /// <summary>
    /// Counts the thresholds reached: with star levels 2, 5 and 9, level 5 gives 2 stars.
    /// </summary>
    public int GetStarLevelForLevel(int level) => _table.StarLevels.Count(required => level >= required);
    /// <summary>
    /// The list is indexed by the level being left, so entry 3 is the price of going from 3 to 4.
    /// An empty list makes the step cost 0.
    /// </summary>
    public int GetShardsRequiredForLevelUp(int fromLevel) => At(_table.ShardsCostPerLevel, fromLevel);
    public long GetCoinsRequiredForLevelUp(int fromLevel) => At(_table.CoinsCostPerLevel, fromLevel);
    public float GetCompletionRatio() => (float)ShardsAmount / GetShardsRequiredForLevelUp(_table.MaxLevel);
    public IJokerDefinition? GetJokerDefinition() => Joker is { } type ? jokers?.GetJokerDefinition(type) : null;

    /// <summary>
    /// Sums the steps from the current level up to the one before the maximum. At level 3 of 5,
    /// with steps of 20 and 30 and 12 shards held, 38 are missing. The inner Max is needed because
    /// Range throws on a negative count, which a level above the maximum would give.
    /// </summary>
    public int GetMissingShardsForMaxLevel() =>
        Math.Max(0, Enumerable.Range(Level, Math.Max(0, _table.MaxLevel - Level)).Sum(GetShardsRequiredForLevelUp) - ShardsAmount);

    public int GetYellowStarRewardAtLevel(int level) => yellowStars.GetYellowStarsForCardLevelUp(this, level);

    /// <summary>
    /// The first override for this card and level wins over the table's gain.
    /// </summary>
    public int GetBlueStarRewardAtLevel(int level) =>
        config.CardOverrides.FirstOrDefault(entry => entry.CardDefinitionId == DefinitionId && entry.Level == level)?.BlueStarsOverride
        ?? At(_table.BlueStarsGainPerLevel, level);

    /// <summary>
    /// The sum is made in long so that it cannot wrap before SetShards clamps it to the int range.
    /// </summary>
    public void AddShards(int amount) => SetShards((long)ShardsAmount + amount);

    public void SubtractShards(int amount) => SetShards((long)ShardsAmount - amount);

    public void SetLevel(int value)
    {
        repository.SetLevel(DefinitionId, value);
        OnChanged?.Invoke();
    }

    public bool CanLevelUp(bool useCoin) => !IsMaxLevel() && ShardsLevelUpCost.IsAffordable() && (!useCoin || CanPayCoins);

    /// <summary>
    /// Jokers are offered only while shards alone do not suffice, and must cover the whole gap:
    /// with 20 needed and 12 held, 8 jokers. Without a jokers service the comparison is with null
    /// and gives false.
    /// </summary>
    public bool CanLevelUpWithJokers() => !IsMaxLevel() && !CanLevelUp(useCoin: false) && CanPayCoins
        && Joker is { } type && jokers?.GetAmount(type) >= GetShardsRequiredForLevelUp(Level) - ShardsAmount;

    public void TryLevelUp(Action<PurchaseResult>? callback, EAnalyticsPlacementType trackedPlacementType)
    {
        // Both costs are taken once, before anything is paid, so the two payments belong to the
        // same level.
        var (_, shardsCost, coinsCost) = GetCosts();
        // Both costs are checked before the first is paid. Shards are tried only after the coins
        // succeed, and the level rises only after the shards do.
        if (!CanLevelUp(useCoin: true)) Refuse();
        else Pay(coinsCost, () => Pay(shardsCost, LevelUp));

        void Pay(Cost? cost, Action then)
        {
            if (cost == null) then();
            else cost.TryPurchase(result => (result.HasSucceeded ? then : Refuse)(), trackedPlacementType);
        }

        void Refuse() => callback?.Invoke(new PurchaseResult(EPurchaseResult.Failure, "Can't purchase yet"));

        void LevelUp()
        {
            // The level is stored first, so analytics, OnUpgraded handlers and the callback all
            // see the new one.
            SetLevel(Level + 1);
            cardAnalytics.TrackCardUpgraded(this);
            OnUpgraded?.Invoke();
            callback?.Invoke(new PurchaseResult(EPurchaseResult.Success));
        }
    }

    void SetShards(long amount)
    {
        repository.SetShardsAmount(DefinitionId, (int)Math.Clamp(amount, 0, int.MaxValue));
        // Comes after the save, so that affordability is judged by the new amount. With no costs
        // made yet there is none to notify.
        _costs?.Shards.NotifyIfAffordableHasChanged();
        OnChanged?.Invoke();
    }

    (int Level, Cost Shards, Cost? Coins) GetCosts()
    {
        // A level other than the kept one makes new cost objects, so callers should ask again
        // after a level change and not hold on to old ones.
        if (_costs is { } known && known.Level == Level) return known;

        var coinsPrice = GetCoinsRequiredForLevelUp(Level);
        var shards = new CardUpgradeCost(this, GetShardsRequiredForLevelUp(Level), analytics);
        _costs = (Level, shards, coinsPrice < 1 ? null : coins.CreateCost(coinsPrice));
        return _costs.Value;
    }

    /// <summary>A level beyond the list's end has its last entry.</summary>
    static T At<T>(IReadOnlyList<T> perLevel, int level) where T : INumber<T> =>
        perLevel.Count == 0 ? T.Zero : perLevel[Math.Clamp(level, 0, perLevel.Count - 1)];
}
