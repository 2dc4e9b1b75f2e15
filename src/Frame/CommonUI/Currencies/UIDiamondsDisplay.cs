/*
 * Supplies the inherited currency display with the diamond balance and its reward kind, and
 * refreshes it whenever the wallet reports a change.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

public sealed class UIDiamondsDisplay : UICurrencyDisplay
{
    IDiamondsService _wallet;

    protected override ERewardType Kind => ERewardType.Diamonds;
    protected override BigInteger Amount => _wallet.GetAmount();

    void Construct(IDiamondsService wallet) => _wallet = wallet;

    protected override void Listen(bool listen)
    {
        // Removal must name the same Refresh method, or the handler stays attached.
        if (listen) _wallet.OnAmountChanged += Refresh;
        else _wallet.OnAmountChanged -= Refresh;
    }
}
