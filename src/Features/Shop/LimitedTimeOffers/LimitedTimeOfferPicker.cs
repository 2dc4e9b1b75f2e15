/*
 * Draws one offer at random, by weight, from the configs that fit the moment. Candidates must pass
 * the weekday, their own availability, the player's progress and gear, and a check against the
 * present offers; their rewards are made and tested last. Nothing is remembered between calls, so
 * a caller that draws several must pass each pick back in the next list.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Gear;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Features.Offers;
using static Brimvale.Common.Offers.EOfferType;

namespace Brimvale.Features.LimitedTimeOffers;

/// <summary>
/// The rewards that were tested travel with the config, so the caller sells those very ones and
/// need not make them again.
/// </summary>
public sealed record WeightedConfigWithRewards(LimitedTimeOfferConfig OfferConfig, float Weight, List<IReward> Rewards);

/// <summary>Draws an offer that suits the weekday, the player, and the offers that are there already.</summary>
public sealed class LimitedTimeOfferPicker(LimitedTimeOffersConfig configs, IDateTimeService time, IGearService gear,
    IMainChapterInfoProvider chapters, IPlayerLevelService levels, ILimitedOneTimeOffersService limitedOneTimeOffers, IRandom random,
    Container container)
{
    const int MAX_HERO_OFFERS_ON_MONDAY = 2;
    const int EpicRarity = 3, LegendaryRarity = 4, EpicPiecesThatSuffice = 3;

    /// <summary>A player is offered one of each at a time.</summary>
    static readonly EOfferType[][] Families =
    [
        [SGearTokensOneTime, SGearTokensSpecialSmall, SGearTokensSpecialMedium, SGearTokensSpecialLarge],
        [RareGearSet, EpicGearSet, LegendaryGearSet],
        [JokerSpecialOffer_1, JokerSpecialOffer_2],
        [Diamonds5K, Diamonds20K],
    ];

    /// <summary>
    /// Null means that nothing suits, so PickWeighted is only called with at least one candidate.
    /// </summary>
    public WeightedConfigWithRewards? Pick(List<LimitedTimeOfferInfo> present) =>
        GetWeightedConfigsWithRewards(present) is [_, ..] suitable ? random.PickWeighted(suitable, candidate => candidate.Weight) : null;

    /// <summary>
    /// With Diamonds5K present, both Diamonds5K and Diamonds20K are ruled out, while RareGearSet is
    /// not. A type outside the families clashes only with itself.
    /// </summary>
    static bool AreAlike(EOfferType one, EOfferType other) =>
        one == other || Array.Exists(Families, family => family.Contains(one) && family.Contains(other));

    List<WeightedConfigWithRewards> GetWeightedConfigsWithRewards(List<LimitedTimeOfferInfo> present)
    {
        var weekday = time.Now.DayOfWeek;
        // An offer counts as a hero offer if its rewards hold a hero, whatever its type.
        var heroes = present.Select(offer => offer.Rewards.FindHeroId()).OfType<string>().ToList();
        // With one hero offer present, 1 < 2 leaves room on a Monday, but 1 < 1 leaves none on
        // other days.
        var hasRoomForHero = heroes.Count < (weekday == DayOfWeek.Monday ? MAX_HERO_OFFERS_ON_MONDAY : 1);
        return
        [
            .. from entry in configs.GetOffersWithWeights()
               let config = entry.OfferConfig
               where config.GetLaunchDays().Contains(weekday) && config.IsAvailable() && Suits(config.GetOfferType())
               where !present.Exists(offer => AreAlike(offer.OfferType, config.GetOfferType()))
               let rewards = config.GetRewards(container)
               where rewards.Count > 0 && rewards.CanAllBeGiven() && (hasRoomForHero || rewards.FindHeroId() is null)
               select new WeightedConfigWithRewards(config, entry.Weight, rewards),
        ];
    }

    bool Suits(EOfferType type)
    {
        // One is added before comparing, so "level > 3" holds from a GetPlayerLevel of 3 upwards.
        var level = levels.GetPlayerLevel() + 1;
        // Types not named here suit everybody. With two epic pieces worn and no legendary one,
        // only the epic set suits; a third epic piece switches to the legendary set. Two epic and
        // one legendary let both through.
        return type switch
        {
            SGearTokensSpecialSmall or SGearTokensSpecialMedium or SGearTokensSpecialLarge =>
                levels.HasUnlocked(FeatureEnum.SGear) && limitedOneTimeOffers.GetOfferWithType(SGearTokensOneTime) is null,
            EpicGearSet => level > 3 && CountWorn(EpicRarity) < EpicPiecesThatSuffice,
            LegendaryGearSet => level > 3 && (CountWorn(EpicRarity) >= EpicPiecesThatSuffice || CountWorn(LegendaryRarity) > 0),
            RandomDefinedHeroUnlockLevel5 => level > 3,
            RandomDefinedHeroUnlockLevel7 => level > 9,
            RandomDefinedHeroUnlockLevel9 => level > 15,
            RandomDefinedHeroUnlockLevel11 => level > 21,
            Diamonds5K or Diamonds20K or HeroUpgradeBundle => chapters.GetTopCompletedChapter() > 7,
            _ => true,
        };
    }

    /// <summary>
    /// Matches the rarity exactly, so a legendary piece does not count towards the three epic ones.
    /// </summary>
    int CountWorn(int rarity) => gear.EquippedItems.Count(piece => piece.RarityDefinition.Rarity == rarity);
}
