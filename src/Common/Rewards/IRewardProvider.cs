namespace Brimvale.Common.Rewards;

/// <summary>Makes the rewards of one kind from their data.</summary>
public interface IRewardProvider
{
    ERewardType GetRewardEType();

    /// <summary>The data class that a saved reward of this kind is read into.</summary>
    Type GetRewardDataType();

    IReward CreateReward(RewardData? data);
}
