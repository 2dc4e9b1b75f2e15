using BenchmarkDotNet.Attributes;
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Desktop.Outside;
using Brimvale.Testing;

namespace Brimvale.Benchmarks;

/// <summary>
/// What the play log, in a real file, costs a frame. The aim: nothing without an event, and well under a millisecond with one.
/// </summary>
public class PlayLogBenchmarks
{
    const int Events = 1000;

    string _folder;
    TestGame _game;
    PlayLog _log;
    IAnalyticsService _analytics;
    IMainChapterAnalytics _campaign;

    [GlobalSetup]
    public void EnterABattle()
    {
        _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        _game = new TestGame(dataFolder: _folder).InChapter(5);
        (_log, _analytics, _campaign) = (_game.Get<PlayLog>(), _game.Get<IAnalyticsService>(), _game.Get<IMainChapterAnalytics>());
    }

    [GlobalCleanup]
    public void Leave()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>The other thread's work, which no frame waits for.</summary>
    [IterationCleanup(Targets = [nameof(ACurrencyMoves), nameof(AWaveStartsAndEnds)])]
    public void Write() => _log.Flush();

    [Benchmark]
    public void AFrameWithoutEvents() => _log.Tick();

    [Benchmark(OperationsPerInvoke = Events)]
    public void ACurrencyMoves()
    {
        for (var i = 0; i < Events; i++)
            _analytics.TrackCurrencyEarned(100, 5, "coins", EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay);
    }

    /// <summary>The largest report there is, with the gathering of its figures.</summary>
    [Benchmark(OperationsPerInvoke = Events)]
    public void AWaveStartsAndEnds()
    {
        for (var i = 0; i < Events; i++)
        {
            _campaign.LogWaveStart(isTryMode: false);
            _campaign.LogWaveWin(isTryMode: false);
        }
    }
}
