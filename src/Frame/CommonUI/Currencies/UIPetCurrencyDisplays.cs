/*
 * Shares one implementation among the pet currencies, whose wallets have the same Amount and
 * OnAmountChanged. Each sealed class only chooses a wallet interface and a reward kind.
 */
using System.Numerics;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Widgets;

/// <summary>
/// The type argument decides which wallet Construct receives, while kind is passed separately, so
/// the compiler won't notice a pair that doesn't match.
/// </summary>
public abstract class UIPetCurrencyDisplay<TWallet>(ERewardType kind) : UICurrencyDisplay where TWallet : class, IPetCurrencyService
{
    TWallet _wallet;

    protected override ERewardType Kind => kind;
    protected override BigInteger Amount => _wallet.Amount;

    void Construct(TWallet wallet) => _wallet = wallet;

    protected override void Listen(bool listen)
    {
        if (listen) _wallet.OnAmountChanged += Refresh;
        else _wallet.OnAmountChanged -= Refresh;
    }
}

public sealed class UIPetEggsDisplay() : UIPetCurrencyDisplay<IPetEggsService>(ERewardType.PetEggs);

public sealed class UIPetFoodDisplay() : UIPetCurrencyDisplay<IPetFoodService>(ERewardType.PetFood);

public sealed class UISpiritStonesDisplay() : UIPetCurrencyDisplay<ISpiritStonesService>(ERewardType.SpiritStones);

public sealed class UIEverStonesDisplay() : UIPetCurrencyDisplay<IEverStonesService>(ERewardType.EverStones);
