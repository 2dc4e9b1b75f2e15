namespace Brimvale.Features.Rewards;

static class RewardStacking
{
    /// <summary>The sums are records of their own: a claimed letter goes on showing what was in it.</summary>
    public static void Stack(List<IRewardInfo> infos)
    {
        for (var i = 0; i < infos.Count; i++) infos[i] = (infos[i] as RewardData)?.Copy() ?? infos[i];
        Stack(infos, info => info);
    }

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
