/*
 * Adds the rows of a multi-part offer to those that OffersDebugUI builds. The base runs
 * CreateExtraRows near the end of its Init and reads Kind last, to pick the heading's icon.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Debugger;

public sealed class NpoOffersDebugUI : OffersDebugUI
{
    readonly NPO _feature;

    public NpoOffersDebugUI(NPO feature) : base(feature) => _feature = feature;

    /// <summary>
    /// Compares without regard to case; a type other than ChainType, such as 2PO, counts as TWOPO
    /// and so gets no chain rows below.
    /// </summary>
    protected override OfferType Kind =>
        _feature.type.Equals(NPO.ChainType, StringComparison.OrdinalIgnoreCase) ? OfferType.NPO : OfferType.TWOPO;

    protected override void CreateExtraRows()
    {
        CreateValuePair("Type", _feature.type);
        CreateValuePair("Subfeatures Count", _feature.Features.Count);
        if (Kind != OfferType.NPO) return;
        CreateValuePair("Is Endless", _feature.isEndless);
        // An endless chain shows its cycle, a finite one its step and its total.
        if (_feature.isEndless) CreateValuePair("Current Cycle", _feature.CurrentCycle);
        else
        {
            CreateValuePair("Current Step", _feature.CurrentStep);
            CreateValuePair("Total Chain Steps", _feature.TotalChainSteps);
        }
    }
}
