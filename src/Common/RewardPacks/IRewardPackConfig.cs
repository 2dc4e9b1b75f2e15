namespace Brimvale.Common.RewardPacks;

/// <summary>What one card pack costs and holds.</summary>
public interface IRewardPackConfig
{
    string PackId { get; }
    int Price { get; }
    IReadOnlyList<CardRewardInfo> CardRewardDropInfos { get; }
}
