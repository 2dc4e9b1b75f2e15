using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>What the heroes' reward kinds ask of the roster.</summary>
static class HeroRewardRules
{
    /// <summary>A saved reward may name a hero who is gone, which is no error.</summary>
    public static IHeroServiceItem? Find(this IHeroesService heroes, string heroId) =>
        heroes.GetHeroServiceItems().FirstOrDefault(hero => hero.GetDefinitionId() == heroId);

    public static bool CanBeGiven(this IHeroServiceItem hero) => !hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars();
}
