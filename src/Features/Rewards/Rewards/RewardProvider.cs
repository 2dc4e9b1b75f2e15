namespace Brimvale.Features.Rewards;

/// <summary>Makes the rewards of one kind, which get their services from the container.</summary>
public sealed class RewardProvider<TReward, TData>(ERewardType rewardType) : Factory<TData, TReward>, IRewardProvider
    where TReward : Reward<TData> where TData : RewardData
{
    public ERewardType GetRewardEType() => rewardType;

    public Type GetRewardDataType() => typeof(TData);

    public IReward CreateReward(RewardData? data) => Create((TData)data!);
}
