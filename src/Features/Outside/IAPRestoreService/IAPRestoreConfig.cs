using Brimvale.Common.Costs;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.IAP;

/// <summary>What a restore does with each product that comes back.</summary>
public sealed class IAPRestoreConfig : Definition
{
    public IAPProductDefinition NoAdsProduct;
    public List<IAPProductDefinition> FundStageTrackProducts = [];
    public List<IAPProductDefinition> GiftCardProducts = [];

    /// <summary>Bought once, but their goods are spent: they count as bought again, and are neither given back nor listed.</summary>
    public List<IAPProductDefinition> IgnoredProducts = [];
}
