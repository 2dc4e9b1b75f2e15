using System.Globalization;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Plays runs of infinite waves through the real game, and prints how far they came.</summary>
public static class WavesCommand
{
    public const string Usage = """
        waves 41 60 [--league 1] [--hero Nova,Hald|all] [--runs 50] [--seed 1] [--threads N] [--random] [--each]
                                    plays infinite waves as a player who has arrived at those chapters; league 1 is Wood
        """;

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { League: <= (int)InfiniteWavesLeague.Immortal } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var failures = 0;
        output.WriteLine("hero      chapter  runs  fewest  median  most  promoted  minutes");
        foreach (var (hero, chapter) in from hero in options.Heroes from chapter in options.Chapters select (hero, chapter))
        {
            var runs = Enumerable.Range(options.Seed, options.Runs).AsParallel().AsOrdered().WithDegreeOfParallelism(options.Threads)
                .Select(seed => Play(hero, chapter, seed, options, content)).ToList();
            foreach (var run in runs.Where(run => options.PrintsEachRun || run.Failure != null)) output.WriteLine($"  {run}");
            failures += runs.RemoveAll(run => run.Failure != null);
            if (runs.Count == 0) continue;

            var waves = runs.Select(run => run.Waves).Order().ToList();
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{hero,-10}{chapter,7}{runs.Count,6}{waves[0],8}{waves[waves.Count / 2],8}{waves[^1],6}"
                + $"{runs.Average(run => run.IsPromoted ? 1 : 0),10:0%}{runs.Average(run => run.Seconds) / 60,9:0.0}"));
        }
        return failures == 0 ? 0 : 1;
    }

    static Outcome Play(string hero, int chapter, int seed, ChapterOptions options, ContentCatalog content)
    {
        try
        {
            using var game = new TestGame(seed, bind: WavesGames.BindWavesRound, content: content)
                .InWaves(chapter, (InfiniteWavesLeague)options.League, hero);
            using var player = new AutoPlayer(game, seed) { PicksAtRandom = options.PicksAtRandom };
            var (result, waves) = (player.PlayChapter(), game.Get<IInfiniteWavesService>());
            return new Outcome(seed, waves.ReachedWave, waves.HasEarnedPromotion, result.Seconds, null);
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return new Outcome(seed, 0, false, 0, failure.Message);
        }
    }

    sealed record Outcome(int Seed, int Waves, bool IsPromoted, double Seconds, string? Failure);
}
