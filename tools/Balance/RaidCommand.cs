using System.Globalization;
using Brimvale.Common.Guild;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Fights the guild's bosses through the real game, and prints how far the hero came and what he did to them.</summary>
public static class RaidCommand
{
    public const string Usage = """
        raid 18 45 [--boss 4] [--hero Nova,Hald|all] [--level 6] [--runs 50] [--seed 1] [--threads N] [--random] [--each]
                                    fights each boss of that level as a player who has arrived at those chapters
        """;

    static readonly string[] Bosses = ["Baron", "Dowager", "Warden"];

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(arguments) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var failures = 0;
        output.WriteLine("hero      chapter  boss      wave 5  wave 10  killed    damage  on visit  of health  last turns  minutes");
        foreach (var (hero, chapter, boss) in from hero in options.Heroes
                                              from chapter in options.Chapters
                                              from boss in Enumerable.Range(0, Bosses.Length)
                                              select (hero, chapter, boss))
        {
            var runs = Enumerable.Range(options.Seed, options.Runs).AsParallel().AsOrdered().WithDegreeOfParallelism(options.Threads)
                .Select(seed => Fight(hero, chapter, boss, seed, options, content)).ToList();
            foreach (var run in runs.Where(run => options.PrintsEachRun || run.Failure != null)) output.WriteLine($"  {run}");
            failures += runs.Count(run => run.Failure != null);

            var last = runs.FindAll(run => run.Wave == 10);
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{hero,-10}{chapter,7}  {Bosses[boss],-8}{Share(run => run.Wave >= 5),7}%{Share(run => run.Wave == 10),8}%"
                + $"{Share(run => run.IsKilled),7}%{runs.Average(run => run.Damage),10:0}{runs.Average(run => run.VisitDamage),10:0}"
                + $"{100 * runs.Average(run => run.HealthShare),10:0}%{(last.Count > 0 ? last.Average(run => run.LastTurns) : 0),12:0.0}"
                + $"{runs.Average(run => run.Seconds) / 60,9:0.0}"));

            int Share(Func<Outcome, bool> condition) => 100 * runs.Count(condition) / runs.Count;
        }

        return failures == 0 ? 0 : 1;
    }

    static Outcome Fight(string hero, int chapter, int boss, int seed, ChapterOptions options, ContentCatalog content)
    {
        try
        {
            using var game = new TestGame(seed, content: content).AtChapter(chapter, options.HeroLevel, hero);
            game.InRaid(options.BossLevel, boss);
            using var player = new AutoPlayer(game, seed) { PicksAtRandom = options.PicksAtRandom };
            var battle = game.Get<IGuildBossRaidBattleService>();
            var (turns, visitDamage) = (0, 0f);
            battle.OnWaveIndexChanged += () =>
            {
                if (battle.GetWaveIndex() == 5) visitDamage = (float)battle.GetMidWaveDamagesDone();
            };
            game.CountHeroTurns(() => turns += battle.IsCurrentWaveIsBoss() ? 1 : 0);

            var result = player.PlayChapter();
            var (total, damage) = ((float)battle.GetBossTotalHealth(), (float)battle.GetMidWaveDamagesDone());
            if (result.Wave == 5) visitDamage = damage;
            return new Outcome(seed, result.Wave, damage, visitDamage, total > 0 ? damage / total : 0, turns, result.Seconds, null);
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            return new Outcome(seed, 0, 0, 0, 0, 0, 0, failure.Message);
        }
    }

    sealed record Outcome(int Seed, int Wave, float Damage, float VisitDamage, float HealthShare, int LastTurns, double Seconds,
        string? Failure)
    {
        public bool IsKilled => HealthShare >= 0.999f;
    }
}
