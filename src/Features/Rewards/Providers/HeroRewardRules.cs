using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>What the heroes' reward kinds ask of the roster.</summary>
static class HeroRewardRules
{
    /// <summary>A saved reward may name a hero who is gone, which is no error.</summary>
    public static IHeroServiceItem? Find(this IHeroesService heroes, string heroId) =>
        heroes.GetHeroServiceItems().FirstOrDefault(hero => hero.GetDefinitionId() == heroId);

    /// <summary>The cards that he can still take before he has enough for his last level.</summary>
    public static int GetCardRoom(this IHeroServiceItem hero) => Math.Max(0, hero.GetMaxHeroCardsHeroCanHave() - hero.GetHeroCardsAmount());

    public static bool CanBeGiven(this IHeroServiceItem hero) => !hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars();

    public static T? PickOrNone<T>(this IRandom random, IEnumerable<T> items) where T : class =>
        items.ToList() is { Count: > 0 } list ? random.Pick(list) : null;
}
