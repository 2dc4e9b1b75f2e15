namespace Brimvale.Common.Rewards;

/// <summary>How a timed event turns a final rank into rewards.</summary>
public delegate List<IReward> GetRewardsFromRank(int rank);

/// <summary>A band of ranks, both ends included.</summary>
public readonly record struct RankRange(int First, int Last)
{
    public bool Contains(int rank) => rank >= First && rank <= Last;

    /// <summary>The short form for files: "4-10", or "1" for a single rank.</summary>
    public static RankRange Parse(string text) => text.Split('-') switch
    {
        [var only] => new RankRange(int.Parse(only), int.Parse(only)),
        [var first, var last] => new RankRange(int.Parse(first), int.Parse(last)),
        _ => throw new FormatException($"'{text}' is no band of ranks: write it as in '4-10'."),
    };
}

public sealed class RankedRewardDefinition
{
    public RankRange Ranks;
    public RewardDefinition RewardDefinition;
}
