/*
 * Turns the words after a command's name into the settings that the chapters, league and mixtures
 * commands read. Parse walks the words once, handles the flags itself and offers what is left
 * first to TryAddChapters, then to TrySet together with the word behind it. A word that neither
 * accepts makes the whole result null, on which those commands print their usage and return 2.
 */
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>The words after <c>chapters</c>.</summary>
sealed class ChapterOptions
{
    public List<int> Chapters { get; } = [];
    public int Runs { get; private set; } = 50;
    public int Seed { get; private set; } = 1;
    public int Threads { get; private set; } = Environment.ProcessorCount;
    public int League { get; private set; } = 1;
    public int BossLevel { get; private set; } = 1;
    public int? HeroLevel { get; private set; }
    public List<string> Heroes { get; private set; } = ["Yasuhiro"];
    /// <summary>
    /// The chapters command plays a row for each entry, so the single null gives one row without
    /// chosen gear, where an empty list would play nothing.
    /// </summary>
    public List<string?> Outfits { get; private set; } = [null];
    public string? Card { get; private set; }
    public bool PicksAtRandom { get; private set; }
    public bool PrintsEachRun { get; private set; }

    /// <summary>Null for words that make no sense, or that name no chapter.</summary>
    public static ChapterOptions? Parse(string[] arguments)
    {
        var options = new ChapterOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            // The last branch steps over a value only if the word is no chapter: 1-5 8 --runs 20
            // adds 1 to 5 and 8, then reads 20 for --runs.
            if (arguments[i] == "--random") options.PicksAtRandom = true;
            else if (arguments[i] == "--each") options.PrintsEachRun = true;
            else if (arguments[i] == "--hero" && ++i < arguments.Length) options.Heroes = HeroesNamed(arguments[i]);
            else if (arguments[i] == "--card" && ++i < arguments.Length) options.Card = arguments[i];
            else if (arguments[i] == "--gear" && ++i < arguments.Length) options.Outfits = [.. arguments[i].Split(',')];
            else if (!options.TryAddChapters(arguments[i]) && !options.TrySet(arguments[i], arguments.ElementAtOrDefault(++i))) return null;
        }

        return options.Chapters.Count > 0 ? options : null;
    }

    static List<string> HeroesNamed(string names) => names == "all" ? TestGame.HeroNames() : [.. names.Split(',')];

    /// <summary>
    /// Zero, negative numbers, null, other text and numbers too big for an int give null, so
    /// numeric settings stay at 1 or above.
    /// </summary>
    static int? Positive(string? word) => int.TryParse(word, out var number) && number > 0 ? number : null;

    bool TryAddChapters(string word)
    {
        // A lone 8 is both first and last. A name such as --runs has an empty part before its
        // first dash, so it is refused here and goes on to TrySet.
        var ends = word.Split('-', 2);
        if (Positive(ends[0]) is not { } first || Positive(ends[^1]) is not { } last || last < first) return false;

        Chapters.AddRange(Enumerable.Range(first, last - first + 1));
        return true;
    }

    bool TrySet(string name, string? value)
    {
        if (Positive(value) is not { } number) return false;

        if (name == "--runs") Runs = number;
        else if (name == "--seed") Seed = number;
        else if (name == "--threads") Threads = number;
        else if (name == "--league") League = number;
        else if (name == "--boss") BossLevel = number;
        else if (name == "--level") HeroLevel = number;
        else return false;
        return true;
    }
}
