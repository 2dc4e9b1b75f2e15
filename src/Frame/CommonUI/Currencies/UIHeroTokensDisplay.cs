/*
 * Supplies the inherited currency display with the hero token balance and its reward kind, passes
 * it 9999, and refreshes it whenever the wallet reports a change.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

public sealed class UIHeroTokensDisplay() : UICurrencyDisplay(9999)
{
    IHeroTokensService _wallet;

    protected override ERewardType Kind => ERewardType.HeroTokens;
    protected override BigInteger Amount => _wallet.GetAmount();

    void Construct(IHeroTokensService wallet) => _wallet = wallet;

    protected override void Listen(bool listen)
    {
        // Without this the wallet would go on calling a display that stopped listening.
        if (listen) _wallet.OnAmountChanged += Refresh;
        else _wallet.OnAmountChanged -= Refresh;
    }
}
