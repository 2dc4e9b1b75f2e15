using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ChapterRewards;

public sealed class ChapterRewardsService(ChapterRewardsConfig config, IRandom random, Container container,
    IRewardPackAnalyticsService? packAnalytics = null) : IChapterRewardsService
{
    public List<IRewardInfo> CollectChapterRewards(int chapterIndex, out string? definitionID)
    {
        definitionID = null;
        if (chapterIndex < config.FirstChapter) return [];
        var forced = config.ForcedRewards.ElementAtOrDefault(chapterIndex - config.FirstChapter);
        var pack = forced ?? random.Pick(config.RandomPacks);
        definitionID = pack.PackId;
        var claimed = pack.Rewards.SelectMany(definition => definition.GetReward(container))
            .SelectMany(reward => reward.Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay)).ToList();
        if (forced != null) packAnalytics?.TrackRewardPackOpened("EndChapterFTUE", EAnalyticsPlacementType.battle, claimed);
        return claimed;
    }
}
