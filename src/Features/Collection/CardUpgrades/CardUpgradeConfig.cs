/*
 * Holds the upgrade tables, with star levels, shard and coin costs and blue star gains, for each
 * rarity and for hero cards, plus blue star overrides for single cards. GetConfigData picks the
 * table for a card, and OnLoaded rejects a definition with the wrong number of rarity tables.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Jokers;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradeConfig : Definition, ICardUpgradeConfig
{
    /// <summary>One table a rarity, from common to ultimate.</summary>
    List<CardUpgradeConfigData> _rarityCardsConfigs = [];

    CardUpgradeConfigData _heroCardConfigs = new();
    List<CardUpgradeOverride> _cardUpgradeOverrides = [];

    public IReadOnlyList<ICardUpgradeOverride> CardOverrides => _cardUpgradeOverrides;

    /// <summary>
    /// A hero's ultimate card uses the ultimate rarity's table, while a hero's other cards share
    /// one table whatever their rarity. The numeric value of the rarity is the list index, so the
    /// tables have to stand in the order of the enum.
    /// </summary>
    public ICardUpgradeConfigData GetConfigData(bool isHeroCard, SkillRarityType rarity) =>
        isHeroCard && rarity != SkillRarityType.Ultimate ? _heroCardConfigs : _rarityCardsConfigs[(int)rarity];

    protected override void OnLoaded()
    {
        // Fails at load rather than later, when GetConfigData would index past the end of a short
        // list.
        if (_rarityCardsConfigs.Count != Enum.GetValues<SkillRarityType>().Length)
            throw new InvalidDataException("every rarity needs its table");
    }

    public sealed class CardUpgradeConfigData : ICardUpgradeConfigData
    {
        List<int> _starLevels = [];
        List<int> _shardsCostPerLevel = [];
        List<long> _coinsCostPerLevel = [];
        List<int> _blueStarsGainPerLevel = [];
        bool _canUseJoker;
        JokerType _jokerType;

        public int MaxLevel { get; set; }
        public IReadOnlyList<int> StarLevels => _starLevels;
        public IReadOnlyList<int> ShardsCostPerLevel => _shardsCostPerLevel;
        public IReadOnlyList<long> CoinsCostPerLevel => _coinsCostPerLevel;
        public IReadOnlyList<int> BlueStarsGainPerLevel => _blueStarsGainPerLevel;
        public bool CanUseJoker => _canUseJoker;
        public JokerType JokerType => _jokerType;
    }

    public sealed class CardUpgradeOverride : ICardUpgradeOverride
    {
        SkillBase? _cardReference;

        /// <summary>The level that the card leaves.</summary>
        int _level;

        int _blueStarsOverride;

        /// <summary>
        /// An override without a card gives an empty id instead of failing on null.
        /// </summary>
        public string CardDefinitionId => _cardReference?.Id ?? "";
        public int Level => _level;
        public int BlueStarsOverride => _blueStarsOverride;
    }
}
