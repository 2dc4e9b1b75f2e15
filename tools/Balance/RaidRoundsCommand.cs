using System.Globalization;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Core.Constants;
using Brimvale.Engine;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;
using Brimvale.Features.Cheats;
using Brimvale.Features.Guilds;
using Brimvale.Testing;

namespace Brimvale.Balance;

/// <summary>Lets players who have lived some days go through a raid alone, each hero once, and prints how many levels they beat.</summary>
public static class RaidRoundsCommand
{
    public const string Usage = """
        raid-rounds 9 30 [--runs 9] [--seed 1] [--threads N] [--each] [--members 30]
                                    whole raids of a guild of one after so many days: nine fights, without the week's champion; with
                                    --members, of so many equals who use every ticket and all their heroes; after "1000" days they
                                    own all that there is, at its highest level
        """;

    /// <summary>Nobody is expected to play more.</summary>
    const int FightsAWeek = 9;

    /// <summary>Two at the start, one every twelve hours and a spare each day.</summary>
    const int TicketsAWeek = 20;

    const int ChampionDays = 6;

    /// <summary>Nobody needs to live them to know what is there in the end.</summary>
    const int DaysToEverything = 1000;

    /// <summary>After that a player leaves a fight that neither side can end. His wounds count.</summary>
    const double PatienceSeconds = 15 * 60;

    /// <summary>Of one hero against one level. The others of the guild do the same.</summary>
    const int FightsTried = 2;

    static readonly string[] Bosses = ["Baron", "Dowager", "Warden"];

    public static int Run(string[] arguments, TextWriter output)
    {
        var words = arguments.ToList();
        var (at, members) = (words.IndexOf("--members"), 1);
        if (at >= 0 && int.TryParse(words.ElementAtOrDefault(at + 1), out members)) words.RemoveRange(at, 2);
        if (ChapterOptions.Parse(["--runs", "9", .. words]) is not { } options)
        {
            output.WriteLine(Usage);
            return 2;
        }

        var content = ContentCatalog.Of(ContentFolder.Locate());
        var rounds = Enumerable.Range(options.Seed, options.Runs).AsParallel().AsOrdered().WithDegreeOfParallelism(options.Threads)
            .SelectMany(seed => Live(seed, [.. options.Chapters.Order()], members, content, output)).ToList();
        if (members > 1) return 0;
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

    static List<Round> Live(int seed, int[] days, int members, ContentCatalog content, TextWriter output)
    {
        List<Round> rounds = [];
        if (members > 1 && days is [DaysToEverything])
        {
            using var game = WithEverything(seed, content);
            PlayAllBosses(game, DaysToEverything);
            return rounds;
        }

        using var career = new Career(seed, content);
        try
        {
            foreach (var day in days)
            {
                while (career.Days.Count < day - 1) career.LiveADay();
                career.LiveADay(() => PlayAllBosses(career.Game, day));
            }
        }
        catch (Exception failure) when (failure is InvalidOperationException or TimeoutException)
        {
            output.WriteLine($"seed {seed}: {failure.Message}");
        }
        return rounds;

        void PlayAllBosses(TestGame game, int day)
        {
            for (var boss = 0; boss < Bosses.Length; boss++)
            {
                if (members == 1) rounds.Add(Play(game, seed, day, boss));
                else output.WriteLine($"seed {seed}, day {day}, {Bosses[boss]}: {PlayTogether(game, seed, boss, members)}");
            }
        }
    }

    static TestGame WithEverything(int seed, ContentCatalog content)
    {
        var game = new TestGame(seed, content: content).AtHome(chaptersWon: 250);
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.Get<IReadOnlyList<ICheatPage>>().OfType<GuildBossRaidPowerCheats>().Single().GetCheats().OfType<CheatButton>().Last().Run();
        game.Get<ICheatsService>().LevelUpToMaxAllPets();
        game.Get<ICheatsService>().LevelUpToMaxAllPetBuilds();
        return game;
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

    /// <returns>The level at which the guild stands after each hero's turn.</returns>
    static string PlayTogether(TestGame game, int seed, int boss, int members)
    {
        var (heroes, champion) = (game.Get<IHeroesService>(), game.Get<IGuildBossRaidService>().GetBossRaidData().BoostedHeroID);
        var team = heroes.GetHeroDefinitions().Select(hero => hero.GetDefinitionId()).Where(heroes.IsHeroUnlocked)
            .SelectMany(hero => Enumerable.Repeat(hero, hero == champion ? ChampionDays : 1))
            .OrderBy(hero => heroes.GetHeroServiceItem(hero)!.GetLevel()).TakeLast(TicketsAWeek).ToList();
        var (level, left, tried, steps) = (1, 1f, new Dictionary<(string, int), List<float>>(), new List<string>());
        foreach (var hero in team)
        {
            for (var member = 0; member < members; member++)
            {
                if (!tried.TryGetValue((hero, level), out var wounds)) tried[(hero, level)] = wounds = [];
                if (wounds.Count < FightsTried) wounds.Add(FightOnce(game.InRaid(level, boss, hero), seed * 100 + member, hero).Wounds);
                left -= wounds[member % wounds.Count];
                if (left < 0.001f) (level, left) = (level + 1, 1);
            }
            steps.Add($"{heroes.GetHeroServiceItem(hero)!.GetLevel()}: {level}");
        }
        return $"{level - left:0.0} levels beaten; after the heroes of level {string.Join(", ", steps)}";
    }

    static Fight FightOnce(TestGame game, int seed, string hero)
    {
        using var player = new AutoPlayer(game, seed);
        var battle = game.Get<IGuildBossRaidBattleService>();
        var turns = 0;
        game.CountHeroTurns(() => turns += battle.IsCurrentWaveIsBoss() ? 1 : 0);
        var start = game.World.Clock.RealTime;
        player.PlayUntil(() => player.IsOver || game.World.Clock.RealTime > start + PatienceSeconds);
        var (wave, minutes) = (battle.GetWaveIndex() + 1, (float)(game.World.Clock.RealTime - start) / 60);
        var (total, damage) = ((float)battle.GetBossTotalHealth(), (float)battle.GetMidWaveDamagesDone());
        game.Get<IGameFlowService>().GoToMainMenuFromGuildBossRaidBattle();
        game.ArriveAt(ScenesNames.MAIN_MENU);
        return new(hero, wave, total > 0 ? damage / total : 0, turns, minutes);
    }

    /// <param name="LevelsBeaten">With the share of the one that still stands.</param>
    sealed record Round(int Day, int Boss, float LevelsBeaten, List<Fight> Fights);

    sealed record Fight(string Hero, int Wave, float Wounds, int LastTurns, float Minutes)
    {
        public override string ToString() => $"{Hero} {Wave}/{Wounds:0%}";
    }
}
