using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.PonctualOffers;

public abstract class PonctualOfferConfig : OfferConfigBase, IPonctualOfferConfig;

/// <summary>The hero, and then its rewards.</summary>
public sealed class HeroPonctualOfferConfig : PonctualOfferConfig
{
    int _heroLevel;

    public int GetHeroLevel() => _heroLevel;
}

/// <summary>All the cards that the hero still lacks, diamonds for some of those he has, and then its rewards.</summary>
public sealed class HeroCardPonctualOfferConfig : PonctualOfferConfig;

public sealed class PonctualOffersConfig : Definition
{
    List<PonctualOfferConfig> _ponctualOfferConfigs = [];

    public List<PonctualOfferConfig> GetPonctualOfferConfigs() => _ponctualOfferConfigs;
}
