/*
 * Gives the number of card slots that the service creates for each hero, three to begin with.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public interface IPantheonHeroSelectedCardsConfig
{
    int SlotsCountPerHero { get; }
}

public sealed class PantheonHeroSelectedCardsConfig : Definition, IPantheonHeroSelectedCardsConfig
{
    int _slotsCountPerHero = 3;

    public int SlotsCountPerHero => _slotsCountPerHero;
}
