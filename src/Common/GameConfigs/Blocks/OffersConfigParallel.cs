namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The special offer for players who have bought nothing for a while.</summary>
public sealed class OffersConfigParallel
{
    public bool IsSpecialLimitedTimeOfferEnabled;
    public bool UseSpecialLimitedTimeOfferWithHero;
    public int AmountOfDaysWithoutPurchaseToSpawnSpecialOffer = 10;
    public int SpecialOfferDurationInDays = 10;
}
