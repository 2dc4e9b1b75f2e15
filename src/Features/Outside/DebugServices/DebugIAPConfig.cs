/*
 * Describes a store with no products, a fixed id prefix and a five-second deferral timeout.
 */
using Brimvale.Common.Costs;

namespace Brimvale.Features.Monetization;

public sealed class DebugIAPConfig : IIIAPConfig
{
    public string GetProductIdPrefix() => "games.brimvale.debug";
    public List<IIAPProductDefinition> GetProductDefinitions() => [];
    public float GetDeferralTimeoutInSeconds() => 5;
}
