namespace Brimvale.Common.InfiniteWaves;

/// <summary>What is reported when a run of infinite waves starts or ends.</summary>
public record struct InfiniteWavesAnalyticsData(DateTime StartDate, string League, int TopWave, string HeroId, int GameLength,
    bool HasChangedLeague, int LocalRank, int WorldwideRank)
{
    public override readonly string ToString() =>
        $"[InfiniteWavesAnalyticsData: StartDate={StartDate}, League={League}, TopWave={TopWave}, HeroId={HeroId}, "
        + $"GameLength={GameLength}, HasChangedLeague={HasChangedLeague}, LocalRank={LocalRank}, WorldwideRank={WorldwideRank}]";
}
