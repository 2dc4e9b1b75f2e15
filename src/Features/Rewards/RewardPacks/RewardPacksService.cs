/*
 * Answers what a pack roll needs to know: chances, streak factors, shard amounts, coins and gear
 * rarities from RewardPacksConfig, and streaks from RewardPacksRepository. The new decks' switch
 * decides which set of numbers applies. Asking for a chance or an amount records nothing; the
 * caller reports drops through the Register methods and an opened pack through
 * IncrementTotalOpenedPacks.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Gear;
using Brimvale.Common.RewardPacks;

namespace Brimvale.Features.RewardPacks;

public sealed class RewardPacksService(RewardPacksConfig config, RewardPacksRepository repository, GameConfig gameConfig,
    Lazy<IGearService> gear, IRandom random, ILog log) : IRewardPacksService
{
    /// <summary>
    /// Paired once, when the service is built. A pack without rules in the config still gets an
    /// item, with a null RewardPackConfig.
    /// </summary>
    readonly List<RewardPackServiceItem> _items = [.. config.DefinitionProvider.GetDefinitions()
        .Select(pack => new RewardPackServiceItem(pack, config.GetPackConfig(pack.GetDefinitionId())))];

    public event Action<int>? OnPackOpened;

    public float SharedCardDropChance => NewDecks ? config.SharedDropChanceNewDecks : config.SharedDropChance;
    public float UniqueCardDropChance => NewDecks ? config.UniqueDropChanceNewDecks : config.UniqueDropChance;
    public float SharedStreakFactor => NewDecks ? config.SharedStreakFactorNewDecks : config.SharedStreakFactor;
    public float UniqueStreakFactor => NewDecks ? config.UniqueStreakFactorNewDecks : config.UniqueStreakFactor;

    /// <summary>
    /// Read anew at each call, so a change of the switch applies to the next question without
    /// rebuilding the service.
    /// </summary>
    bool NewDecks => gameConfig.NewDecksConfig.IsEnabled;

    public IRewardPackServiceItem? GetRewardPackServiceItem(string itemId) => _items.Find(item => item.Pack.GetDefinitionId() == itemId);

    public int GetTotalOpenedPacks() => repository.GetTotalOpenedRewardPacks();

    public void IncrementTotalOpenedPacks()
    {
        // Stored before the event is raised, so a handler that asks for the total already sees
        // this pack; the event itself carries the gain, 1.
        repository.SetTotalOpenedRewardPacks(GetTotalOpenedPacks() + 1);
        OnPackOpened?.Invoke(1);
    }

    /// <summary>
    /// The bonus is added in percentage points after the roll. A range of 20 to 41 rolls 20 to 40,
    /// so a bonus of 10 gives 0.3 to 0.5. Without a table the ratio is 0.
    /// </summary>
    public float GetDropAmountRatioForLevel(int level, int bonus, bool isUnique) =>
        RangeAt(level, isUnique) is { } range ? (random.Range(range.Min, range.Max) + bonus) / 100f : 0;

    /// <summary>
    /// The least and greatest results of the roll above, without rolling. The excluded upper end is
    /// why 1 comes off: 20 to 41 with a bonus of 10 gives 0.3 and 0.5. For a range of 20 to 20,
    /// Math.Max keeps the upper bound from falling below the lower.
    /// </summary>
    public (float Min, float Max) GetDropAmountRatioBounds(int level, int bonus, bool isUnique) =>
        RangeAt(level, isUnique) is { } range ? ((range.Min + bonus) / 100f, (Math.Max(range.Max - 1, range.Min) + bonus) / 100f) : default;

    /// <summary>
    /// The level is the index here, as this list starts at level 0. Levels past the end take the
    /// last entry, and an empty list gives 0.
    /// </summary>
    public int GetCoinPerDuplicate(int itemLevel, bool unique) =>
        TableOf(unique).Coins is { Count: > 0 } coins ? coins[Math.Clamp(itemLevel, 0, coins.Count - 1)] : 0;

    /// <summary>
    /// The gear service is fetched through Lazy at the first roll, not while this service is built.
    /// The result is null if the bracket found has no rarities.
    /// </summary>
    public IGearRarityDefinition? GetRandomGearRarityDefinition() =>
        config.GetRandomGearRarityDefinition(gear.Value.GetSlotsAverageLevel(), random);

    public int GetFallBackRewardAmount() => config.GetFallBackRewardAmount(random);
    public int GetDropStreakPerCardType(bool isUnique) => repository.GetCardDropStreak(isUnique);
    public int GetDropStreakPerHero(string heroId) => repository.GetDropStreakPerHero(heroId);
    public int GetDropStreakPerColor(string colorId) => repository.GetDropStreakPerColor(colorId);
    public void RegisterRarityDrop(bool isUnique) => repository.RegisterRarityDrop(isUnique);
    public void RegisterHeroDrop(string heroId) => repository.RegisterHeroDrop(heroId);
    public void RegisterColorDrop(string colorId) => repository.RegisterColorDrop(colorId);

    // Without tables of their own the new decks have the usual ones, or every pick would be one shard.
    (List<IntRange> Ranges, List<int> Coins) TableOf(bool unique) =>
        config.GetCardDropTable(unique, NewDecks && config.GetCardDropTable(unique, newDecks: true).Ranges.Count > 0);

    /// <summary>
    /// Null only for an empty table. Ranges start at level 1, hence the index level - 1: with 10
    /// entries, level 12 logs an error and uses the tenth, while level 0 takes the first unlogged.
    /// </summary>
    IntRange? RangeAt(int level, bool isUnique)
    {
        var ranges = TableOf(isUnique).Ranges;
        if (ranges.Count == 0) return null;
        if (ranges.Count < level) log.Error($"card level {level} is not defined in {(isUnique ? "Unique" : "Common")} range list");
        return ranges[Math.Clamp(level - 1, 0, ranges.Count - 1)];
    }

    sealed record RewardPackServiceItem(IRewardPackDefinition Pack, IRewardPackConfig? RewardPackConfig) : IRewardPackServiceItem
    {
        public IRewardPackDefinition GetRewardPackDefinition() => Pack;
    }
}
