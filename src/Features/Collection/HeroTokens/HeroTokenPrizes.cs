using Brimvale.Common.Economy;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.HeroTokens;

/// <summary>
/// A hero's level costs a hundred times more after three months than after a week. So a prize of N tokens pays N thousandths of the best
/// hero's next level, whoever is being played, or N tokens where that is more.
/// </summary>
public sealed class HeroTokenPrizes(IHeroesService heroes, IEconomyService economy) : IHeroTokenPrizes
{
    public int GetAmount(int tokens) =>
        Math.Max(tokens, int.CreateSaturating(Math.Ceiling(tokens / 1000m * GetPriceOfNextLevel())));

    // After the last level, as for the last.
    int GetPriceOfNextLevel()
    {
        var best = heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked()).Select(hero => hero.GetLevel()).DefaultIfEmpty(1).Max();
        return economy.GetHeroTokensCostPerHeroLevel(Math.Min(best, heroes.GetMaxHeroLevel() - 1) - 1);
    }
}
