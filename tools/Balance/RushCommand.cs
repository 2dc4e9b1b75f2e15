using System.Globalization;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Plays the stages of the battle rush through the real game, and prints how often each was won.</summary>
public static class RushCommand
{
    public const string Usage = """
        rush 13 30 [--hero Nova,Hald|all] [--runs 50] [--seed 1] [--threads N] [--random] [--each]
                                    plays all three ladders of the battle rush as a player who has arrived at those chapters
        """;

    const int Ladders = 3, Stages = 7;

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var failures = 0;
        output.WriteLine("hero      chapter  ladder  stages won                                minutes a try");
        foreach (var hero in options.Heroes)
        {
            foreach (var (chapter, ladder) in from chapter in options.Chapters
                                              from ladder in Enumerable.Range(0, Ladders)
                                              select (chapter,
                ladder))
            {
                var runs = (from stage in Enumerable.Range(ladder * Stages + 1, Stages)
                            from seed in Enumerable.Range(options.Seed,
                    options.Runs)
                            select (stage, seed))
                    .AsParallel().AsOrdered().WithDegreeOfParallelism(options.Threads)
                    .Select(run => Play(hero, chapter, run.stage, run.seed, options, content)).ToList();
                foreach (var run in runs.Where(run => options.PrintsEachRun || run.Failure != null)) output.WriteLine($"  {run}");
                failures += runs.Count(run => run.Failure != null);

                var shares = runs.Chunk(options.Runs).Select(stage => $"{100 * stage.Count(run => run.IsWon) / stage.Length,5}%");
                output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                    $"{hero,-10}{chapter,7}{ladder + 1,8}{string.Concat(shares)}{runs.Average(run => run.Seconds) / 60,15:0.0}"));
            }
        }

        return failures == 0 ? 0 : 1;
    }

    static Outcome Play(string hero, int chapter, int stage, int seed, ChapterOptions options, ContentCatalog content)
    {
        try
        {
            using var game = new TestGame(seed, content: content).AtChapter(chapter, hero: hero).InRush(stage);
            using var player = new AutoPlayer(game, seed) { PicksAtRandom = options.PicksAtRandom };
            var result = player.PlayChapter();
            return new Outcome(stage, seed, result.IsWon, result.Wave, result.Seconds, null);
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return new Outcome(stage, seed, false, 0, 0, failure.Message);
        }
    }

    sealed record Outcome(int Stage, int Seed, bool IsWon, int Wave, double Seconds, string? Failure);
}
