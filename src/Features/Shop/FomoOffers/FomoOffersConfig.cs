using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.FomoOffers;

public sealed class FomoOfferConfig : OfferConfigBase, IFomoOfferConfig;

public sealed class ProbabilityData
{
    public float Probability;
    public DiscountTier DiscountTier;
}

public sealed class FomoOffersConfig : Definition
{
    /// <summary>The tables below pick a discount, and then any of these that has it.</summary>
    List<FomoOfferConfig> _offerConfigs = [];

    List<ProbabilityData> _guaranteedOffersProbabilities = [];
    List<ProbabilityData> _randomOffersProbabilities = [];

    /// <summary>In the new way of offering heroes the hero's level picks the pool: the low one up to this level.</summary>
    int _heroLevelThreshold = 7;

    List<FomoOfferConfig> _lowLevelOfferConfigs = [];
    List<FomoOfferConfig> _highLevelOfferConfigs = [];

    int _attemptsCountToTriggerGuaranteedOffer = 2;

    /// <summary>For each loss after the one that brought the guaranteed offer.</summary>
    float _chanceToRollRandomOffer = 0.5f;

    /// <summary>The chapter that must have been won.</summary>
    int _unlockingChapter = 5;

    public int GetAttemptsCountToTriggerGuaranteedOffer() => _attemptsCountToTriggerGuaranteedOffer;

    public float GetChanceToRollRandomOffer() => _chanceToRollRandomOffer;

    public int GetUnlockingChapter() => _unlockingChapter;

    public IEnumerable<FomoOfferConfig> GetAllOfferConfigs() => _offerConfigs.Union(_lowLevelOfferConfigs).Union(_highLevelOfferConfigs);

    public FomoOfferConfig RollAndGetGuaranteedOffer(IRandom random) => Roll(_guaranteedOffersProbabilities, random);

    public FomoOfferConfig RollAndGetRandomOffer(IRandom random) => Roll(_randomOffersProbabilities, random);

    public FomoOfferConfig RollAndGetOfferForHeroLevel(int heroLevel, IRandom random) =>
        (heroLevel > _heroLevelThreshold ? _highLevelOfferConfigs : _lowLevelOfferConfigs) is [_, ..] pool
            ? random.Pick(pool)
            : RollAndGetRandomOffer(random);

    protected override void OnLoaded()
    {
        if (_guaranteedOffersProbabilities.Count == 0 || _randomOffersProbabilities.Count == 0)
            throw new InvalidOperationException("both tables of probabilities need a row");
        if (_guaranteedOffersProbabilities.Concat(_randomOffersProbabilities).FirstOrDefault(row => OffersOf(row) is []) is { } lacking)
            throw new InvalidOperationException($"no offer has the discount {lacking.DiscountTier}");
    }

    List<FomoOfferConfig> OffersOf(ProbabilityData row) =>
        _offerConfigs.FindAll(config => config.GetOfferValueDefinition()?.DiscountTier == row.DiscountTier);

    FomoOfferConfig Roll(List<ProbabilityData> table, IRandom random) =>
        random.Pick(OffersOf(WeightedPicks.FirstReaching(table, row => row.Probability, random.Value()) ?? table[^1]));
}
