using System.Diagnostics;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>
/// Drops ten balls through every level many times, aimed well three times out of four, and compares the yield with its plan.
/// </summary>
public static class BoardsCommand
{
    const int Balls = 10;
    const int DefaultRuns = 50;

    // A level's TotalMultiplierValue is its planned yield without the tenth that the fast mode adds.
    const float PlanFactor = 1.1f;

    public static int Run(string[] arguments, TextWriter output)
    {
        var hasRuns = int.TryParse(arguments.FirstOrDefault(), out var runs) && runs > 0;
        var named = arguments[(hasRuns ? 1 : 0)..];
        if (named.Except(BoardTable.LevelNames()).FirstOrDefault() is { } unknown)
        {
            output.WriteLine($"There is no level '{unknown}'.");
            return 2;
        }

        output.WriteLine("level        planned  measured  ratio   worst    best  seconds  times faster");
        var levels = named.Length > 0 ? named : BoardTable.LevelNames();
        var ratios = levels.Select(level => Measure(level, hasRuns ? runs : DefaultRuns, output));
        output.WriteLine(FormattableString.Invariant($"all levels together reach {ratios.Average():P0} of their plan"));
        return 0;
    }

    static double Measure(string level, int runs, TextWriter output)
    {
        using var table = new BoardTable();
        var (watch, yields) = (Stopwatch.StartNew(), new List<double>());
        for (var run = 0; run < runs; run++)
        {
            table.Place(level, Balls);
            yields.Add(table.Play() / Balls);
        }

        var (planned, measured, played) = (table.Level.TotalMultiplierValue * PlanFactor, yields.Average(), table.World.Clock.RealTime);
        output.Write(FormattableString.Invariant($"{level,-12}{planned,8:F1}{measured,10:F1}{measured / planned,7:F2}"));
        output.Write(FormattableString.Invariant($"{yields.Min(),8:F1}{yields.Max(),8:F1}"));
        output.WriteLine(FormattableString.Invariant($"{played / runs,9:F1}{played / watch.Elapsed.TotalSeconds,14:F0}"));
        return measured / planned;
    }
}
