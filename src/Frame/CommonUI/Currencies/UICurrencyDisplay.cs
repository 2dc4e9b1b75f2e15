using System.Numerics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Shows the player's balance of one currency while it is enabled. In a counter, a gain swells and counts up.</summary>
/// <param name="formatAfterValue">Amounts from this one on are shortened with a suffix.</param>
public abstract class UICurrencyDisplay(int formatAfterValue = 99999) : Component
{
    /// <summary>The text on the same object unless set.</summary>
    Text? _text;

    IRewardIconsService? _icons;

    protected abstract BigInteger Amount { get; }

    /// <summary>Rewards of this kind are left out of the balance until their icons have arrived.</summary>
    protected abstract ERewardType Kind { get; }

    Text Label => _text ??= GetComponent<Text>()!;

    void Construct(IRewardIconsService? icons = null) => _icons = icons;

    /// <summary>Starts or stops calling <see cref="Refresh()"/> on the wallet's changes.</summary>
    protected abstract void Listen(bool listen);

    protected override void OnEnabled()
    {
        Listen(true);
        _icons?.OnAmountOnTheWayChanged += OnAmountOnTheWayChanged;
        Show(counts: false);
    }

    protected override void OnDisabled()
    {
        Listen(false);
        _icons?.OnAmountOnTheWayChanged -= OnAmountOnTheWayChanged;
    }

    protected void Refresh() => Show(counts: true);

    protected void Refresh<T>(T _) => Refresh();

    void OnAmountOnTheWayChanged(ERewardType kind)
    {
        if (kind == Kind) Refresh();
    }

    void Show(bool counts)
    {
        var amount = BigInteger.Max(Amount - (_icons?.GetAmountOnTheWay(Kind) ?? 0), 0);
        var text = NumberFormatter.Format(amount, formatAfterValue);
        if (Label is not UICounter counter) Label.Value = text;
        else if (counts) counter.CountTo(amount, text, formatAfterValue);
        else counter.Show(amount, text);
    }
}
