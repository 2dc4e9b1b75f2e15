using Brimvale.Common.LiveEvents;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Events.TolvatRace;

public sealed class TolvatRaceConfig : BaseLiveEventConfig, ITolvatRaceConfig
{
    /// <summary>The balls in all that tier 2, 3, ... need; beyond them every tier costs the last step again.</summary>
    List<int> tierBallsPrices = [];

    /// <summary>Per cent of the pot, by place.</summary>
    List<float> rewardSharesForFirstPlayers = [];

    float rewardShareForRemainingPlayers;
    float dropBallOnEnemyKilledProbability = 0.333f;

    /// <summary>The two prizes, by place.</summary>
    List<RewardDefinition> _shareRewardsRevamp = [], _rankRewardsRevamp = [];

    public float EnemyBallDropProbability => dropBallOnEnemyKilledProbability;
    public IReadOnlyList<RewardDefinition> ShareRewardsRevamp => _shareRewardsRevamp;
    public IReadOnlyList<RewardDefinition> RankRewardsRevamp => _rankRewardsRevamp;

    int LastStep => tierBallsPrices[^1] - tierBallsPrices[^2];

    public float GetRewardShareForRank(int rank) =>
        rank > rewardSharesForFirstPlayers.Count ? rewardShareForRemainingPlayers : rewardSharesForFirstPlayers[rank - 1];

    public int GetTotalCollectedBallsForTier(int tier) => tier < 2 ? 0
        : tier - 2 < tierBallsPrices.Count ? tierBallsPrices[tier - 2]
        : tierBallsPrices[^1] + LastStep * (tier - tierBallsPrices.Count - 1);

    public int GetTierForTotalCollectedBalls(long total) => tierBallsPrices.FindIndex(price => price > total) is >= 0 and var index
        ? index + 1
        : tierBallsPrices.Count + 1 + (int)((total - tierBallsPrices[^1]) / LastStep);
}

/// <summary>What a runner adds to the pot by passing a tier: coins by their worth in diamonds, designs by their number.</summary>
public sealed class TolvatRaceRewardsConfig : Definition
{
    List<int> poolCoinsFromDiamondsForTier = [], poolDesignsFromDiamondsForTier = [];

    public int GetPoolCoinsFromDiamondsForTier(int tier) => At(poolCoinsFromDiamondsForTier, tier);
    public int GetPoolDesignsFromDiamondsForTier(int tier) => At(poolDesignsFromDiamondsForTier, tier);

    static int At(List<int> values, int tier) => values.Count == 0 ? 0 : values[Math.Clamp(tier - 1, 0, values.Count - 1)];
}

public sealed class TolvatRaceBotsConfig : Definition
{
    /// <summary>The first bots follow the player, each at this share of the player's balls.</summary>
    List<float> percentsForChasingBots = [];

    List<int> finalBallsCollected = [];
    int chasingStartBalls = 400, chasingMaxBalls = 700, averageBallsPerPlayer;

    /// <summary>The share of its final balls that a bot has over the day; the bots take them in turn.</summary>
    List<Curve> interpolationCurves = [];

    public IReadOnlyList<float> PercentsForChasingBots => percentsForChasingBots;
    public int ChasingMaxBalls => chasingMaxBalls;
    public int AverageBallsPerPlayer => averageBallsPerPlayer;

    public int GetTargetBallsCollected(int bot) => finalBallsCollected[Math.Min(bot, finalBallsCollected.Count - 1)];
    public float SampleInterpolationCurve(int bot, float progress) =>
        interpolationCurves[bot % interpolationCurves.Count].Evaluate(progress);
    public bool PlayerIsInChasingZone(long balls) => balls >= chasingStartBalls;
}
