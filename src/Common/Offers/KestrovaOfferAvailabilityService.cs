namespace Brimvale.Common.Offers;

/// <summary>Knows for each type of live offer the test of whether it may be shown.</summary>
public interface IKestrovaOfferAvailabilityService
{
    /// <summary>A type without a test is always available.</summary>
    Func<bool> GetResolver(EOfferType offerType);
}

public sealed class KestrovaOfferAvailabilityService : IKestrovaOfferAvailabilityService
{
    readonly Dictionary<EOfferType, Func<bool>> _resolvers = [];

    public void Register(EOfferType offerType, Func<bool> test) => _resolvers[offerType] = test;
    public Func<bool> GetResolver(EOfferType offerType) => _resolvers.GetValueOrDefault(offerType, static () => true);
}
