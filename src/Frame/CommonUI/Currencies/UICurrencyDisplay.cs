using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows the player's balance of one currency while it is enabled. In a counter, a gain swells and counts up.</summary>
/// <param name="kind">Rewards of this kind are left out of the balance until their icons have arrived.</param>
/// <param name="formatAfterValue">Amounts from this one on are shortened with a suffix.</param>
public abstract class UICurrencyDisplay<TWallet>(ERewardType kind, int formatAfterValue = NumberFormatter.ComparedThreshold) : Component
    where TWallet : class, IWallet
{
    /// <summary>The text on the same object unless set.</summary>
    Text? _text;

    TWallet _wallet;
    IRewardIconsService? _icons;

    Text Label => _text ??= GetComponent<Text>()!;

    void Construct(TWallet wallet, IRewardIconsService? icons = null) => (_wallet, _icons) = (wallet, icons);

    protected override void OnEnabled()
    {
        _wallet.OnChanged += Refresh;
        _icons?.OnAmountOnTheWayChanged += OnAmountOnTheWayChanged;
        Show(counts: false);
    }

    protected override void OnDisabled()
    {
        _wallet.OnChanged -= Refresh;
        _icons?.OnAmountOnTheWayChanged -= OnAmountOnTheWayChanged;
    }

    void Refresh() => Show(counts: true);

    void OnAmountOnTheWayChanged(ERewardType changed)
    {
        if (changed == kind) Refresh();
    }

    void Show(bool counts)
    {
        var amount = BigInteger.Max(_wallet.Balance - (_icons?.GetAmountOnTheWay(kind) ?? 0), 0);
        var text = NumberFormatter.Format(amount, formatAfterValue);
        if (Label is not UICounter counter) Label.Value = text;
        else if (counts) counter.CountTo(amount, text, formatAfterValue);
        else counter.Show(amount, text);
    }
}
