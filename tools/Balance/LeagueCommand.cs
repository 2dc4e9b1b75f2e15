/*
 * Plays league matches for each chosen chapter and hero against the other heroes, prints a line
 * for each pair, and ends with tables over all matches. Run spreads the matches over threads, and
 * Play builds a fresh game for each and returns a Match with either a result or the message of a
 * failure. Only after a row's matches are finished does one thread add them to the shared list and
 * to HeroOdds, so neither needs a lock. HeroOdds and HexOdds print last because they draw on every
 * row.
 */
using System.Diagnostics;
using System.Globalization;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Plays whole league matches, each hero against all others in turn, and prints how they went.</summary>
public static class LeagueCommand
{
    public const string Usage = """
        league 13 [--hero Nova,Hald|all] [--runs 50] [--seed 1] [--threads N] [--random] [--each]
                                    plays so many league matches with each hero, as a player who has arrived at that chapter,
                                    against opponents of the same strength
        """;

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        // The field holds all heroes, not just those asked for with --hero, so a single chosen
        // hero still meets everybody else.
        var (content, field, watch) = (ContentCatalog.Of(ContentFolder.Locate()), TestGame.HeroNames(), Stopwatch.StartNew());
        var (played, failures, all, odds) = (0d, 0, new List<LeagueResult>(), new HeroOdds());
        output.WriteLine("hero      chapter  matches   won  first fall in wave  victory waves  minutes");
        // Here the chapter changes slowest, so all heroes of one chapter stand together.
        foreach (var (hero, chapter) in from chapter in options.Chapters from hero in options.Heroes select (hero, chapter))
        {
            // The case is ignored because the hero's name may come from the command line, and
            // nobody is to meet himself.
            var rivals = field.Where(rival => !rival.Equals(hero, StringComparison.OrdinalIgnoreCase)).ToList();
            // Rivals take turns by the number of the run: with three of them, runs 0 to 4 meet
            // rivals 0, 1, 2, 0 and 1. Runs that are a multiple of the number of rivals give each
            // the same share. AsOrdered keeps the matches in order of seed, whichever ends first.
            var matches = Enumerable.Range(0, options.Runs).AsParallel().AsOrdered().WithDegreeOfParallelism(options.Threads)
                .Select(run => Play(hero, rivals[run % rivals.Count], chapter, options.Seed + run, options.PicksAtRandom, content))
                .ToList();
            foreach (var match in matches.Where(match => options.PrintsEachRun || match.Failure != null)) output.WriteLine($"  {match}");

            var results = matches.Select(match => match.Result).OfType<LeagueResult>().ToList();
            all.AddRange(results);
            // One match counts for both heroes, as a win for one and a loss for the other. Failed
            // matches count for neither.
            foreach (var match in matches.Where(match => match.Result != null)) odds.Count(hero, match.Rival, match.Result!);
            played += results.Sum(result => result.Seconds);
            failures += matches.Count - results.Count;
            // Victory waves are averaged over the wins alone, the other figures over all finished
            // matches.
            output.WriteLine($"{hero,-10}{chapter,7}{results.Count,9}{Mean(results, result => result.IsWon ? 1 : 0, "0%"),6}"
                + $"{Mean(results, result => result.Wave, "0.0"),20}"
                + $"{Mean(results.FindAll(result => result.IsWon), result => result.VictoryWaves, "0.0"),15}"
                + $"{Mean(results, result => result.Seconds / 60, "0.0"),9}");
        }

        odds.Print(options.Heroes, output);
        HexOdds.Print(all, content, output);
        output.WriteLine(FormattableString.Invariant($"{played / 3600:F1} hours of play in {watch.Elapsed.TotalSeconds:F0} s"));
        // One failed match in any row is enough for 1, though all tables are still printed.
        return failures == 0 ? 0 : 1;
    }

    static Match Play(string hero, string rival, int chapter, int seed, bool picksAtRandom, ContentCatalog content)
    {
        // These two exceptions cost one match only; others end the whole command.
        try
        {
            using var game = new TestGame(seed, bind: NobodyElse.Bind, content: content).AtChapter(chapter, hero: hero);
            game.WithEqualOpponent(rival);
            game.InLeagueMatch(rival);
            return new Match(seed, rival, new LeaguePlayer(game, playsBothSides: true, picksAtRandom).PlayMatch(), null);
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return new Match(seed, rival, null, failure.Message);
        }
    }

    /// <summary>
    /// Average throws on an empty list, which happens when a hero has won nothing or all matches
    /// failed, so a dash is printed instead.
    /// </summary>
    static string Mean(List<LeagueResult> results, Func<LeagueResult, double> figure, string format) =>
        results.Count == 0 ? "-" : results.Average(figure).ToString(format, CultureInfo.InvariantCulture);

    /// <summary>
    /// Either Result or Failure is null. ToString picks its text by that, so the same line serves
    /// --each and failures.
    /// </summary>
    sealed record Match(int Seed, string Rival, LeagueResult? Result, string? Failure)
    {
        public override string ToString() => Result == null
            ? $"seed {Seed}, {Rival}: {Failure}"
            : FormattableString.Invariant($"seed {Seed}, {Rival}: {(Result.IsWon ? "won" : "lost")}, wave {Result.Wave}, ")
                + $"bought {string.Join(' ', Result.Choices)}, opponent {string.Join(' ', Result.OpponentsChoices)}";
    }
}
