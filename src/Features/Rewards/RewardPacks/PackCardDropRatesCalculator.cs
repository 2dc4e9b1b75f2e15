/*
 * Builds the list of odds for a pack from the tiers that it may end up as. The public overloads
 * bring a definition, a reward or a source down to a list of tiers. Calculate turns these into
 * final outcomes with their chances, and then gathers the rows for cards, coins and bonus items.
 * The numbers come from the same PackCardRoll and PackBonusRoll that roll the contents, so they
 * depend on the player's current collection.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.RewardPacks;

namespace Brimvale.Features.RewardPacks;

/// <summary>One line of a pack's odds. For cards it is the chance of at least so many.</summary>
public sealed record PackCardDropRateItem(ERewardType RewardType, float NumericProbability, string AmountRange)
{
    public string Probability => PackCardDropRatesCalculator.FormatProbability(NumericProbability);
}

/// <summary>Works out what a closed pack may hold for this player, counting in the better packs that it may become.</summary>
public sealed class PackCardDropRatesCalculator(PackCardRoll cards, PackBonusRoll bonuses, GameConfig gameConfig)
{
    public List<PackCardDropRateItem> CalculateDropRates(PackCardRewardDefinition? packDefinition) =>
        Calculate(packDefinition?.BuildUpgradeChainSnapshot(gameConfig).BonusTiers ?? []);

    /// <summary>
    /// A pack without upgrade tiers counts as a single tier that is certain.
    /// </summary>
    public List<PackCardDropRateItem> CalculateDropRates(PackCardRewardData? packRewardData) => Calculate(packRewardData switch
    {
        null => [],
        { MaxUpgradeContent.BonusTiers: { Count: > 0 } tiers } => tiers,
        var pack => [new BonusTierSnapshot(pack.BonusItemData, 1, pack.Infos, pack.CardDuplicateBoostData)],
    });

    public List<PackCardDropRateItem> CalculateDropRates(PackCardDropRatesSource source) =>
        source.PackDefinition != null ? CalculateDropRates(source.PackDefinition) : CalculateDropRates(source.PackRewardData);

    /// <summary>
    /// Small chances get more decimals: 0.004 reads 0.40%, 0.056 reads 5.6% and 0.43 reads 43%.
    /// </summary>
    public static string FormatProbability(float probability) =>
        (probability * 100) switch { < 1 and var v => $"{v:F2}%", < 10 and var v => $"{v:F1}%", var v => $"{v:F0}%" };

    public static string FormatAmountRange(int min, int max) => min == max ? $"x{min}" : $"x{min}-{max}";

    /// <summary>The chance of at least that amount, when all from the least to the most are equally likely.</summary>
    public static float CalculateCardAmountProbability(int amount, int minAmount, int maxAmount) =>
        amount <= minAmount ? 1 : amount > maxAmount ? 0 : (float)(maxAmount - amount + 1) / (maxAmount - minAmount + 1);

    static string Span(IEnumerable<IntRange> ranges) => FormatAmountRange(ranges.Min(range => range.Min), ranges.Max(range => range.Max));

    List<PackCardDropRateItem> Calculate(List<BonusTierSnapshot> tiers)
    {
        // Each tier needs at least one row of cards, as RowOf falls back to the first one.
        if (tiers.Count == 0 || tiers.Exists(tier => tier.Infos.Count == 0)) return [];
        // Each tier holds the chance of getting at least that far, so the chance of ending there
        // is its own less that of the next: 1, 0.3 and 0.1 become 0.7, 0.2 and 0.1. This relies on
        // the tiers running from the lowest up. Tiers where no pack ends are dropped, so that they
        // don't widen the ranges.
        var outcomes = tiers
            .Zip([.. tiers.Skip(1).Select(tier => tier.CumulativeProbability), 0])
            .Select(step => new Outcome(step.First, step.First.CumulativeProbability - step.Second))
            .Where(outcome => outcome.Chance > 0).ToList();
        var coins = Span([.. outcomes.Select(outcome => cards.GetCoinBounds(outcome.Pack.Infos, outcome.Pack.CardDuplicateBoostData))]);

        List<PackCardDropRateItem> rows = [.. CardRows(outcomes), new(ERewardType.Coins, 1, coins), .. BonusRows(outcomes)];
        // Rounding keeps tiny float differences from reordering equal chances. The sort is stable,
        // so ties stay in the order cards, coins, bonuses.
        return [.. rows.OrderByDescending(row => MathF.Round(row.NumericProbability, 5))];
    }

    IEnumerable<PackCardDropRateItem> CardRows(List<Outcome> outcomes)
    {
        if (!cards.HasCandidates()) yield break;
        var counts = outcomes.ConvertAll(outcome => (Row: cards.RowOf(outcome.Pack.Infos), outcome.Chance));
        // Starts at 1, since a row for at least zero cards would say nothing.
        var least = Math.Max(1, counts.Min(count => count.Row.MinPickedCardType));
        var most = counts.Max(count => Math.Max(count.Row.MinPickedCardType, count.Row.MaxPickedCardType));
        for (var amount = least; amount <= most; amount++)
        {
            // Weighs each outcome's chance of that many cards. With 0.7 for a pack of 2 to 4 and
            // 0.3 for one of 3 to 5, at least 4 cards come with 0.7 * 1/3 + 0.3 * 2/3, about 0.43.
            var chance = counts.Sum(count =>
                count.Chance * CalculateCardAmountProbability(amount, count.Row.MinPickedCardType, count.Row.MaxPickedCardType));
            yield return new(ERewardType.SpecificCardUpgradeShard, Math.Min(chance, 1), FormatAmountRange(amount, amount));
        }
    }

    /// <summary>
    /// Adds up a kind's chances over the outcomes and joins its amounts into one span. Kinds that
    /// the player cannot get yet are left out.
    /// </summary>
    IEnumerable<PackCardDropRateItem> BonusRows(List<Outcome> outcomes) =>
        from outcome in outcomes
        let bonus = outcome.Pack.BonusItemData
        where bonus is { ItemSlots: > 0 }
        from item in bonus.Items
        where item.Probability > 0 && bonuses.CanGive(item.RewardType)
        group (Chance: outcome.Chance * PackBonusRoll.GetChance(bonus, item.RewardType), Amounts: bonuses.GetAmountBounds(bonus, item))
            by item.RewardType into kind
        select new PackCardDropRateItem(kind.Key, Math.Min(kind.Sum(drop => drop.Chance), 1), Span(kind.Select(drop => drop.Amounts)));

    sealed record Outcome(BonusTierSnapshot Pack, float Chance);
}
