using Brimvale.Common.InfiniteWaves;

namespace Brimvale.Features.Events.InfiniteWaves;

/// <summary>A score carries its league in the thousands, so that a higher league always ranks first.</summary>
public static class InfiniteWavesScoreHelper
{
    public const long LEAGUE_PREFIX = 1000;
    const long MostWaves = 100;

    public static long ConvertToRealScore(long score, InfiniteWavesLeague league) => score + (int)league * LEAGUE_PREFIX;

    public static long ConvertToDisplayScore(long score, InfiniteWavesLeague league) =>
        Math.Clamp(score - (int)league * LEAGUE_PREFIX, 0, MostWaves);

    /// <summary>A server that makes up players sends their bare waves.</summary>
    public static bool IsBot(long realScore) => realScore is >= 1 and <= MostWaves;
}
