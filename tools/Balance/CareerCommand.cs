/*
 * Simulates careers in parallel, each with its own seed, and prints tables of what they earned,
 * reached and left unused. Run reads the options, and Lives takes one career through its days and
 * saves it on the way if asked to. Careers that fail are reported and left out of the figures. The
 * Write methods then sum up the rest, mostly by the middle value, and pass their rows to
 * WriteTable.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Lives several players' days side by side, and prints the middle one's figures as the tables of docs/career.md.</summary>
public static class CareerCommand
{
    public const string Usage = """
        career 30 [--runs 9] [--seed 1] [--threads N] [--each] [--saves FOLDER] [--keep FOLDER] [--from FOLDER] [--zone HOURS]
               [--all-heroes] [--power-cuts | --two-machines | --idle-machine]
                                    lives so many days, buying nothing; --zone -8 puts the player so far from UTC; --each prints
                                    every career's chapters; --saves writes the first career's save at some chapters, for the cheats
                                    to load; --keep leaves its data folder there, for the game to go on from today; --from goes on
                                    with such a folder, and counts the days from there; --all-heroes raises each hero who can be, in
                                    place of mostly the first; the last three ask whether the game survives being killed once a day,
                                    played on two machines in turn, or left open on another one over night
        """;

    static readonly Dictionary<string, ECareerTrouble> Troubles = new()
    {
        ["--power-cuts"] = ECareerTrouble.PowerCuts,
        ["--two-machines"] = ECareerTrouble.TwoMachines,
        ["--idle-machine"] = ECareerTrouble.IdleMachine,
    };

    /// <summary>
    /// Must ascend, since Save takes the last one that isn't above the player's chapter.
    /// </summary>
    static readonly int[] SavedChapters = [3, 5, 8, 12, 16, 20];
    /// <summary>
    /// Must ascend: WritePrizes starts each column's span after the day of the one before.
    /// </summary>
    static readonly int[] Days = [1, 3, 7, 14, 30, 60, 90];
    /// <summary>
    /// Must ascend, as WriteStrengths sums up the way from one row's chapter to the next.
    /// </summary>
    static readonly int[] Chapters = [2, 3, 4, 5, 6, 8, 10, 15, 20, 30, 40, 50, 60, 70, 80, 90, 100];

    /// <summary>
    /// Returns 0 if every career came through, 1 if one failed and 2 for arguments that can't be
    /// read.
    /// </summary>
    public static int Run(string[] arguments, TextWriter output)
    {
        var others = arguments.Where(word => !Troubles.ContainsKey(word)).ToList();
        // Take removes what it finds, so this must come before ChapterOptions.Parse, which gets
        // the words that are left.
        var (saveFolder, keptFolder, fromFolder) = (Take(others, "--saves"), Take(others, "--keep"), Take(others, "--from"));
        // A zone that is no number becomes NaN, which fails the range check below and leads to the
        // usage text.
        var zone = double.TryParse(Take(others, "--zone") ?? "0", CultureInfo.InvariantCulture, out var hours) ? hours : double.NaN;
        var raisesAll = others.Remove("--all-heroes");
        // Other words give the enum's zero value. Of several troubles the one with the highest
        // value counts.
        var trouble = arguments.Select(word => Troubles.GetValueOrDefault(word)).Max();
        // Just one number is accepted in the place of chapters, and it is the count of days. The
        // nine runs stand first, so a --runs of the user's follows them.
        if (ChapterOptions.Parse(["--runs", "9", .. others]) is not { Chapters: [var days] } options || zone is not (>= -12 and <= 14))
        {
            output.WriteLine(Usage);
            return 2;
        }

        var (content, watch) = (ContentCatalog.Of(ContentFolder.Locate()), Stopwatch.StartNew());
        // Each run writes only its own place, so no lock is needed. A place that stays null is a
        // career that failed.
        var lives = new Career?[options.Runs];
        Parallel.For(0, lives.Length, new ParallelOptions { MaxDegreeOfParallelism = options.Threads }, run =>
        {
            // The kept career starts so many days ago, so that it ends today and the game can go
            // on from there.
            DateTimeOffset? firstDay = run == 0 && keptFolder != null ? new DateTimeOffset(DateTime.UtcNow.Date).AddDays(-days) : null;
            // The career is disposed when its run ends, but its recorded figures are read
            // afterwards. Anything that needs the running game, such as CopyDataTo, has to happen
            // in here.
            using var career = new Career(options.Seed + run, content, trouble, firstDay, zone, fromFolder, raisesAll);
            if (!Lives(career, days, output, run == 0 ? saveFolder : null)) return;
            lives[run] = career;
            if (run == 0 && keptFolder != null) career.CopyDataTo(keptFolder);
        });
        var careers = lives.OfType<Career>().ToList();
        if (careers.Count == 0) return 1;

        // For 20 days this gives 1, 3, 7, 14, 20. Days below the count only, or 30 would come
        // twice for 30 days.
        int[] shown = [.. Days.Where(day => day < days), days];
        // Each figure has its own middle, so the numbers of a column may come from different
        // careers.
        WriteTable(output, ["after day", .. shown.Select(day => $"{day}")], careers[0].Days[0].Keys.Select(string[] (figure) =>
            [figure, .. shown.Select(day => Number(Middle(careers.Select(career => career.Days[day - 1][figure]))))]));
        WriteTable(output, ["opens", "on day"], careers[0].Openings.Days.Keys.Select(string[] (feature) =>
            [feature, string.Join(' ', careers.Select(career => career.Openings.Days.GetValueOrDefault(feature)).Order().Distinct())]));
        WriteSources(output, careers);
        WriteUnused(output, careers, shown);
        WritePrizes(output, careers, shown);
        WriteStrengths(output, careers, content);
        foreach (var career in careers.Where(_ => options.PrintsEachRun))
            output.WriteLine(string.Join(' ', career.Days.Select(day => day["chapters won"])));
        output.WriteLine($"Longest stay in a chapter, in days: {string.Join(' ', careers.Select(career => career.LongestStay).Order())}");
        output.WriteLine($"{careers.Count} of {lives.Length} careers without an error, in {watch.Elapsed.TotalSeconds:F0} s");
        return careers.Count == lives.Length ? 0 : 1;
    }

    /// <summary>Takes an option and its value out of the words.</summary>
    static string? Take(List<string> words, string option)
    {
        // An option without a value stays among the words, for ChapterOptions.Parse to deal with.
        var at = words.IndexOf(option);
        if (at < 0 || at + 1 == words.Count) return null;
        var value = words[at + 1];
        words.RemoveRange(at, 2);
        return value;
    }

    static bool Lives(Career career, int days, TextWriter output, string? saveFolder)
    {
        try
        {
            while (career.Days.Count < days)
            {
                // A day counts only once LiveADay has added it to Days, which is what ends the
                // loop.
                career.LiveADay(() =>
                {
                    if (saveFolder != null) Save(career, saveFolder);
                });
            }
            return true;
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            output.WriteLine($"seed {career.Seed}, day {career.Days.Count + 1}: {failure}");
            return false;
        }
    }

    /// <summary>Keeps the first save that stands at or after each of the chapters.</summary>
    static void Save(Career career, string folder)
    {
        var next = career.Game.Get<IMainChapterService>().GetTopCompletedChapter() + 1;
        // At chapter 9 the save for 8 is due. Below chapter 3 LastOrDefault gives 0 and nothing is
        // written.
        if (SavedChapters.LastOrDefault(chapter => chapter <= next) is not (not 0 and var due)) return;
        var path = Path.Combine(folder, $"save-chapter-{due:00}.json");
        // The first save stays, also one that an earlier run left in the folder.
        if (File.Exists(path)) return;
        Directory.CreateDirectory(folder);
        // Holds the chapter really reached, which may be above the one in the file's name.
        var save = new { type = "GotoSavefile", Chapter = next, Json = career.Game.Get<IDataHandler>().SerializeDataToJson() };
        File.WriteAllText(path, JsonSerializer.Serialize(save) + "\n");
    }

    static void WriteSources(TextWriter output, List<Career> careers)
    {
        string[] wallets = ["hero tokens", "card shards", "coins", "diamonds", "designs", "hero cards", "guild tokens"];
        var sources = careers.SelectMany(career => career.Sources.Keys).Select(key => key.Source).Distinct().ToList();
        // The mean and not the middle: a source that one career in nine has used still shows,
        // where the middle would be 0. A missing source counts as 0.
        WriteTable(output, ["earned by", .. wallets], sources.Select(string[] (source) =>
            [source, .. wallets.Select(wallet => Number(careers.Average(career => career.Sources.GetValueOrDefault((source, wallet)))))]));
    }

    static void WriteUnused(TextWriter output, List<Career> careers, int[] shown)
    {
        var wallets = careers.SelectMany(career => career.Unused).SelectMany(day => day.Keys).Distinct().ToList();
        // A wallet that a career doesn't list on that day counts as 0.
        WriteTable(output, ["unused, in next prices, after day", .. shown.Select(day => $"{day}")], wallets.Select(string[] (wallet) =>
            [wallet, .. shown.Select(day => Number(Middle(careers.Select(career => career.Unused[day - 1].GetValueOrDefault(wallet)))))]));
    }

    /// <summary>The least and the best since the column before.</summary>
    static void WritePrizes(TextWriter output, List<Career> careers, int[] shown)
    {
        var sources = careers.SelectMany(career => career.Prizes).Select(prize => prize.Source).Distinct().Order().ToList();
        string[] heads = ["rewards, in % of the next upgrade, until day", .. shown.Select(day => $"{day}")];
        WriteTable(output, heads, sources.Select(string[] (source) =>
            [source, .. shown.Select((day, column) => Range(source, column == 0 ? 0 : shown[column - 1], day))]));

        // The first day is left out and the last included: after 3 until 7 means days 4 to 7. A
        // career without such a prize gives 0 for both ends and still counts towards the middle.
        string Range(string source, int after, int until)
        {
            var worths = careers.Select(career => career.Prizes
                .Where(prize => prize.Source == source && prize.Day > after && prize.Day <= until)
                .Select(prize => 100 * prize.Worth).DefaultIfEmpty().ToList()).ToList();
            return $"{Number(Middle(worths.Select(all => all.Min())))} to {Number(Middle(worths.Select(all => all.Max())))}";
        }
    }

    static void WriteStrengths(TextWriter output, List<Career> careers, ContentCatalog content)
    {
        // Only chapters that more than half of the careers reached: of nine, five are enough and
        // four aren't. So each row has at least one arrival for Middle.
        var reached = Chapters.Where(chapter => 2 * careers.Count(career => career.Arrivals.ContainsKey(chapter)) > careers.Count).ToList();
        var plan = Strength.Planned(reached, content);
        // Keys of the arrivals as well as heads. "stats" must stay last, because it is compared
        // with the plan as middles[^1].
        string[] figures = ["day", "hero level", "level, perks", "stars", "cards", "gear", "pets", "stats"];
        string[] heads = ["arriving at chapter", .. figures, "plan", "stats against the plan", "first tries won on the way",
            "strength by those"];
        WriteTable(output, heads, reached.Select(string[] (chapter, row) =>
        {
            var arrivals =
                careers.Select(career => career.Arrivals.GetValueOrDefault(chapter)).OfType<Dictionary<string, double>>().ToList();
            var middles = figures.Select(figure => Middle(arrivals.Select(arrival => arrival[figure]))).ToList();
            var from = row == 0 ? 1 : reached[row - 1];
            // The tries at all chapters since the row before, over all careers: for the row of 10
            // after 8 these are chapters 8 and 9.
            var way = careers.SelectMany(career => career.Arrivals).Where(tried => tried.Key >= from && tried.Key < chapter).ToList();
            var won = way.Count(tried => tried.Value["tries"] == 1 && tried.Value["wins"] == 1);
            return
            [
                $"{chapter}", .. middles.Select(Number), Number(plan[chapter]), Number(middles[^1] / plan[chapter]),
                way.Count == 0 ? "" : $"{100 * won / way.Count} %",
                from < 10 || way.Count == 0 ? "" : Number(Strength.ByFirstTries(won, way.Count - won)),
            ];
        }));
    }

    static void WriteTable(TextWriter output, string[] heads, IEnumerable<string[]> rows)
    {
        // The last Prepend comes out first: the heads, then the dashes that Markdown wants below
        // them, then the rows.
        foreach (var row in rows.Prepend([.. heads.Select(_ => "---")]).Prepend(heads)) output.WriteLine($"| {string.Join(" | ", row)} |");
        output.WriteLine();
    }

    /// <summary>
    /// Of an even count this is the upper of the two in the middle. It needs at least one value,
    /// since the pattern matches an empty list too and the index would then fail.
    /// </summary>
    static double Middle(IEnumerable<double> values) => values.Order().ToList() is var sorted ? sorted[sorted.Count / 2] : 0;

    /// <summary>
    /// About three digits: 3.14, 45.7, 1,235. The invariant culture keeps the tables the same on
    /// each machine.
    /// </summary>
    static string Number(double value) => value.ToString(value < 10 ? "0.##" : value < 100 ? "0.#" : "N0", CultureInfo.InvariantCulture);
}
