/*
 * Pays guild tokens through the shared wallet reward, which receives the token service; what is
 * added here is the record's type, the currency name for analytics and creation from a configured
 * amount.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Rewards.Providers;

public sealed class GuildTokensRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.GuildToken);

public sealed class GuildTokensReward(GuildTokensRewardData data, IGuildTokensService wallet)
    : WalletReward<GuildTokensRewardData>(data, wallet)
{
    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetGuildTokenCurrencyType();
}

public sealed class GuildTokensRewardDefinition : AmountRewardDefinition
{
    protected override IReward Create(IRewardsService rewards) => rewards.CreateGuildTokensReward(_amount);
}
