/*
 * Holds the highest hero level, which HeroesService hands on.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Heroes;

public sealed class HeroesConfig : Definition
{
    int _maxHeroLevel;

    public int GetMaxHeroLevel() => _maxHeroLevel;
}
