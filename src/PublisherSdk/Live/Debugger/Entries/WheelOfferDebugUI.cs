/*
 * Adds a wheel's rerolls and probabilities to the common offer rows. The base class calls
 * CreateExtraRows while building and uses Kind to choose the icon.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

public sealed class WheelOfferDebugUI : OffersDebugUI
{
    readonly Spin _spin;

    public WheelOfferDebugUI(Spin spin) : base(spin) => _spin = spin;

    protected override OfferType Kind => OfferType.SPIN;

    protected override void CreateExtraRows()
    {
        CreateValuePair("Type", _spin.type);
        CreateValuePair("Reroll Limit", _spin.rerollLimit);
        CreateValuePair("Reroll Count", _spin.RerollCount);
        CreateValuePair("Reward Probabilities", string.Join(", ", _spin.probabilities));
    }
}
