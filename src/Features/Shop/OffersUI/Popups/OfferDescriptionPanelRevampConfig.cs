/*
 * Finds an offer's popup in two steps: the families turn an offer type into a kind of panel, and
 * the warmup entries turn that kind into a template. In both lists the first match wins, so their
 * order matters. An offer type in no family gets the Default kind, but a kind without a template
 * gives null, which callers must handle.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Offers;

/// <summary>Which kind of popup sells which kinds of offer, and the template of each.</summary>
public interface IOfferDescriptionPanelRevampConfig
{
    EOfferDescriptionPanelType GetPanelType(EOfferType offerType);
    Template? GetWarmupReference(EOfferDescriptionPanelType panelType);
}

public sealed class OfferDescriptionPanelRevampConfig : Definition, IOfferDescriptionPanelRevampConfig
{
    List<OfferDescriptionPanelFamily> _panelFamilies = [];
    List<OfferDescriptionPanelWarmupEntry> _warmupReferences = [];

    /// <summary>
    /// NotSet gets Default even if a family lists it.
    /// </summary>
    public EOfferDescriptionPanelType GetPanelType(EOfferType offerType) =>
        _panelFamilies.Find(family => offerType != EOfferType.NotSet && family.OfferTypes.Contains(offerType))?.PanelType
        ?? EOfferDescriptionPanelType.Default;

    /// <summary>
    /// Entries with an empty reference are passed over, so a later entry of the same kind can still
    /// answer.
    /// </summary>
    public Template? GetWarmupReference(EOfferDescriptionPanelType panelType) =>
        _warmupReferences.Find(entry => entry.PanelType == panelType && entry.Reference != null)?.Reference;
}

public sealed class OfferDescriptionPanelFamily
{
    public EOfferDescriptionPanelType PanelType { get; init; }
    public List<EOfferType> OfferTypes { get; init; } = [];
}

public sealed class OfferDescriptionPanelWarmupEntry
{
    public EOfferDescriptionPanelType PanelType { get; init; }
    public Template? Reference { get; init; }
}
