/*
 * Registers tests for offer types with the availability service, each deciding from the player's
 * progress whether the goods are of use. Initialize hands the tests over as delegates, so levels,
 * chapters and cards are read when a test is run, not when it is registered.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.KestrovaOffers;

/// <summary>Keeps offers from a player who has no use for their goods.</summary>
public sealed class KestrovaOfferAvailabilityRegistry(
    KestrovaOfferAvailabilityService availability, IPlayerLevelService levels, IMainChapterInfoProvider chapters,
    IPlayerStatisticService statistics, ICardUpgradeService cards, ILimitedOneTimeOffersService? limitedOneTimeOffers = null)
    : IInitializable
{
    const int JOKERS_UNLOCK_CHAPTER = 5;
    const int HERO_EXP_PACK_UNLOCK_CHAPTER = 6;

    public void Initialize()
    {
        Register(IsJokersOfferAvailable, EOfferType.JokerSpecialOffer_1, EOfferType.JokerSpecialOffer_2, EOfferType.MixedOffer);
        Register(IsSStoneOfferAvailable, EOfferType.SGearTokensOneTime, EOfferType.SGearTokensSpecialSmall,
            EOfferType.SGearTokensSpecialMedium, EOfferType.SGearTokensSpecialLarge);
        Register(IsHeroExpPackOfferAvailable, EOfferType.BasicHeroUpgradeOffer, EOfferType.HeroUpgradeBundle);
    }

    void Register(Func<bool> test, params EOfferType[] types) => Array.ForEach(types, type => availability.Register(type, test));

    /// <summary>
    /// Example with the threshold of 5: a top completed chapter of 4 fails, 5 passes only after at
    /// least one loss on chapter 5, and 6 passes outright. The feature level and the remaining
    /// cards are checked first.
    /// </summary>
    bool IsJokersOfferAvailable() => levels.IsFeatureLevelReached(FeatureEnum.Jokers) && !cards.NoMoreCardsToDrop()
        && chapters.GetTopCompletedChapter() switch
        {
            JOKERS_UNLOCK_CHAPTER => statistics.GetLoseCountOnChapter(JOKERS_UNLOCK_CHAPTER) > 0,
            var top => top > JOKERS_UNLOCK_CHAPTER,
        };

    /// <summary>
    /// Without a limited offers service the lookup gives null, which counts as no such offer
    /// running.
    /// </summary>
    bool IsSStoneOfferAvailable() =>
        levels.HasUnlocked(FeatureEnum.SGear) && limitedOneTimeOffers?.GetOfferWithType(EOfferType.SGearTokensOneTime) is null;

    bool IsHeroExpPackOfferAvailable() => chapters.GetTopCompletedChapter() >= HERO_EXP_PACK_UNLOCK_CHAPTER;
}
