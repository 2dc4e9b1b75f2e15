using System.Globalization;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Templates;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Lets players who have lived some days go through a raid alone, each hero once, and prints how many levels they beat.</summary>
public static class RaidRoundsCommand
{
    public const string Usage = """
        raid-rounds 9 30 [--runs 9] [--seed 1] [--threads N] [--each]
                                    whole raids of a guild of one after so many days: nine fights, without the week's champion
        """;

    /// <summary>Nobody is expected to play more.</summary>
    const int FightsAWeek = 9;

    static readonly string[] Bosses = ["Baron", "Dowager", "Warden"];

    public static int Run(string[] arguments, TextWriter output)
    {
        if (ChapterOptions.Parse(["--runs", "9", .. arguments]) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var rounds = Enumerable.Range(options.Seed, options.Runs).AsParallel().AsOrdered().WithDegreeOfParallelism(options.Threads)
            .SelectMany(seed => Live(seed, [.. options.Chapters.Order()], content, output)).ToList();
        output.WriteLine("day  boss      heroes  levels beaten  to wave 5  to wave 10  last turns  minutes a fight  a round");
        foreach (var group in rounds.GroupBy(round => (round.Day, round.Boss)).OrderBy(group => group.Key))
        {
            var (all, fights) = (group.ToList(), group.SelectMany(round => round.Fights).ToList());
            var last = fights.FindAll(fight => fight.Wave == 10);
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{group.Key.Day,3}  {Bosses[group.Key.Boss],-8}{all.Average(round => round.Fights.Count),8:0.0}"
                + $"{all.Average(round => round.LevelsBeaten),15:0.0}{100 * fights.Count(fight => fight.Wave >= 5) / fights.Count,10}%"
                + $"{100 * last.Count / fights.Count,11}%{(last.Count > 0 ? last.Average(fight => fight.LastTurns) : 0),12:0.0}"
                + $"{fights.Average(fight => fight.Minutes),17:0.0}{all.Average(round => round.Fights.Sum(fight => fight.Minutes)),9:0}"));
            if (!options.PrintsEachRun) continue;
            foreach (var round in all) output.WriteLine($"  {round.LevelsBeaten:0.0}: {string.Join(", ", round.Fights)}");
        }

        return rounds.Count == options.Runs * options.Chapters.Count * Bosses.Length ? 0 : 1;
    }

    static List<Round> Live(int seed, int[] days, ContentCatalog content, TextWriter output)
    {
        List<Round> rounds = [];
        using var career = new Career(seed, content);
        try
        {
            foreach (var day in days)
            {
                while (career.Days.Count < day - 1) career.LiveADay();
                career.LiveADay(() =>
                {
                    for (var boss = 0; boss < Bosses.Length; boss++) rounds.Add(Play(career.Game, seed, day, boss));
                });
            }
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            output.WriteLine($"seed {seed}: {failure.Message}");
        }
        return rounds;
    }

    /// <summary>The weakest go first, as one fight kills one level at most.</summary>
    static Round Play(TestGame game, int seed, int day, int boss)
    {
        var heroes = game.Get<IHeroesService>();
        var team = heroes.GetHeroDefinitions().Where(hero => heroes.IsHeroUnlocked(hero.GetDefinitionId()))
            .OrderBy(hero => heroes.GetHeroServiceItem(hero.GetDefinitionId())!.GetLevel()).TakeLast(FightsAWeek).ToList();
        var (level, wounds, fights) = (1, 0f, new List<Fight>());
        foreach (var hero in team)
        {
            var fight = FightOnce(game.InRaid(level, boss, hero.GetDefinitionId()), seed * 100 + fights.Count, hero.GetName());
            fights.Add(fight);
            wounds += fight.Wounds;
            if (wounds > 0.999f) (level, wounds) = (level + 1, 0);
        }
        return new(day, boss, level - 1 + wounds, fights);
    }

    static Fight FightOnce(TestGame game, int seed, string hero)
    {
        using var player = new AutoPlayer(game, seed);
        var battle = game.Get<IGuildBossRaidBattleService>();
        var turns = 0;
        game.CountHeroTurns(() => turns += battle.IsCurrentWaveIsBoss() ? 1 : 0);
        var result = player.PlayChapter();
        var (total, damage) = ((float)battle.GetBossTotalHealth(), (float)battle.GetMidWaveDamagesDone());
        game.Get<IGameFlowService>().GoToMainMenuFromGuildBossRaidBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        return new(hero, result.Wave, total > 0 ? damage / total : 0, turns, (float)result.Seconds / 60);
    }

    /// <param name="LevelsBeaten">With the share of the one that still stands.</param>
    sealed record Round(int Day, int Boss, float LevelsBeaten, List<Fight> Fights);

    sealed record Fight(string Hero, int Wave, float Wounds, int LastTurns, float Minutes)
    {
        public override string ToString() => $"{Hero} {Wave}/{Wounds:0%}";
    }
}
