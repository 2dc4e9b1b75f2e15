/*
 * Holds the level bands from which hero card offers are made, and an optional offer that unlocks
 * the hero himself.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.HeroUpgradeOffers;

/// <summary>Cards of one hero, and then its rewards.</summary>
public sealed class HeroUpgradeOfferConfig : OfferConfigBase
{
    int _maxHeroLevel;
    int _heroUpgradeRewardAmount;

    public int MaxHeroLevel => _maxHeroLevel;

    public int HeroUpgradeRewardAmount => _heroUpgradeRewardAmount;
}

/// <summary>The hero himself, and then its rewards.</summary>
public sealed class BasicHeroUnlockOfferConfig : OfferConfigBase
{
    int _heroLevel = 1;

    public int HeroLevel => _heroLevel;
}

public sealed class HeroUpgradeOffersConfig : Definition
{
    /// <summary>By rising level.</summary>
    List<HeroUpgradeOfferConfig> _heroUpgradeOfferConfigs = [];

    BasicHeroUnlockOfferConfig? _basicHeroUnlockOfferConfig;

    /// <summary>
    /// Takes the first band whose maximum reaches the level, so the result depends on the rising
    /// order of the list. With maxima 10, 20 and 30, level 10 gives the first band, level 11 the
    /// second, and level 31 gives null.
    /// </summary>
    public HeroUpgradeOfferConfig? GetOfferConfig(int heroLevel) => _heroUpgradeOfferConfigs.Find(band => band.MaxHeroLevel >= heroLevel);

    public List<HeroUpgradeOfferConfig> GetAllOfferConfigs() => _heroUpgradeOfferConfigs;

    public BasicHeroUnlockOfferConfig? GetHeroUnlockOfferConfig() => _basicHeroUnlockOfferConfig;
}
