using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ChapterRewards;

public sealed class ChapterRewardsService(ChapterRewardsConfig config, IRandom random, Container container) : IChapterRewardsService
{
    public List<IRewardInfo> CollectChapterRewards(int chapterIndex, out string? definitionID)
    {
        definitionID = null;
        if (chapterIndex < config.FirstChapter) return [];
        var pack = config.ForcedRewards.ElementAtOrDefault(chapterIndex - config.FirstChapter) ?? random.Pick(config.RandomPacks);
        definitionID = pack.PackId;
        var rewards = pack.Rewards.SelectMany(definition => definition.GetReward(container));
        return [.. rewards.SelectMany(reward => reward.Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay))];
    }
}
