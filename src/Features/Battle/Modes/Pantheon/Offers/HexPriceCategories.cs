using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What a card costs in the eyes of somebody with a certain energy.</summary>
enum HexPriceCategory { Cheap = 0, Middle = 1, Expensive = 2 }

/// <summary>Draws cards so that cheap and dear ones come equally often, however many there are of each.</summary>
sealed class HexPriceCategories(IRandom random)
{
    public static HexPriceCategory Of(int price, int energy) =>
        price <= GetCheapUpperBound(energy) ? HexPriceCategory.Cheap
        : price >= GetExpensiveLowerBound(energy) ? HexPriceCategory.Expensive
        : HexPriceCategory.Middle;

    /// <summary>With little energy a card is either cheap or dear.</summary>
    public static bool HasMiddle(int energy) => GetCheapUpperBound(energy) + 1 < GetExpensiveLowerBound(energy);

    public ISkillCardDefinition? Pick(List<ISkillCardDefinition> candidates, Func<ISkillCardDefinition, int> priceOf, int energy)
    {
        if (candidates.Count == 0) return null;

        var groups = candidates.ToLookup(card => Of(priceOf(card), energy));
        (HexPriceCategory, float)[] weights = HasMiddle(energy)
            ? [(HexPriceCategory.Cheap, 0.4f), (HexPriceCategory.Expensive, 0.4f), (HexPriceCategory.Middle, 0.2f)]
            : [(HexPriceCategory.Cheap, 0.5f), (HexPriceCategory.Expensive, 0.5f)];
        return random.Pick([.. groups[Spin([.. weights.Where(weight => groups.Contains(weight.Item1))])]]);
    }

    /// <summary>One of the entries, by their weights.</summary>
    public T Spin<T>(List<(T Value, float Weight)> entries)
    {
        var rest = random.Value() * entries.Sum(entry => entry.Weight);
        foreach (var (value, weight) in entries)
        {
            rest -= weight;
            if (rest <= 0) return value;
        }

        return entries[^1].Value;
    }

    static int GetCheapUpperBound(int energy) => (int)MathF.Floor(energy / 3f);

    static int GetExpensiveLowerBound(int energy) => (int)MathF.Floor(energy * 2f / 3f);
}
