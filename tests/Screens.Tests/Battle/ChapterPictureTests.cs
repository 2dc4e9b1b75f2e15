/*
 * Plays real chapters with an AutoPlayer and draws what a player would see, from weather and
 * crowded fights to a chapter won. Each test opens a game in a chapter, lets the player run it to
 * a wanted state, then advances the world in small steps and takes a picture after each. The
 * states must be asked for in the order in which the chapter reaches them, because play goes
 * forward from where the last wait ended.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.MetaStats;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.HeroKits.Zoriv;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Battle;

public sealed class ChapterPictureTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(8)]
    [InlineData(15)]
    [InlineData(16)]
    [InlineData(17)]
    [InlineData(18)]
    [InlineData(19)]
    [InlineData(20)]
    public void WeatherAndReturnedDamageCanBeDrawn(int chapter)
    {
        using var game = new TestGame().InChapter(chapter);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        // The fight has to be reached first, as the first unit of either side is taken without a
        // check that there is one.
        var (hero, enemy) = (game.Get<UnitsContainer>().PlayerUnits[0], game.Get<UnitsContainer>().EnemyUnits[0]);
        game.World.Find<VisualEffectsHolder>()!.SpawnReturnDamageVFX(hero.Transform, enemy.Transform, new(0, 0.5f));
        game.World.Run(0.15f);

        game.World.Snap($"scenery-{chapter}");
    }

    [Fact]
    public void ZorivsWholeArmyMeetsSevenEnemies()
    {
        using var game = new TestGame().InChapter(3, hero: "Zoriv");
        using var player = new AutoPlayer(game);
        var zoriv = game.Get<UnitsContainer>().PlayerUnits[0];
        var army = zoriv.GetComponent<ZorivSkeletonsController>()!;
        // An attack of 1 and a health of 20000 keep the hero from ending the fight early, or
        // losing it, while the pictures are taken.
        zoriv.SetStat(StatVocabulary.SA.Attack, 1);
        zoriv.SetStat(StatVocabulary.SA.Health, 20000);
        game.Get<IMainChaptersBattleService>().SetWaveIndex(8);
        // Six warriors and three giants stand with the hero before the next board begins, so the
        // field is at its fullest when the fight opens.
        for (var i = 0; i < 6; i++) army.Warriors.Summon(zoriv.SpawnPointPosition, showsAppearEffect: false);
        for (var i = 0; i < 3; i++) army.Giants.Summon(zoriv.SpawnPointPosition, showsAppearEffect: false);

        player.PlayUntil<ThrowBallsState>();
        game.World.Snap("army-0");
        player.PlayUntil<FightState>();
        for (var frame = 1; frame < 8; frame++)
        {
            // The first picture comes 0.4 seconds into the fight and the other six 4 seconds
            // apart, so the last is at 24.4 seconds.
            game.World.Run(frame == 1 ? 0.4f : 4);
            game.World.Snap($"army-{frame}");
        }

        // With so many units the stage must have shrunk them, but to no less than half size.
        Assert.InRange(game.Get<CrowdStage>().Scale, 0.5f, 0.7f);
    }

    [Fact]
    public void EveryPhaseOfAChapterCanBeDrawn()
    {
        using var game = new TestGame().InChapter(1, heroLevel: 2);
        using var player = new AutoPlayer(game);

        player.PlayUntil<RunningState>(wave: 2);
        Film("run", frames: 4, gap: 0.35f);
        player.PlayUntil<ThrowBallsState>(wave: 3);
        Film("board", frames: 4, gap: 0.8f);
        player.PlayUntil<FightState>(wave: 3);
        Film("fight", frames: 8, gap: 0.3f);
        // Waves are counted from zero in the code and from one on the screen, so wave 3 reads as
        // "Wave 4/7".
        Assert.Contains("Wave 4/7", game.Player.VisibleTexts);
        player.PlayUntil(() => game.Get<IMainChaptersBattleService>().GetWaveIndex() == 4);
        Film("cleared", frames: 4, gap: 0.35f);
        player.PlayUntil<BossIntroState>();
        Film("boss", frames: 8, gap: 0.23f);
        player.PlayUntil<FightState>();
        Film("boss-fight", frames: 4, gap: 1.1f);
        Assert.True(game.Player.Sees("The Mill Ogre"));
        game.World.Snap("chapter-wide", 1280, 720);
        player.PlayUntil<CollectPurpleStarsState>();
        Film("won", frames: 4, gap: 1.1f);

        // Time runs before each picture, so the first shows the state one gap after it was
        // reached. Texts are checked for overflow at each picture, which catches those that are on
        // screen just for a moment.
        void Film(string name, int frames, float gap)
        {
            for (var frame = 1; frame <= frames; frame++)
            {
                game.World.Run(gap);
                game.World.Snap($"chapter-{name}-{frame}");
                Assert.Empty(game.Player.OverflowingTexts);
            }
        }
    }
}
