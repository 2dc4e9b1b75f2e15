using System.Numerics;
using Brimvale.Common.Guild;

namespace Brimvale.Features.Rewards.Providers;

public sealed class GuildTokensRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.GuildToken);

public sealed class GuildTokensReward(GuildTokensRewardData data, IGuildTokensService wallet)
    : CurrencyReward<GuildTokensRewardData>(data)
{
    protected override void OnClaim() => wallet.AddAmount(rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetGuildTokenCurrencyType();
}

public sealed class GuildTokensRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateGuildTokensReward(_amount);
    }
}
