/*
 * Claims the pack that a chapter gives and returns its rewards along with the pack's definition
 * IDs. Chapters before the first rewarded one give nothing, the next ones follow the forced list,
 * and later ones draw at random from the pool for their chapter.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ChapterRewards;

public sealed class ChapterRewardsService(ChapterRewardsConfig config, IRandom random, Container container, IRewardPacksService packs,
    IRewardPackAnalyticsService packAnalytics) : IChapterRewardsService
{
    public List<IRewardInfo> CollectChapterRewards(int chapterIndex, out List<string> definitionIDs)
    {
        definitionIDs = [];
        if (chapterIndex < config.FirstChapter) return [];

        // With FirstChapter 2 and three forced packs, chapters 2 to 4 take entries 0 to 2; chapter
        // 5 finds null and draws at random.
        if (config.ForcedRewards.ElementAtOrDefault(chapterIndex - config.FirstChapter) is not { } forced)
        {
            var pack = random.Pick(config.PoolFor(chapterIndex)).GetReward(container).Single();
            definitionIDs.AddRange(pack.GetPackUpgradeHistory());
            return Claim(pack);
        }

        definitionIDs.AddRange(forced.GetPackDefinitionIDs());
        // The list runs the claims here, once; left lazy, they would run again each time the
        // result is read.
        var claimed = forced.GetRewardDefinitions(container).SelectMany(Claim).ToList();
        packAnalytics.TrackRewardPackOpened("EndChapterFTUE", EAnalyticsPlacementType.battle, claimed);
        packs.IncrementTotalOpenedPacks();
        return claimed;
    }

    static List<IRewardInfo> Claim(IReward reward) => reward.Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay);
}
