using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Tries to break the game: plays many rough sessions side by side, and prints those that went wrong.</summary>
public static class SessionsCommand
{
    public const string Usage = """
        sessions 1-20 [--hero Nova,Hald|all] [--runs 50] [--seed 1] [--threads N] [--gear hive+3]
                                    plays two battles from each chapter on, with wild presses, restarts, or both
        """;

    const int Battles = 2;

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var sessions =
            from seed in Enumerable.Range(options.Seed, options.Runs)
            from hero in options.Heroes
            from chapter in options.Chapters
            from gear in options.Outfits
            select (hero, chapter, gear, seed);
        var (played, failures) = (0, 0);
        Parallel.ForEach(sessions, new ParallelOptions { MaxDegreeOfParallelism = options.Threads }, session =>
        {
            Interlocked.Increment(ref played);
            if (Play(session.hero, session.chapter, session.gear, session.seed, content) is not { } failure) return;

            Interlocked.Increment(ref failures);
            output.WriteLine($"{session.hero} {session.gear}, chapter {session.chapter}, seed {session.seed}: {failure}");
        });
        output.WriteLine($"{failures} of {played} sessions went wrong");
        return failures == 0 ? 0 : 1;
    }

    static string? Play(string hero, int chapter, string? gear, int seed, ContentCatalog content)
    {
        try
        {
            var kind = (seed + chapter) % 3;
            using var session = new RoughSession(chapter, seed * 1000 + chapter, content, hero, gear)
            {
                SecondsBetweenFrenzies = kind == 0 ? float.PositiveInfinity : 15,
                SecondsBetweenRestarts = kind == 1 ? float.PositiveInfinity : 90,
            };
            session.Play(Battles);
            return null;
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return failure.Message;
        }
    }
}
