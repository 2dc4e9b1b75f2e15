using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Events.ChapterRace;

/// <summary>For prize tables that are written as a kind and an amount. The race's own names reward definitions instead.</summary>
public static class ChapterRaceRewardEntries
{
    /// <summary>Only the keys of the two better chests can be given this way.</summary>
    public static IReward? ToReward(this ChapterRaceRewardData? entry, IRewardsService rewards) => entry?.RewardType switch
    {
        ERewardType.EpicChestKeys => rewards.CreateEpicChestKeysReward((uint)entry.Amount),
        ERewardType.SChestKeys => rewards.CreateSChestKeysReward((uint)entry.Amount),
        _ => null,
    };

    /// <param name="playerCount">If given, the last entry is paid to everybody from its place down.</param>
    public static List<ChapterRaceRewardData> SumByType(this IReadOnlyList<ChapterRaceRewardData> byRank, int? playerCount = null) =>
    [
        .. from place in byRank.Index()
           let winners = place.Index == byRank.Count - 1 ? playerCount - place.Index ?? 1 : 1
           group place.Item.Amount * winners by place.Item.RewardType into amounts
           select new ChapterRaceRewardData { RewardType = amounts.Key, Amount = amounts.Sum() },
    ];
}
