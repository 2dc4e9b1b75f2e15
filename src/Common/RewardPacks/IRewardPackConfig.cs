namespace Brimvale.Common.RewardPacks;

/// <summary>What one card pack holds.</summary>
public interface IRewardPackConfig;
