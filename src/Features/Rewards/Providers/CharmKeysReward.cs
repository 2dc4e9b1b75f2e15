using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class CharmKeysRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.CharmKey);

public sealed class CharmKeysReward(CharmKeysRewardData data, ICharmKeysService wallet) : WalletReward<CharmKeysRewardData>(data, wallet)
{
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
