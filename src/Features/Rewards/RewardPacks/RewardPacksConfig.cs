using Brimvale.Common.Gear;
using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.RewardPacks;

/// <summary>The rules by which every card pack is rolled. Those named NewDecks hold while the new decks are on.</summary>
public sealed class RewardPacksConfig : Definition
{
    RewardPackDefinitionProvider _rewardPackDefinitionsProvider;
    List<RewardPackConfig> _rewardPacksConfig = [];

    /// <summary>One pick, in percent of what the card's next level costs, the upper end excluded; the first entry is level 1.</summary>
    List<IntRange> _commonCardDropAmountsRangeForLevels = [], _uniqueCardDropAmountsRangeForLevels = [],
        _commonCardDropAmountsRangeForLevelsNewDecks = [], _uniqueCardDropAmountsRangeForLevelsNewDecks = [];

    /// <summary>The coins that come with each shard; the first entry is level 0.</summary>
    List<int> _commonCoinPerDuplicateForLevels = [], _uniqueCoinPerDuplicateForLevels = [],
        _commonCoinPerDuplicateForLevelsNewDecks = [], _uniqueCoinPerDuplicateForLevelsNewDecks = [];

    int _fallbackDiamondMinAmount, _fallbackDiamondMaxAmount;

    /// <summary>By rising gear level.</summary>
    List<GearRarityProbData> _gearRarities = [];

    public RewardPackDefinitionProvider DefinitionProvider => _rewardPackDefinitionsProvider;

    /// <summary>A pick is made among so many cards, those with the fewest shards.</summary>
    public int SharedCardCandidateCount { get; init; } = 33;

    public int UniqueCardCandidateCount { get; init; } = 10;
    public float SharedDropChance { get; init; } = 0.75f;
    public float UniqueDropChance { get; init; } = 0.25f;
    public float SharedDropChanceNewDecks { get; init; } = 1.5f;
    public float UniqueDropChanceNewDecks { get; init; } = 0.8f;

    /// <summary>What is left of the chance after each such pick in a row.</summary>
    public float SharedStreakFactor { get; init; } = 0.1f;

    public float UniqueStreakFactor { get; init; } = 0.2f;
    public float SharedStreakFactorNewDecks { get; init; } = 0.15f;
    public float UniqueStreakFactorNewDecks { get; init; } = 0.25f;

    /// <summary>The coins of a pack without a useful shard, the upper end excluded.</summary>
    public int MinCoinsWhenMaxedOut { get; init; }

    public int MaxCoinsWhenMaxedOut { get; init; }

    public RewardPackConfig? GetPackConfig(string packId) => _rewardPacksConfig.Find(pack => pack.PackId == packId);

    public (List<IntRange> Ranges, List<int> Coins) GetCardDropTable(bool unique, bool newDecks) => (unique, newDecks) switch
    {
        (false, false) => (_commonCardDropAmountsRangeForLevels, _commonCoinPerDuplicateForLevels),
        (true, false) => (_uniqueCardDropAmountsRangeForLevels, _uniqueCoinPerDuplicateForLevels),
        (false, true) => (_commonCardDropAmountsRangeForLevelsNewDecks, _commonCoinPerDuplicateForLevelsNewDecks),
        (true, true) => (_uniqueCardDropAmountsRangeForLevelsNewDecks, _uniqueCoinPerDuplicateForLevelsNewDecks),
    };

    /// <summary>For designers: takes one of the four tables from the balance sheet.</summary>
    public void ParseCardDropCsv(string sheet, bool unique, bool newDecks, ILog log)
    {
        var (ranges, coins) = GetCardDropTable(unique, newDecks);
        CardDropSheet.Read(sheet, ranges, coins, log);
    }

    public int GetFallBackRewardAmount(IRandom random) => random.Range(_fallbackDiamondMinAmount, _fallbackDiamondMaxAmount + 1);

    /// <summary>Gear below the first bracket's level counts as in it.</summary>
    public IGearRarityDefinition? GetRandomGearRarityDefinition(float gearLevel, IRandom random)
    {
        var bracket = _gearRarities.TakeWhile(entry => entry.MinGearLevel <= gearLevel).LastOrDefault() ?? _gearRarities.FirstOrDefault();
        return bracket is { Rarities.Count: > 0 } ? random.PickWeighted(bracket.Rarities, row => row.Probability).RarityDefinition : null;
    }

    public sealed class RewardPackConfig : IRewardPackConfig
    {
        List<CardRewardInfo> _cardRewardDropInfos = [];

        public string PackId { get; init; } = "";
        public int Price { get; init; }
        public IReadOnlyList<CardRewardInfo> CardRewardDropInfos => _cardRewardDropInfos;
    }

    public sealed class GearRarityProbData
    {
        public int MinGearLevel;
        public List<GearRarityItemProbData> Rarities = [];
    }

    public sealed class GearRarityItemProbData
    {
        public IGearRarityDefinition RarityDefinition;
        public float Probability;
    }
}
