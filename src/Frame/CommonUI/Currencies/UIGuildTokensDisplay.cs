/*
 * Supplies the inherited currency display with the guild token balance and its reward kind, and
 * refreshes it whenever the wallet reports a change.
 */
using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

public sealed class UIGuildTokensDisplay : UICurrencyDisplay
{
    IGuildTokensService _wallet;

    protected override ERewardType Kind => ERewardType.GuildToken;
    protected override BigInteger Amount => _wallet.GetAmount();

    void Construct(IGuildTokensService wallet) => _wallet = wallet;

    protected override void Listen(bool listen)
    {
        // Subscribing twice without a removal between would refresh twice per change.
        if (listen) _wallet.OnAmountChanged += Refresh;
        else _wallet.OnAmountChanged -= Refresh;
    }
}
