/*
 * Supplies the inherited currency display with the SGear token balance and its reward kind, passes
 * it 999, and refreshes it whenever the wallet reports a change.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

public sealed class UISGeatTokensDisplay() : UICurrencyDisplay(999)
{
    ISGearTokensService _wallet;

    protected override ERewardType Kind => ERewardType.SGearTokens;
    protected override BigInteger Amount => _wallet.Amount;

    void Construct(ISGearTokensService wallet) => _wallet = wallet;

    protected override void Listen(bool listen)
    {
        // Pairs with the removal below, so listening can be switched on and off repeatedly.
        if (listen) _wallet.OnAmountChanged += Refresh;
        else _wallet.OnAmountChanged -= Refresh;
    }
}
