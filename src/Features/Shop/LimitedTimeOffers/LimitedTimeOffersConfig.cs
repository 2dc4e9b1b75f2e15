using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.LimitedTimeOffers;

public sealed class LimitedTimeOffersConfig : Definition
{
    List<OfferWithWeight> _offersWithWeights = [];

    /// <summary>Live offers take places of these too.</summary>
    int _maxOffersCount = 3;

    public List<OfferWithWeight> GetOffersWithWeights() => _offersWithWeights;

    public int GetMaxOffersCount() => _maxOffersCount;

    /// <summary>The one of that type and name, else the first of that type.</summary>
    public LimitedTimeOfferConfig? GetOfferConfigForOfferInfo(ILimitedTimeOfferInfo info) => _offersWithWeights
        .Select(entry => entry.OfferConfig).Where(config => config.GetOfferType() == info.GetOfferType())
        .OrderBy(config => config.GetAnalyticsOfferName() != info.GetAnalyticsOfferName()).FirstOrDefault();
}

public sealed class OfferWithWeight
{
    public LimitedTimeOfferConfig OfferConfig;
    public float Weight;
}
