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

    public ERewardType GetRewardEType(Type type) =>
        _rewardProviders.FirstOrDefault(provider => provider.GetRewardDataType() == type)?.GetRewardEType() ?? ERewardType.NotSet;

    /// <summary>Where two kinds share a number, the record's class decides.</summary>
    public IReward? CreateReward(RewardData? data, ERewardType rewardType) =>
        (_rewardProviders.FirstOrDefault(provider => provider.GetRewardDataType() == data?.GetType()) ?? ProviderOf(rewardType))
        ?.CreateReward(data);

    IRewardProvider? ProviderOf(ERewardType type) => _rewardProviders.FirstOrDefault(provider => provider.GetRewardEType() == type);
}
