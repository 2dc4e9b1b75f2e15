/*
 * Expresses a price in guild tokens by supplying WalletCost with the token balance, payment, texts
 * and change event of IGuildTokensService.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Guild;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensCost(long price, IGuildTokensService wallet, IAnalyticsService analytics) : WalletCost(price, analytics)
{
    readonly long _amount = price;

    protected override string FailureMessage => "Not enough guildTokens!";

    public override string GetIconTag() => "<icon=guild-token>";

    /// <summary>
    /// Reads the balance anew on each call, so it reflects tokens gained or spent since the cost
    /// was created.
    /// </summary>
    public override BigInteger GetAvailableAmount() => wallet.GetAmount();

    protected override void Pay() => wallet.SubtractAmount(_amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetGuildTokenCurrencyType();

    /// <summary>
    /// A call with false must follow one with true, or the wallet's event goes on referring to this
    /// cost.
    /// </summary>
    protected override void Listen(bool listen)
    {
        if (listen) wallet.OnAmountChanged += OnAmountChanged;
        else wallet.OnAmountChanged -= OnAmountChanged;
    }
}
