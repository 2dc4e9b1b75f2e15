/*
 * Turns a designer's card pack into a reward whose upgrade is already rolled, and gathers the
 * chances and contents from which its odds are worked out. GetReward and BuildUpgradeChainSnapshot
 * both use the chain from GetUpgradeChain, where a pack's position is its number of steps up. The
 * roll uses this pack's own upgrade entries alone; the later packs of the chain lend their
 * content, not their rolls.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.RewardPacks;

public sealed class PackUpgradeData
{
    /// <summary>
    /// Null makes RollUpgrade pass over the entry without drawing a number.
    /// </summary>
    public PackCardRewardDefinition? Upgrade;
    public float Probability;
}

/// <summary>One kind of card pack: its price, what it holds, and the better packs that it may turn into.</summary>
public sealed class PackCardRewardDefinition : RewardDefinition
{
    const string GuaranteedColumn = "Guaranteed Unique Hero Card";

    RewardPackDefinition _rewardPackDefinition;
    int _price;

    /// <summary>Each is tried in turn, and the first that succeeds counts. Entry 1 is always the next better pack.</summary>
    List<PackUpgradeData> _upgrades = [];

    /// <summary>How many cards it holds, by the number of cards that the player has.</summary>
    List<CardRewardInfo> _rewardInfos = [], _rewardInfosNewDeck = [];

    CardDuplicateBoostData? _cardDuplicateBoostData;
    BonusItemData? _bonusItemProbabilityData;

    public RewardPackDefinition RewardPackDefinition => _rewardPackDefinition;
    public int Price => _price;
    public IReadOnlyList<PackUpgradeData> Upgrades => _upgrades;
    public CardDuplicateBoostData? CardDuplicateBoostData => _cardDuplicateBoostData;
    public BonusItemData? BonusItemProbabilityData => _bonusItemProbabilityData;

    string PackId => _rewardPackDefinition.GetDefinitionId();

    /// <summary>
    /// An iterator: nothing is rolled until the result is enumerated, and enumerating it again
    /// rolls again.
    /// </summary>
    public override IEnumerable<IReward> GetReward(Container container)
    {
        var config = container.Resolve<GameConfig>();
        var taps = container.Resolve<IPurpleStarsConfig>().PackUpgradeTapAmount;
        var chain = GetUpgradeChain();
        // A rolled pack outside the chain has index -1 and ends as step 0, this pack; a step
        // beyond the taps is cut to the last tap.
        var steps = Math.Clamp(chain.IndexOf(RollUpgrade(container.Resolve<IRandom>())), 0, taps);
        var final = chain[steps];
        // One look before the first tap and one after each: 3 taps and 1 step give A, B, B, B.
        List<string> history = _upgrades.Count == 0
            ? [PackId]
            : [.. Enumerable.Range(0, taps + 1).Select(tap => chain[Math.Min(tap, steps)].PackId)];

        yield return container.Resolve<IRewardsService>().CreateRewardPackCardReward(final.PackId, PackId, history, final._price,
            final.GetRewardInfos(config.NewDecksConfig.IsEnabled), final._cardDuplicateBoostData, final._bonusItemProbabilityData,
            BuildUpgradeChainSnapshot(config));
    }

    public List<CardRewardInfo> GetRewardInfos(bool useNewDeck) =>
        useNewDeck && _rewardInfosNewDeck.Count > 0 ? _rewardInfosNewDeck : _rewardInfos;

    /// <summary>The kinds that it can give.</summary>
    public List<ERewardType> GetRewardTypes(bool useNewDeck)
    {
        List<ERewardType> kinds = [];
        if (GetRewardInfos(useNewDeck).Count > 0) kinds.Add(ERewardType.SpecificCardUpgradeShard);
        // These coins stand for duplicate cards, so a pack without a card table doesn't list them.
        if (kinds.Count > 0 && _cardDuplicateBoostData != null) kinds.Add(ERewardType.Coins);
        var bonuses = (_bonusItemProbabilityData?.Items ?? []).Where(item => item is { Probability: > 0, AmountBase: >= 1 });
        return [.. kinds.Union(bonuses.Select(item => item.RewardType))];
    }

    /// <summary>
    /// Each entry draws its own number and the first success ends the search, so the order of the
    /// entries changes the odds.
    /// </summary>
    public PackCardRewardDefinition RollUpgrade(IRandom random) =>
        _upgrades.Find(entry => entry.Upgrade != null && entry.Probability >= random.Value())?.Upgrade ?? this;

    /// <summary>This pack and each better one that it can become, with the chance of coming at least so far.</summary>
    public PackContentSnapshot BuildUpgradeChainSnapshot(GameConfig config)
    {
        var chain = GetUpgradeChain();
        var chances = new float[chain.Count];
        // The chance that no earlier entry has succeeded. With entries of 0.1 and 0.5, the second
        // counts 0.9 * 0.5 = 0.45.
        var undecided = 1f;
        foreach (var entry in _upgrades.Where(entry => entry.Upgrade != null))
        {
            // A pack outside the chain counts towards step 0, as it does in GetReward.
            chances[Math.Max(chain.IndexOf(entry.Upgrade!), 0)] += undecided * entry.Probability;
            undecided *= 1 - entry.Probability;
        }

        // Step 0 is certain, and each later step adds up its own chance and those above it: 0.45
        // for step 1 and 0.1 for step 2 give 0.55 and 0.1.
        var tiers = chain
            .Select((pack, step) => new BonusTierSnapshot(pack._bonusItemProbabilityData, step == 0 ? 1 : chances.Skip(step).Sum(),
                pack.GetRewardInfos(config.NewDecksConfig.IsEnabled), pack._cardDuplicateBoostData))
            .Where(tier => tier.CumulativeProbability > 0).ToList();
        // As long as no probability lies outside 0 to 1, the sums never rise along the chain. The
        // filter then cuts only its tail, and the last tier's index is still its place in the
        // chain.
        return new PackContentSnapshot(chain[tiers.Count - 1].PackId, tiers[^1].Infos, _cardDuplicateBoostData, tiers);
    }

    /// <summary>For designers: takes the card table from the balance sheet.</summary>
    public void ParseRewardsCsv(string sheet, ILog log) => _rewardInfos = ParseRewards(sheet, log);

    public void ParseRewardsNewDeckCsv(string sheet, ILog log) => _rewardInfosNewDeck = ParseRewards(sheet, log);

    protected override void OnLoaded()
    {
        // The new-deck table may stay empty, since GetRewardInfos then falls back to this one.
        if (_rewardInfos.Count == 0) throw new FormatException("_rewardInfos needs at least one row");
    }

    static List<CardRewardInfo> ParseRewards(string sheet, ILog log)
    {
        var (header, rows) = CsvParser.Parse(sheet, log);
        // Without this column the count is 0. A number that can't be parsed throws, which leaves
        // the caller's old table in place.
        if (!header.Contains(GuaranteedColumn)) log.Warning("No guaranteed unique hero card column in this CSV.");
        return [.. rows.Select(row => new CardRewardInfo
        {
            Index = int.Parse(row["Unlocked Card Count"]),
            MinPickedCardType = int.Parse(row["Min Picked Card Type"]),
            MaxPickedCardType = int.Parse(row["Maximum Picked Card Type"]),
            GuaranteedUniqueHeroCard = int.Parse(row.GetValueOrDefault(GuaranteedColumn, "0")),
        })];
    }

    List<PackCardRewardDefinition> GetUpgradeChain()
    {
        // Follows entry 1 from pack to pack and stops at a pack it has already met, or a loop
        // would never end: A to B to A gives A, B.
        List<PackCardRewardDefinition> chain = [this];
        while (chain[^1]._upgrades is [_, { Upgrade: { } next }, ..] && !chain.Contains(next)) chain.Add(next);
        return chain;
    }
}
