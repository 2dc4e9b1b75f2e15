/*
 * Holds the contest's reward tiers for the local and the global board and turns a rank into
 * rewards. A lookup finds the tier, and Create then builds its rewards with the container; where
 * there is no tier, the list is empty.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.HighScore;

public sealed class TolvatHighScoreConfig : BaseLiveEventConfig
{
    /// <summary>How often the server is asked when nothing happens.</summary>
    public float refreshMinutesDelay = 60;

    /// <summary>Best places first.</summary>
    List<RewardsPerRankDefinition> _localRewardsPerRank = [], _globalRewardsPerRank = [];

    public List<IReward> GetLocalRewardsAtRank(Container container, int rank) =>
        Create(GetRewardDefinitionAtRank(_localRewardsPerRank, rank), container);

    public List<IReward> GetGlobalRewardsAtRank(Container container, int rank) =>
        Create(GetRewardDefinitionAtRank(_globalRewardsPerRank, rank), container);

    public List<IReward> GetWorstLocalReward(Container container) => Create(_localRewardsPerRank.LastOrDefault(), container);

    /// <summary>
    /// Ranks count from 1. With RepeatRankTime 1, 0 and 2, rank 1 gets the first tier, rank 2
    /// becomes 2 - 2 = 0 and gets the second, ranks 3 to 5 get the third, and rank 6 gets null.
    /// </summary>
    static RewardsPerRankDefinition? GetRewardDefinitionAtRank(List<RewardsPerRankDefinition> tiers, int rank)
    {
        foreach (var tier in tiers)
        {
            if (tier.RepeatRankTime >= rank) return tier;
            // The extra 1 leaves 0, not 1, for the first place of the next tier.
            rank -= tier.RepeatRankTime + 1;
        }

        return null;
    }

    static List<IReward> Create(RewardsPerRankDefinition? tier, Container container) =>
        [.. (tier?.Rewards ?? []).SelectMany(reward => reward.GetReward(container))];
}

public sealed class RewardsPerRankDefinition
{
    public List<RewardDefinition> Rewards = [];

    /// <summary>The first tier has so many places, each later one a place more.</summary>
    public int RepeatRankTime;
}
