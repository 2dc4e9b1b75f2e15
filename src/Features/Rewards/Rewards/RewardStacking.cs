namespace Brimvale.Features.Rewards;

static class RewardStacking
{
    /// <summary>Merges each counted item into the first one that accepts it.</summary>
    public static void Stack<T>(List<T> items, Func<T, IRewardInfo> infoOf)
    {
        for (var first = 0; first < items.Count; first++)
        {
            if (infoOf(items[first]) is not IAmountRewardInfo stack) continue;
            for (var later = first + 1; later < items.Count; later++)
            {
                if (stack.TryStackWith(infoOf(items[later]) as IAmountRewardInfo)) items.RemoveAt(later--);
            }
        }
    }
}
