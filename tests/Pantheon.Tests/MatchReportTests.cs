/*
 * Cuts a league match short by disposing the game in the middle of it, then starts a second game
 * on the same folder and expects the match to be reported as forfeited. The first block plays a
 * finished wave and the start of another. The rest reads the play log that the second run leaves
 * in the folder.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Desktop.Outside;
using Newtonsoft.Json.Linq;
using Zarnok;

namespace Brimvale.Pantheon.Tests;

public sealed class MatchReportTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AMatchThatTheGamesEndCutsShortIsReportedAsGivenUp(bool isScoreAskedForFirst)
    {
        using var folder = new TemporaryFolder();
        using (var game = Start(folder))
        {
            var reports = game.Get<IPantheonAnalyticsService>();
            game.Get<IPantheonSeasonService>().MarkBattleStarted();
            reports.StartGame();
            // Started twice on purpose: the log may hold only one start.
            reports.StartGame();
            // Reported as 100, since the starting health is capped, while the damage of 140
            // percent below is kept as it is.
            reports.RegisterCurrentWaveHeroStartHp(130);
            reports.RegisterPickedCards(["cm_apple"]);
            game.World.Run(2.5f);
            reports.RegisterCompletedWave(heroHpPercent: 60, enemyHeroHpPercent: 80, heroDamageTakenPercent: 140);
            // Wave 1 is already complete, so these values are ignored and the report keeps 60 and
            // 140. Its 2.5 seconds are reported as 2.
            reports.RegisterCompletedWave(heroHpPercent: 1, enemyHeroHpPercent: 1, heroDamageTakenPercent: 1);
            // Moves on to a second wave, which is never finished but still counts as played.
            reports.UpdateCurrentWave(isBonusWave: false);
            game.World.Run(0.1f);
        }

        using var next = Start(folder);
        // Reading the score may be the first thing to touch the season after a start. The report
        // must come out the same whether it is or not.
        if (isScoreAskedForFirst) Assert.Equal(0, next.Get<IPantheonSeasonService>().Score);
        next.World.Run(3);

        Assert.Single(Reported("pantheon_game_start"));
        var end = Assert.Single(Reported("pantheon_game_finish"));
        Assert.Equal(("1", "True", "False", "2"),
            (At(end, "game_id"), At(end, "is_forfeit"), At(end, "is_won"), At(end, "waves_played_count")));
        var wave = JObject.Parse(At(end, "wave_finish"))["wave_1"]!;
        Assert.Equal((100, 60, 140, 2, "cm_apple"), ((int)wave["hero_hp_start"]!, (int)wave["hero_hp"]!, (int)wave["hero_damage_taken"]!,
            (int)wave["wave_duration"]!, (string?)wave["card_picked_1"]));
        Assert.Equal("en_gnawer", (string?)JObject.Parse(At(end, "barracks")).SelectToken("slot_n_m.unit_id"));

        List<JObject> Reported(string name)
        {
            // The log has to be flushed before its file is read.
            next.Get<PlayLog>().Flush();
            var lines = (next.Get<PublisherFiles>().Read("play-log.jsonl") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
            return [.. lines.Select(JObject.Parse).Where(line => (string?)line["name"] == name)];
        }

        // Finds the key at any depth and gives its value as text, so nested reports are parsed
        // again. A missing key throws.
        static string At(JObject line, string key) =>
            line.Descendants().OfType<JProperty>().First(member => member.Name == key).Value.ToString();
    }

    static TestGame Start(TemporaryFolder folder) => new TestGame(dataFolder: folder.Path).SavesLoaded();
}
