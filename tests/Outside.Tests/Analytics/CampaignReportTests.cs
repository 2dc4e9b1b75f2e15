/*
 * Plays whole chapters with AutoPlayer and compares the play log with what happened, so the
 * reports are tested together with the battle that sends them. A wave is a pair of game_start and
 * game_finish lines, and other stretches such as the intro show up there with a wave that isn't a
 * number. One test reads the log from disk after the game has closed, and the last one skips the
 * battle and upgrades a hero and a card directly.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GameMovies;
using Newtonsoft.Json.Linq;

namespace Brimvale.Outside.Tests.Analytics;

public sealed class CampaignReportTests
{
    [Fact]
    public void ANewPlayersFirstChapterIsInThePlayLogWaveByWave()
    {
        using var game = new TestGame().Loaded();
        using var player = new AutoPlayer(game);
        var waves = game.Get<IMainChaptersBattleService>().GetStageInfo().Waves.Count;

        Assert.True(player.PlayChapter().IsWon);

        // Keeps only the numbered waves. With three of them the expected lines would be "1 True
        // False 1", "2 True False 1" and "3 True True 1".
        var finished = game.Logged("game_finish").FindAll(line => int.TryParse(line.At("context.wave"), out _));
        Assert.Equal(Enumerable.Range(1, waves).Select(wave => $"{wave} True {wave == waves} 1"),
            finished.Each("context.wave", "values.status", "context.is_last_wave", "context.attempt_count"));
        // Compares all lines, the unnumbered ones too: whatever was started must be finished, in
        // the same order.
        Assert.Equal(game.Logged("game_start").Each("context.wave"), game.Logged("game_finish").Each("context.wave"));
        Assert.Contains(finished, wave => (int)wave["context"]!["hero_damage_taken"]! > 0 && (int)wave["context"]!["hero_hp"]! < 100);
        Assert.Contains(finished, wave => (int)wave["context"]!["ball_balance_before_purchase"]! > 0);
        // The last wave carries the time of the whole chapter, which must match the sum of the
        // waves to a tenth of a second.
        Assert.Equal(finished.Sum(wave => (double)wave["context"]!["wave_duration"]!),
            (double)finished[^1]["context"]!["chapter_duration"]!, 0.1);

        // hero_used is JSON inside a string, so it has to be parsed a second time.
        var used = JObject.Parse(finished[^1].At("context.hero_used"));
        Assert.Equal("hero", used.At("key_a.key"));
        Assert.NotEmpty(used.At("key_t.CardSlot_0"));
        Assert.Equal("Chapter intro", game.Logged("narration_end")[0].At("context.placement"));
        Assert.Contains("purple_star In main_chapter_win_gameplay",
            game.Logged("item_transaction").Each("values.item", "values.direction", "values.placement"));
        // Adds just the stars that are missing, so the player rises by one level, to 2.
        game.Get<IBlueStarsService>().AddAmount(game.Get<IPlayerLevelService>().GetMissingStarsForNextLevel());
        Assert.Contains("Level Up 2", string.Concat(game.Logged("onboarding_funnel_step")));
        Assert.Equal(["Organic organic Blended"],
            game.Logged("segment_capture").Each("values.network", "values.campaign_name", "values.segment"));
    }

    [Fact]
    public void ALostWaveIsReportedWithItsOwnAttemptAndWithoutItsPause()
    {
        // A hero of level 1 is too weak for chapter 9, which makes the loss certain enough to
        // test.
        using var game = new TestGame().InChapter(9, heroLevel: 1);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        game.Player.PressWhenReady("pause");
        // The pause is longer than the upper bounds below. If it were counted, the chapter would
        // last over 600 seconds and break the limit of 590; the wave's duration is in
        // milliseconds, hence 590,000.
        game.World.Run(600);
        game.Player.Back();

        Assert.False(player.PlayChapter().IsWon);
        game.RunUntil(() => player.State is LoseState);

        var lost = game.Logged("game_finish")[^1];
        Assert.Equal(["False 1 0"], new[] { lost }.Each("values.status", "context.attempt_count", "context.hero_hp"));
        Assert.InRange((double)lost["context"]!["chapter_duration"]!, 1, 590);
        Assert.All(game.Logged("game_finish"), wave => Assert.InRange((int)wave["values"]!["duration"]!, 1, 590_000));
    }

    [Fact]
    public void QuittingInAMovieReportsThatMovieAsFailedAndReachesTheDisk()
    {
        using var folder = new TemporaryFolder();
        // The inner block closes the game in the middle of the movie, after its first text, and so
        // before the file is read. Whatever is reported on closing must have been written out by
        // then.
        using (var game = new TestGame(dataFolder: folder.Path).Loaded())
        {
            game.RunUntil(() => game.World.Find<GameMoviePlayer>()!.GetNbDialogueTextsShown() == 1);
        }

        var lines = File.ReadLines(Path.Combine(folder.Path, "publisher", PlayLogReading.FileName)).Select(JObject.Parse).ToList();
        // Blanks stand for absent values: game_finish has no reason and no texts, and
        // narration_end has no status.
        Assert.Equal(["game_finish False  ", "narration_end  Narration skip 1"],
            lines.TakeLast(2).Each("name", "values.status", "context.reason", "context.nb_texts"));
    }

    [Fact]
    public void UpgradesOfHeroesAndCardsAreReported()
    {
        using var game = new TestGame().AtHome(chaptersWon: 4);
        game.Get<ICoinsService>().AddAmount(1_000_000);
        var card = game.Get<ICardUpgradeService>().GetUnlockedItems()[0];
        // Read before the upgrade, which changes both. The log must name the new level, level + 1,
        // and the shards that the old level asked for.
        var (level, shards) = (card.Level, card.GetShardsRequiredForLevelUp(card.Level));
        card.AddShards(shards);
        var hero = game.Get<IHeroesService>().GetHeroServiceItem(game.Get<IMainChapterService>().GetEquippedHeroId())!;
        hero.AddHeroCards(1000);
        game.Get<IHeroTokensService>().AddAmount(1000);

        card.TryLevelUp(null, EAnalyticsPlacementType.card_upgrade_upgrade);
        hero.TryPurchaseLevelUp(null, EAnalyticsPlacementType.hero_level_up);

        Assert.Equal([$"{card.DefinitionId} {level + 1} {shards} 4"],
            game.Logged("card_upgrade").Each("context.card_name", "context.card_level", "context.card_spent",
                "context.max_chapter_completed"));
        // The hero's level is read after the upgrade, so the log must already hold the new one.
        Assert.Equal([$"{hero.GetDefinition().GetName()} {hero.GetLevel()}"],
            game.Logged("hero_upgrade").Each("context.hero_id", "context.hero_level"));
    }
}
