/*
 * Chooses the cards of a pack, how many shards each brings, and the coins that go with them. For
 * each pick, Roll first decides between shared and unique cards, then draws a card from the few
 * with the fewest shards. Both steps report the drop to the packs service, whose streaks lower the
 * weight of similar picks later on, so the order and number of these calls affect the following
 * rolls. GetCoinBounds repeats the amount and coin rules without dice for the odds display.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Guild;
using Brimvale.Common.RewardPacks;

namespace Brimvale.Features.RewardPacks;

/// <summary>Rolls the cards of a pack and their coins. It favours cards that lag behind, and avoids repeating itself.</summary>
public sealed class PackCardRoll(ICardUpgradeService cards, IRewardPacksService packs, RewardPacksConfig config, IHeroDecksService decks,
    IGuildPerksService guildPerks, IRewardsService rewards, IRandom random, ILog log)
{
    /// <summary>
    /// Each level of lead multiplies the shared weight by this and divides the unique weight by it,
    /// so the odds between them shift by 2.25.
    /// </summary>
    const float MacroFactor = 1.5f;
    /// <summary>
    /// Ten levels of a shared card count as much as one of a unique card.
    /// </summary>
    const float SharedToUniqueLevelRatio = 10;
    /// <summary>
    /// Each step of a streak cuts the weight to 0.4 of what it was; two steps leave 0.16.
    /// </summary>
    const float CardStreakFactor = 0.4f;

    /// <summary>The shards, then the coins.</summary>
    public List<IReward> Roll(List<CardRewardInfo> table, CardDuplicateBoostData? boost)
    {
        var row = RowOf(table);
        List<IReward> rolled = [];
        Dictionary<ICardUpgradeServiceItem, int> given = [];
        var coins = 0;
        // The upper end of the range is exclusive, hence the + 1.
        for (var picks = random.Range(row.MinPickedCardType, row.MaxPickedCardType + 1); picks > 0; picks--)
        {
            var unique = RollUniqueness();
            // No card to draw ends the whole roll, not just this pick.
            if (RollCardForRarity(unique) is not { } card) break;

            var amount = GetCardDropAmount(card, packs.GetDropAmountRatioForLevel(card.Level, BoostOf(boost, unique), unique));
            // Coins are paid only for shards that the card can still use, counting earlier picks
            // of this pack. If 10 are missing and two picks bring 7 each, the first pays for 7 and
            // the second for 3, while both rewards keep their 7 shards.
            var useful = Math.Clamp(card.GetMissingShardsForMaxLevel() - given.GetValueOrDefault(card), 0, amount);
            given[card] = given.GetValueOrDefault(card) + useful;
            coins += packs.GetCoinPerDuplicate(card.Level, unique) * useful;
            rolled.Add(rewards.CreateSpecificCardUpgradeReward(card.CardDefinition, amount));
        }

        // The pack that brings the last few shards is worth no less than those after it.
        if (coins == 0 || TakesTheLast(given)) coins += random.Range(config.MinCoinsWhenMaxedOut, config.MaxCoinsWhenMaxedOut);
        // Comes last, so that the perk also raises the coins for maxed-out cards.
        coins = WithGuildPerk(coins);
        if (coins > 0) rolled.Add(rewards.CreateCoinsReward(coins));
        return rolled;
    }

    /// <summary>The row of a card table that holds for the player's collection.</summary>
    public CardRewardInfo RowOf(List<CardRewardInfo> table)
    {
        // Needs a table in rising order of Index that is not empty. With rows at 1, 5 and 10 and 7
        // cards unlocked, the row at 5 holds; below the first index the first row does.
        var unlocked = cards.GetUnlockedItems().Count;
        return table.FindLast(row => row.Index <= unlocked) ?? table[0];
    }

    /// <summary>The fewest and the most coins that <see cref="Roll"/> gives, unless it fills a card twice over, or the last one.</summary>
    public IntRange GetCoinBounds(List<CardRewardInfo> table, CardDuplicateBoostData? boost)
    {
        var row = RowOf(table);
        // Has the coins at the lowest and the highest ratio for each card that could be drawn now.
        // With 20 to 50 coins a pick and 2 to 4 picks, the bounds are 40 and 200 before the perk.
        List<int> perPick = [.. CoinsPerPick(unique: false), .. CoinsPerPick(unique: true)];
        // The roll leaves out its upper end, so the most it can give is one less.
        var maxedOut = new IntRange(config.MinCoinsWhenMaxedOut, Math.Max(config.MaxCoinsWhenMaxedOut - 1, config.MinCoinsWhenMaxedOut));
        var (min, max) = row.MaxPickedCardType < 1 || perPick.TrueForAll(coins => coins == 0)
            ? maxedOut
            : new IntRange(perPick.Min() * Math.Max(row.MinPickedCardType, 1), perPick.Max() * row.MaxPickedCardType);
        return new IntRange(WithGuildPerk(min), WithGuildPerk(max));

        IEnumerable<int> CoinsPerPick(bool unique) => GetCandidates(unique).SelectMany(card =>
        {
            var (least, most) = packs.GetDropAmountRatioBounds(card.Level, BoostOf(boost, unique), unique);
            return new[] { least, most }.Select(ratio => GetCardDropAmount(card, ratio) * packs.GetCoinPerDuplicate(card.Level, unique));
        });
    }

    public bool HasCandidates() => GetCandidates(unique: false).Count > 0 || GetCandidates(unique: true).Count > 0;

    /// <summary>
    /// True if this pack fills up every lootable card, and also when there are none left to fill.
    /// </summary>
    bool TakesTheLast(Dictionary<ICardUpgradeServiceItem, int> given) => GetLootable(unique: false).Concat(GetLootable(unique: true))
        .All(card => given.GetValueOrDefault(card) >= card.GetMissingShardsForMaxLevel());

    static int BoostOf(CardDuplicateBoostData? boost, bool unique) => (unique ? boost?.UniqueCardBoost : boost?.SharedCardBoost) ?? 0;

    /// <summary>
    /// A share of the next level's cost, without the fraction: 0.25 of 50 is 12. The cap on missing
    /// shards comes after the minimum of one, so a full card gets 0.
    /// </summary>
    static int GetCardDropAmount(ICardUpgradeServiceItem card, float ratio) =>
        Math.Min(Math.Max(1, (int)(ratio * (int)card.ShardsLevelUpCost.GetRequiredAmount())), card.GetMissingShardsForMaxLevel());

    /// <summary>The level that the card would reach with the shards that it holds.</summary>
    static int GetPotentialLevel(ICardUpgradeServiceItem card)
    {
        // Spends the shards level by level: from level 3 with 25 shards and costs of 10, 12 and
        // 20, it reaches level 5 with 3 left. A cost below 1 ends the climb.
        var (level, shards) = (card.Level, card.ShardsAmount);
        while (level < card.GetMaxLevel() && card.GetShardsRequiredForLevelUp(level) is >= 1 and var cost && cost <= shards)
        {
            shards -= cost;
            level++;
        }
        return level;
    }

    /// <summary>
    /// The perk is a percentage on top, so 100 doubles the coins. Zero or less changes nothing.
    /// </summary>
    int WithGuildPerk(int coins) => guildPerks.GetCurrentCumulativePerkValue(GuildPerkType.GoldFromPacks) is > 0 and var percent
        ? (int)MathF.Round((percent / 100 + 1) * coins)
        : coins;

    List<ICardUpgradeServiceItem> GetLootable(bool unique) =>
        unique ? cards.GetLootableHeroItems(ECardUpgradePoolScope.CoreOnly) : cards.GetLootableSharedItems(ECardUpgradePoolScope.CoreOnly);

    List<ICardUpgradeServiceItem> GetCandidates(bool unique) => [.. GetLootable(unique).OrderBy(card => card.ShardsAmount)
        .Take(unique ? config.UniqueCardCandidateCount : config.SharedCardCandidateCount)];

    // Asks the pool from which the card is then taken: the league's cards would promise a pick that never comes.
    bool RollUniqueness()
    {
        var (shared, own) = (GetLootable(unique: false), GetLootable(unique: true));
        // With nothing to loot on either side, no drop is registered. With only one side left,
        // that side is taken without a draw.
        if (shared.Count == 0 && own.Count == 0) return false;
        if (shared.Count == 0 || own.Count == 0) return Register(unique: own.Count > 0);

        // Says how far unique cards are ahead, plus one. Averages of 3 for unique and 20 for
        // shared give 3 - 2 + 1 = 2, which makes shared cards 2.25 times heavier and unique ones
        // lighter by as much.
        var lead = (float)(own.Average(GetPotentialLevel) - shared.Average(GetPotentialLevel) / SharedToUniqueLevelRatio + 1);
        var sharedWeight = packs.SharedCardDropChance * MathF.Pow(MacroFactor, lead)
            * MathF.Pow(packs.SharedStreakFactor, packs.GetDropStreakPerCardType(isUnique: false));
        var uniqueWeight = packs.UniqueCardDropChance * MathF.Pow(MacroFactor, -lead)
            * MathF.Pow(packs.UniqueStreakFactor, packs.GetDropStreakPerCardType(isUnique: true));
        var (draw, total) = (random.Value(), sharedWeight + uniqueWeight);
        // Weights that are both zero cannot share out the draw, so the plain chance for a unique
        // card decides.
        return total > 0 ? Register(draw * total > sharedWeight) : draw < packs.UniqueCardDropChance;

        bool Register(bool unique)
        {
            packs.RegisterRarityDrop(unique);
            return unique;
        }
    }

    ICardUpgradeServiceItem? RollCardForRarity(bool unique)
    {
        var candidates = GetCandidates(unique);
        if (candidates.Count == 0)
        {
            log.Warning(GetLootable(unique).Count == 0 ? $"No lootable items for {(unique ? "Unique" : "Shared")}." : "No items found");
            return null;
        }

        // Low levels and short streaks weigh more. Level 1 without a streak has 1/2, level 3 after
        // one repeat has 0.4/4 = 0.1, so the first is five times as likely. Unique cards go by the
        // streak of their hero, shared ones by that of their color.
        var weights = candidates.ToDictionary(card => card,
            card => MathF.Pow(CardStreakFactor, unique ? GetHeroStreak(card) : packs.GetDropStreakPerColor(ColorOf(card)))
                / (GetPotentialLevel(card) + 1));
        var picked = random.PickWeighted(candidates, card => weights[card]);
        RegisterCardDrop(picked, unique);
        return picked;
    }

    /// <summary>
    /// What the streaks call a color is the id of the card's rarity.
    /// </summary>
    static string ColorOf(ICardUpgradeServiceItem card) => card.CardDefinition.GetRarityData().GetDefinitionId();

    int GetHeroStreak(ICardUpgradeServiceItem card)
    {
        var heroes = decks.GetHeroesUsingSkill(card.CardDefinition);
        if (heroes.Count > 1) log.Warning("Card should not be unique");
        // Only a card with exactly one hero has a streak; otherwise 0 leaves its weight as it is.
        return heroes is [var hero] ? packs.GetDropStreakPerHero(hero.GetDefinitionId()) : 0;
    }

    /// <summary>
    /// Hero and color are registered together or not at all. A shared card used by several heroes
    /// counts for the first of them.
    /// </summary>
    void RegisterCardDrop(ICardUpgradeServiceItem card, bool unique)
    {
        var heroes = decks.GetHeroesUsingSkill(card.CardDefinition);
        if (unique && heroes.Count > 1) log.Warning("Card should not be unique while belonging to multiple heroes");
        else if (heroes.Count == 0) log.Warning("Card do not belong to any hero, don't register its drop");
        else
        {
            packs.RegisterHeroDrop(heroes[0].GetDefinitionId());
            packs.RegisterColorDrop(ColorOf(card));
        }
    }
}
