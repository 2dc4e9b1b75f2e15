/*
 * Numbers the kinds of offer that configurations, offer records and lookups refer to. The numbers
 * have gaps, such as 4 to 20, so a member's position says nothing about its value, and a new kind
 * needs a number not yet in use.
 */
namespace Brimvale.Common.Offers;

/// <summary>The kinds of offer. Saves hold these numbers, so they never change.</summary>
public enum EOfferType
{
    /// <summary>
    /// Being 0, this is what an unassigned field of this type holds.
    /// </summary>
    NotSet = 0,
    RareGearSet = 1,
    EpicGearSet = 2,
    LegendaryGearSet = 3,
    RandomDefinedHeroUnlockLevel7 = 21,
    RandomDefinedHeroUnlockLevel11 = 22,
    Diamonds5K = 23,
    StarterPack_OneTime = 24,
    NoAds_OneTime = 26,
    Hero_LimitedOneTime = 29,
    HeroPonctual = 40,
    HeroCardsPonctual = 41,
    SGearTokensOneTime = 43,
    SGearTokensSpecialSmall = 44,
    SGearTokensSpecialMedium = 45,
    SGearTokensSpecialLarge = 46,
    JokerSpecialOffer_1 = 47,
    JokerSpecialOffer_2 = 48,
    FomoOffer = 49,
    MixedOffer = 50,
    BasicHeroUpgradeOffer = 51,
    HeroUpgradeBundle = 52,
    RandomDefinedHeroUnlockLevel5 = 53,
    RandomDefinedHeroUnlockLevel9 = 54,
    Diamonds20K = 55,
    FomoOfferWithHeroJoker = 56,
    BasicHeroUnlockLevel1 = 57,
    GuildShopFeatured = 58,
}
