using System.Numerics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class CharmKeysRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.CharmKey)
{
    /// <summary>The same kind, whatever the amount.</summary>
    public override bool Equals(RewardData? other) => other?.RewardType == RewardType;
}

public sealed class CharmKeysReward(CharmKeysRewardData data, ICharmKeysService wallet) : CurrencyReward<CharmKeysRewardData>(data)
{
    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCharmKeyCurrencyType();
}

public sealed class CharmKeysRewardDefinition : RewardDefinition, ICharmKeysRewardDefinition, IPlayerLevelAutoClaimRewardDefinition
{
    long _amount;

    public long Amount => _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateCharmKeysReward(_amount);
    }
}
