/*
 * Guild token wallet that inherits its balance handling from WalletService and adds only the
 * creation of costs in its own currency.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensService(GuildTokensRepository repository, IAnalyticsService analytics)
    : WalletService<GuildTokensData>(repository), IGuildTokensService
{
    public Cost CreateCost(long amount) => new GuildTokensCost(Amounts.Positive(amount), this, analytics);
}
