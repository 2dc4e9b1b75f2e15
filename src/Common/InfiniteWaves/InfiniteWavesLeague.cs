/*
 * Ranks the leagues from 1 without gaps, since InfiniteWavesConfig indexes its list by league
 * minus Wood.
 */
namespace Brimvale.Common.InfiniteWaves;

public enum InfiniteWavesLeague
{
    Wood = 1,
    Bronze1, Bronze2, Bronze3,
    Silver1, Silver2, Silver3,
    Gold1, Gold2, Gold3,
    Diamond1, Diamond2, Diamond3,
    Epic1, Epic2, Epic3,
    Mythic,
    Legendary,
    Immortal,
}
