using Brimvale.Common.Economy;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.HeroTokens;

/// <summary>
/// A hero's level costs a hundred times more after three months than after a week. So a prize of N tokens pays at least N thousandths of
/// the best hero's next level, whoever is being played.
/// </summary>
public sealed class HeroTokenPrizes(IHeroesService heroes, IEconomyService economy) : IHeroTokenPrizes
{
    /// <summary>In thousandths. Prizes beyond it were made for late players.</summary>
    const int LargestShare = 100;

    public int GetAmount(int tokens) =>
        Math.Max(tokens, (int)Math.Ceiling(Math.Min(tokens, LargestShare) / 1000.0 * GetPriceOfNextLevel()));

    // After the last level, as for the last.
    int GetPriceOfNextLevel()
    {
        var best = heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked()).Select(hero => hero.GetLevel()).DefaultIfEmpty(1).Max();
        return economy.GetHeroTokensCostPerHeroLevel(Math.Min(best, heroes.GetMaxHeroLevel() - 1) - 1);
    }
}
