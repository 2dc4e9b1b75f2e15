/*
 * Plays each chosen hero, chapter and outfit as often as --runs says, on several threads, and
 * prints a line of averages for each combination. Run lets Play build a fresh game for each seed
 * and gathers one Outcome per run; Row and Mean then turn the finished runs into columns. The
 * games share only the content catalog and the options. A run that fails is printed and counted
 * but left out of the averages, and it makes the command return 1 instead of 0.
 */
using System.Diagnostics;
using System.Globalization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Templates;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Units;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Plays chapters many times through the real game, side by side, and prints how they went.</summary>
public static class ChaptersCommand
{
    public const string Usage = """
        chapters 1-5 8 [--hero Nova,Hald|all] [--runs 50] [--level N] [--seed 1] [--threads N] [--random] [--each] [--gear hive,hive+3]
                 [--card ru_stare]
                                    plays chapters with the planned growth; --level replaces the hero's level,
                                    --random takes any card instead of the best, --each prints every run,
                                    --gear wears Rare or S-grade sets in place of the planned bonus,
                                    --card gives the hero one for nothing when the battle starts
        """;

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var (watch, played, failures) = (Stopwatch.StartNew(), 0d, 0);
        output.WriteLine("hero      chapter  runs   won  lost at wave  minutes  health at boss  health left");
        // The hero changes slowest and the outfit fastest, so the outfits of one hero in one
        // chapter stand below each other.
        var rows = from hero in options.Heroes from chapter in options.Chapters from gear in options.Outfits select (hero, chapter, gear);
        foreach (var (hero, chapter, gear) in rows)
        {
            var runs = new Outcome[options.Runs];
            var threads = new ParallelOptions { MaxDegreeOfParallelism = options.Threads };
            // Each run writes only to its own slot, so no lock is needed and the outcomes stay in
            // order of seed. Every row uses the same seeds, from 1 to 50 by default, so rows
            // differ by hero, chapter or gear and not by their seeds.
            Parallel.For(0, runs.Length, threads, run => runs[run] = Play(hero, chapter, gear, options.Seed + run, options, content));

            foreach (var run in runs.Where(run => options.PrintsEachRun || run.Failure != null))
                output.WriteLine($"  seed {run.Seed}: {run.Failure ?? $"{run.Result}"}");
            // A failed run has no result and OfType drops nulls, so the runs column counts
            // finished runs only: 48 of 50 adds 2 to the failures.
            var results = runs.Select(run => run.Result).OfType<ChapterResult>().ToList();
            output.WriteLine($"{hero,-10}{Row(chapter, results)}  {gear}".TrimEnd());
            played += results.Sum(result => result.Seconds);
            failures += runs.Length - results.Count;
        }

        // The first number is time inside the game, the second is real time: 7200 played seconds
        // print as 2.0 hours.
        output.WriteLine(FormattableString.Invariant($"{played / 3600:F1} hours of play in {watch.Elapsed.TotalSeconds:F0} s"));
        return failures == 0 ? 0 : 1;
    }

    static Outcome Play(string hero, int chapter, string? gear, int seed, ChapterOptions options, ContentCatalog content)
    {
        // Only these two kinds of exception become a failed outcome that lets the other runs go
        // on. Any other one leaves Parallel.For and ends the command.
        try
        {
            using var game = new TestGame(seed, content: content).InChapter(chapter, options.HeroLevel, hero, gear);
            using var player = new AutoPlayer(game, seed) { PicksAtRandom = options.PicksAtRandom };
            if (options.Card is { } card) Give(game, player, card);
            return new Outcome(seed, player.PlayChapter(), null);
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return new Outcome(seed, null, failure.Message);
        }
    }

    static void Give(TestGame game, AutoPlayer player, string card)
    {
        // The card can be bought only once the hero stands in the battle, so the game is played up
        // to that point first. PlayChapter then goes on from there.
        player.PlayUntil(() => game.Get<UnitsContainer>().PlayerUnits.Count > 0);
        game.Get<PlayerSkills>().BuySkills(new BuySkillsData([game.Get<DefinitionLibrary>().Get<SkillBase>(card)], BallsToPay: 0));
    }

    // Length and health left are those of the wins: a loss is short and leaves none.
    static string Row(int chapter, List<ChapterResult> results)
    {
        var wins = results.FindAll(result => result.IsWon);
        // The widths match the headings that Run prints, so a changed column needs a change in
        // both places. Runs without a health value before the boss are left out of that mean, not
        // counted as zero.
        return $"{chapter,7}{results.Count,6}"
            + $"{Mean(results.Select(result => result.IsWon ? 1d : 0), "0%"),6}"
            + $"{Mean(results.Where(result => !result.IsWon).Select(result => (double)result.Wave), "0.0"),14}"
            + $"{Mean(wins.Select(result => result.Seconds / 60), "0.0"),9}"
            + $"{Mean(results.Select(result => (double?)result.HealthBeforeBoss).OfType<double>(), "0%"),16}"
            + $"{Mean(wins.Select(result => (double)result.Health), "0%"),13}";
    }

    /// <summary>
    /// The average of no doubles throws, but that of no nullable doubles is null, which becomes a
    /// dash, as for the wave of losses when all runs were won.
    /// </summary>
    static string Mean(IEnumerable<double> values, string format) =>
        values.Select(value => (double?)value).Average()?.ToString(format, CultureInfo.InvariantCulture) ?? "-";

    /// <summary>
    /// Either Result or Failure is null, and Run tells the two cases apart by that.
    /// </summary>
    sealed record Outcome(int Seed, ChapterResult? Result, string? Failure);
}
