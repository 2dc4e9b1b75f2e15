/*
 * Searches the rewards' previews for one that names a hero, then has the heroes service look up
 * that id.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Offers;

/// <summary>Finds the hero whom an offer's rewards are about.</summary>
public static class OfferHeroes
{
    public const string NoHero = "No specific hero reward found";

    public static IHeroDefinition? FindOfferedHero(this IHeroesService heroes, IEnumerable<IReward> rewards) =>
        First<ISpecificHeroRewardInfo>(rewards) is { } reward ? heroes.GetHeroDefinition(reward.GetHeroId()) : null;

    public static IHeroDefinition? FindHeroOfCards(this IHeroesService heroes, IEnumerable<IReward> rewards) =>
        First<ISpecificHeroCardsRewardInfo>(rewards) is { } reward ? heroes.GetHeroDefinition(reward.GetHeroId()) : null;

    /// <summary>
    /// The first match in reward order wins, and later rewards are not previewed. Without a match
    /// the result is null, as both callers expect.
    /// </summary>
    static T? First<T>(IEnumerable<IReward> rewards) => rewards.Select(reward => reward.GetPreview()).OfType<T>().FirstOrDefault();
}
