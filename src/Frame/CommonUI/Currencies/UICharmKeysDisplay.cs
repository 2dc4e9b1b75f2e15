/*
 * Supplies the inherited currency display with the charm key balance and its reward kind, and
 * refreshes it whenever the wallet reports a change.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

public sealed class UICharmKeysDisplay : UICurrencyDisplay
{
    ICharmKeysService _wallet;

    protected override ERewardType Kind => ERewardType.CharmKey;
    protected override BigInteger Amount => _wallet.GetAmount();

    void Construct(ICharmKeysService wallet) => _wallet = wallet;

    protected override void Listen(bool listen)
    {
        // Each subscription needs its removal, or the wallet keeps hold of this display.
        if (listen) _wallet.OnAmountChanged += Refresh;
        else _wallet.OnAmountChanged -= Refresh;
    }
}
