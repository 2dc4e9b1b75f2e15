/*
 * Plays whole or partial chapters in a simulated game and checks their flow, rewards, defeats,
 * pauses and speed. TestGame.InChapter puts the game into a battle, and AutoPlayer usually plays
 * it until a named state is reached. Tests then step in through cheats, unit stats, button presses
 * or services and let the world run on. Time passes only when the world is run, so a check that
 * follows an action often needs a short run first.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.PanelService;
using Brimvale.Common.Players;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SpeedBoost;
using Brimvale.Core.Constants;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Desktop.Tests.Battle;

public sealed class ChapterTests
{
    [Fact]
    public void ALossIsCountedUntilTheChapterIsWonAndTheCheatsReachTheBattle()
    {
        using var game = new TestGame().InChapter(2);
        using var player = new AutoPlayer(game);
        var (cheats, statistics) = (game.Get<IBattleCheatsService>(), game.Get<IPlayerStatisticService>());
        player.PlayUntil<FightState>();
        cheats.SetFightSpeed(3);
        game.World.Run(0.4f);
        Assert.Equal(3, game.World.Clock.TimeScale);
        cheats.LoseChapter();
        // The statistics count chapters from zero, so chapter 2 is index 1.
        Assert.Equal(1, statistics.GetLoseCountOnChapter(1));

        player.GoHome();
        game.Player.Press("play");
        player.PlayUntil<FightState>();
        // Jumping to the boss wave leaves enemies standing, and they have to fall before the boss
        // makes its entrance.
        cheats.GoToBossWave();
        cheats.KillAllEnemies();
        player.PlayUntil<BossIntroState>();
        cheats.WinChapter();
        Assert.Equal(0, statistics.GetLoseCountOnChapter(1));
    }

    [Fact]
    public void TheJourneyIsShownWhileThePlayerOnlyWatchesAndNoBallsDropAtTheBoss()
    {
        using var game = new TestGame().InChapter(1, heroLevel: 4);
        using var player = new AutoPlayer(game);
        var label = game.Get<JourneyInProgress>().GetComponentInChildren<CanvasGroup>()!;
        var hero = game.Get<UnitsContainer>().PlayerUnits[0].GetAttackable();
        // Returns whether balls were really dropped, which is false for a count of zero and for
        // any drop at the boss.
        bool Drops(int count) => game.Get<IXpDropService>().SpawnImmediate(hero, hero.Transform.Position, count);

        player.PlayUntil<FightState>();
        Assert.Equal((1, true, false), (label.Alpha, Drops(1), Drops(0)));
        player.PlayUntil<SelectSkillState>();
        Assert.Equal(0, label.Alpha);
        // Chapter 1 has seven waves counted from zero, so wave 6 is the boss.
        player.PlayUntil<FightState>(wave: 6);
        Assert.False(Drops(1));
        player.PlayUntil<WinState>();
        // After the win the label's object is switched off, not merely made transparent as during
        // a choice.
        Assert.False(label.Object.ActiveSelf);
    }

    [Fact]
    public void TheFirstChapterGoesThroughItsPhasesInOrderAndIsRecordedAsWon()
    {
        using var game = new TestGame();
        var heard = new SoundRecorder();
        // The recorder is attached before the chapter starts, or the first sounds would be missed.
        game.World.Audio.Output = heard;
        using var player = new AutoPlayer(game.InChapter(1, heroLevel: 3));
        var (phases, stars, clears) = ("", 0, 0);
        game.Get<IPurpleStarsWalletService>().OnAddToBalance += amount => stars += amount;
        game.Get<InGameEventsContainer>().OnLevelCleared += () => clears++;
        game.World.FrameEnded.Add(() =>
        {
            var letter = player.State switch
            {
                RunningState => "r",
                ThrowBallsState => "B",
                SelectSkillState => "C",
                BossIntroState => "!",
                FightState => "f",
                WinState => "W",
                _ => "",
            };
            // A letter is added only when the phase changes. States without a letter give an empty
            // string, which every string ends with, so they add nothing.
            if (!phases.EndsWith(letter)) phases += letter;
        });

        Assert.True(player.PlayChapter().IsWon);

        // Plain waves first, then five rounds of balls, choice and fight with optional plain waves
        // between, and a sixth choice that leads to the boss and the win.
        Assert.Matches("^(rf)+(rBCf(rf)*){5}rBC!fW$", phases);
        // Three stars match the script of a first play of chapter 1: one at wave 3 and two at the
        // boss.
        Assert.Equal((3, 1), (stars, clears));
        var chapters = game.Get<IMainChapterService>();
        Assert.Equal((1, 2), (chapters.GetTopCompletedChapter(), chapters.GetSelectedChapterLevel()));
        Assert.False(chapters.IsChapterLevelInProgress());
        string[] moments = ["battle-light", "board", "boss-arrives", "boss", "victory"];
        // Intersect keeps the order of first appearance and drops repeats, so this compares when
        // each moment was first heard and ignores other sounds.
        Assert.Equal(moments, heard.Names.Intersect(moments));
    }

    [Fact]
    public void TheSameSeedGivesTheSameChapterAndAnotherSeedAnother()
    {
        // The seed goes to both the game and the player, because the choices made also shape the
        // result.
        Assert.Equal(Play(seed: 7), Play(seed: 7));
        Assert.NotEqual(Play(seed: 7), Play(seed: 8));

        static ChapterResult Play(int seed)
        {
            using var game = new TestGame(seed).InChapter(4);
            using var player = new AutoPlayer(game, seed);
            var result = player.PlayChapter();
            // The results are compared by value, so tiny differences in the summed time must be
            // rounded away.
            return result with { Seconds = Math.Round(result.Seconds, 2) };
        }
    }

    [Fact]
    public void AnExtraLifeNeedsNoPanelAndUsesNoRevive()
    {
        using var game = new TestGame().InChapter(2);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        var hero = game.Get<UnitsContainer>().PlayerUnits[0];
        hero.SetStat(SA.BarbarianSecondExtraLife, 1);
        hero.SetStat(SA.BarbarianSecondExtraLifeHealthPercent, 80);
        hero.GetAttackable().Die(shouldApplyDeathEffects: false);

        // The extra life still passes through the revive state and on to the next throw, but the
        // count of used revives stays 0.
        player.PlayUntil<ReviveState>();
        player.PlayUntil<ThrowBallsState>();

        Assert.Equal(0, game.Get<IMainChaptersBattleService>().GetReviveUsedCount());
    }

    [Fact]
    public void ASecondFallLosesTheChapterOnceAndLeadsHome()
    {
        using var game = new TestGame().InChapter(2);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>(wave: 2);
        // With one revive already counted as used, the next fall ends the chapter instead of
        // offering another.
        game.Get<IMainChaptersBattleService>().SetReviveUsedCount(1);
        game.Get<UnitsContainer>().PlayerUnits[0].GetAttackable().Die(shouldApplyDeathEffects: false);

        player.PlayUntil<LoseState>();
        // Once the chapter is lost, further requests to win or lose must have no effect: a win
        // would raise the top chapter to 2, a second loss the streak to 2.
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        game.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);

        var chapters = game.Get<IMainChapterService>();
        Assert.Equal((1, 1), (chapters.GetTopCompletedChapter(), chapters.GetLoseStreak(daily: false)));
        Assert.False(chapters.IsChapterLevelInProgress());
    }

    [Fact]
    public void LeavingAfterTheBossHasFallenStillWinsTheChapter()
    {
        using var game = new TestGame().InChapter(1, heroLevel: 3);
        using var player = new AutoPlayer(game);
        // Stops as soon as the battle is recorded as won, so the player leaves before the win has
        // been shown.
        player.PlayUntil(() => game.Get<IMainChaptersBattleService>().GetResumePoint().Phase == EBattlePhase.Won);

        game.Player.Back();
        game.Player.PressWhenReady("leave");
        game.Player.PressWhenReady("confirm");
        game.Player.PressWhenReady("continue");
        player.GoHome();

        Assert.Equal(1, game.Get<IMainChapterService>().GetTopCompletedChapter());
    }

    [Fact]
    public void EscapePausesTheFightUntilItIsPressedAgain()
    {
        using var game = new TestGame().InChapter(2);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();
        game.Player.Back();
        // The pause gets half a second to take hold before the time is noted; the next five
        // seconds must not move the clock.
        game.World.Run(0.5f);
        var pausedAt = game.World.Clock.Time;
        game.World.Run(5);
        Assert.Equal(pausedAt, game.World.Clock.Time);

        game.Player.Back();
        game.World.Run(1);
        Assert.Equal(1, game.World.Clock.TimeScale);
    }

    [Fact]
    public void APanelThatFallsDueAsTheBattleIsPausedWaitsForThePausesEnd()
    {
        using var game = new TestGame().InChapter(2);
        using var player = new AutoPlayer(game);
        player.PlayUntil<FightState>();

        game.Player.Back();
        // The defeat is requested while the pause panel is on top, and three seconds later that
        // panel must still be there.
        game.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        game.World.Run(3);
        Assert.True(game.Get<IPanelService>().IsTopPanelOfType(typeof(IPausePanel)));

        game.Player.Back();
        // The button becomes available only once the pause has closed and the delayed panel may
        // open.
        game.Player.PressWhenReady("continue");
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 100, 2)]
    public void PicksOnStartComeBeforeTheFirstRunAndBringNoExtraChoice(int picks, int extraChance, int choices)
    {
        using var game = new TestGame().InChapter(2);
        using var player = new AutoPlayer(game);
        var hero = game.Get<UnitsContainer>().PlayerUnits[0];
        hero.SetStat(SA.SkillPickOnStart, picks);
        hero.SetStat(SA.ExtraSkillSelectChance, extraChance);
        var opened = 0;
        // Subscribed before the player runs the game, so the choices at the start are counted too.
        game.Get<IPanelService>().OnPanelOpen += panel => opened += panel == typeof(RevampSelectSkillPanel) ? 1 : 0;

        player.PlayUntil<RunningState>();
        // The second row has a certain extra choice, yet the two starting picks open exactly two
        // panels, so the chance does not apply to them.
        Assert.Equal(choices, opened);

        player.PlayUntil<FightState>(wave: 1);
        // The regular choice adds one panel and a chance of 100 one more: 2 + 1 + 1 = 4, against 0
        // + 1 + 0 = 1 in the first row.
        Assert.Equal(choices + 1 + extraChance / 100, opened);
    }

    /// <summary>
    /// In chapter 1 the button can be pressed but leaves the speed at 1; from chapter 2 it doubles
    /// the fight.
    /// </summary>
    [Theory]
    [InlineData(1, 1f)]
    [InlineData(2, 2f)]
    public void TheSpeedButtonWorksAfterTheFirstChapterAndNeverHurriesAChoice(int chapter, float fightSpeed)
    {
        using var game = new TestGame().InChapter(chapter);
        using var player = new AutoPlayer(game);
        player.PlayUntil<RunningState>();
        game.Player.PressWhenReady("speed");
        player.PlayUntil<FightState>();
        game.World.Run(0.5f);
        Assert.Equal(fightSpeed, game.World.Clock.TimeScale);
        Assert.Equal(fightSpeed > 1, game.Get<ISpeedBoostService>().IsActivated());

        // Even with the boost active, the clock returns to normal speed while a skill is being
        // chosen.
        player.PlayUntil<SelectSkillState>();
        game.World.Run(0.5f);
        Assert.Equal(1, game.World.Clock.TimeScale);
    }

    /// <summary>
    /// One number for each wave, the boss last. A chapter already won drops nothing, and in chapter
    /// 3 an earlier defeat adds stars to the early waves and the boss.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false, "0 0 0 1 0 0 2")]
    [InlineData(1, 1, false, "0 0 0 0 0 0 0")]
    [InlineData(2, 1, false, "1 1 0 0 0 0 0 0 0 0 1 0 0 0 2")]
    [InlineData(3, 2, false, "1 1 0 0 0 0 0 0 0 0 0 0 0 0 0")]
    [InlineData(3, 2, true, "1 1 1 1 1 0 0 0 0 0 0 0 0 0 2")]
    public void TheFirstChaptersDropTheirStarsByScriptAndReplaysNone(int chapter, int chaptersWon, bool hasLost, string starsByWave)
    {
        using var game = new TestGame().InChapter(chapter);
        var chapters = game.Get<IMainChapterService>();
        // Replaces the progress that InChapter set up, which is how chapter 1 with one chapter won
        // becomes a replay.
        chapters.SetTopCompletedChapter(chaptersWon);
        // Defeats are registered by an index from zero, hence the subtraction.
        if (hasLost) game.Get<IPlayerStatisticService>().RegisterLose(chapter - 1);

        var waves = Enumerable.Range(0, game.Get<IMainChaptersBattleService>().GetStageInfo().Waves.Count);
        Assert.Equal(starsByWave, string.Join(' ', waves.Select(game.Get<PurpleStarDropBehaviour>().GetWavePurpleStarAmount)));
    }

    [Fact]
    public void LaterStarsKeepToTheCapExceptForOneBurstAndTheBoss()
    {
        using var game = new TestGame().InChapter(4);
        var (drops, wallet) = (game.Get<PurpleStarDropBehaviour>(), game.Get<IPurpleStarsWalletService>());
        wallet.Add(3, RefreshMode.Instant);
        // Asks for waves 0 to 13 twenty times over and leaves out the boss at 14, whose stars
        // would blur the count.
        var rolls = Enumerable.Range(0, 14 * 20).Select(roll => drops.GetWavePurpleStarAmount(roll % 14)).ToList();
        // In 280 rolls only a single one may exceed one star, and it brings exactly three.
        Assert.Equal([3], rolls.Where(stars => stars > 1));
        Assert.Contains(1, rolls);

        wallet.Add(1, RefreshMode.Instant);
        // With a fourth star in the wallet the ordinary waves give nothing more, so the sum over
        // all 15 waves is the boss's 2.
        Assert.Equal(2, Enumerable.Range(0, 15).Sum(drops.GetWavePurpleStarAmount));
    }
}
