using Brimvale.Common.Data;

namespace Brimvale.Features.Rewards;

/// <summary>Finds a kind by its number or its data class, and teaches the saves to hold rewards.</summary>
public sealed class RewardsSerializationService
{
    readonly IReadOnlyList<IRewardProvider> _rewardProviders;

    public RewardsSerializationService(NewtonsoftJsonSerializer serializer, IReadOnlyList<IRewardProvider> providers, ILog log)
    {
        _rewardProviders = providers;
        serializer.AddConverter(new RewardConverter(this, log));
    }

    public Type? GetRewardDataType(ERewardType type) => ProviderOf(type)?.GetRewardDataType();

    public ERewardType GetRewardEType(IRewardInfo info) => ProviderOf(info, info.GetRewardType())?.GetRewardEType() ?? ERewardType.NotSet;

    public IReward? CreateReward(RewardData? data, ERewardType rewardType) =>
        (ProviderOf(data, rewardType) ?? ProviderOf(rewardType))?.CreateReward(data);

    /// <summary>Some kinds share a number and some a class, but none share both.</summary>
    IRewardProvider? ProviderOf(IRewardInfo? info, ERewardType type) =>
        _rewardProviders.FirstOrDefault(provider => provider.GetRewardEType() == type && provider.GetRewardDataType() == info?.GetType());

    IRewardProvider? ProviderOf(ERewardType type) => _rewardProviders.FirstOrDefault(provider => provider.GetRewardEType() == type);
}
