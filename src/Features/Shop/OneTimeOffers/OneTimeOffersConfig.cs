using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Costs;
using Brimvale.Common.Offers;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.OneTimeOffers;

public class OneTimeOfferConfig : OfferConfigBase, IOneTimeOfferConfig;

public sealed class StarterPackOfferConfig : OneTimeOfferConfig
{
    /// <summary>Charged in place of the usual product when there are no breaks left to take away.</summary>
    public IAPProductDefinition? IAPProductDefinitionWithClaimedNoAds;
}

/// <summary>For a player who has a card that wants jokers.</summary>
public sealed class JokersOneTimeOfferConfig : OneTimeOfferConfig
{
    ICardUpgradeService _cards;

    public override bool IsAvailable() => !_cards.NoMoreCardsToDrop();

    void Construct(ICardUpgradeService cards) => _cards = cards;
}

/// <summary>One set of offers, at most one of each type.</summary>
public sealed class OneTimeOffersConfig : Definition
{
    public const string WithNoAds = "WithNoAds", WithoutNoAds = "WithoutNoAds";

    List<OneTimeOfferConfig> _oneTimeOfferConfigs = [];

    public List<OneTimeOfferConfig> GetOneTimeOfferConfigs() => _oneTimeOfferConfigs;
}
