namespace Brimvale.Engine;

public static class WeightedPicks
{
    /// <summary>Without any weight, all are equally likely.</summary>
    public static T PickWeighted<T>(this IRandom random, IReadOnlyList<T> items, Func<T, float> weightOf) where T : class
    {
        var total = items.Sum(weightOf);
        return total > 0 ? FirstReaching(items, weightOf, random.Value() * total) ?? items[^1] : random.Pick(items);
    }

    /// <summary>The item at which the running sum of the weights reaches the draw, if it does.</summary>
    public static T? FirstReaching<T>(IEnumerable<T> items, Func<T, float> weightOf, float draw) where T : class
    {
        var sum = 0f;
        return items.FirstOrDefault(item => (sum += weightOf(item)) >= draw);
    }
}
