/*
 * Covers the seven-stage battle rush: fighting, claiming, losing, and what becomes of prizes when
 * a season ends. Some tests go through real battles and the ladder on screen, others call
 * BeginStage and EndStage on the service to reach a stage quickly. Stages are numbered from 1 on
 * screen and in InRush, but from 0 in the service, so stage 6 has reward index 5. Tests of late
 * prizes move the clock out of the season and count the letters with PrizesByPost.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Customization;
using Brimvale.Common.Economy;
using Brimvale.Common.Features.SceneTransition.Service;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Numbers;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Core.Constants;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Events.BattleRush;
using static Brimvale.Common.BattleRush.BattleRushItemStatus;

namespace Brimvale.Events.Tests;

public sealed class BattleRushTests
{
    /// <summary>
    /// Winning stage 6 moves the selection to index 6, the seventh stage, and sets the attempts
    /// from 1 back to 0. The prize is pressed twice with a Back in between, yet only 50 diamonds
    /// may arrive. The fight must not pass for a chapter level in progress either.
    /// </summary>
    [Fact]
    public void AStageIsFoughtWonAndClaimedOnce()
    {
        using var game = new TestGame().AtChapter(13).InRush(stage: 6);
        using var player = new AutoPlayer(game);
        var (rush, diamonds) = (game.Get<IBattleRushService>(), game.Get<IDiamondsService>());
        var before = diamonds.GetAmount();

        player.PlayUntil<FightState>(wave: 1);
        Assert.Equal((1, false), (rush.GetAttemptsCount(), game.Get<IMainChapterService>().IsChapterLevelInProgress()));
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.Player.PressWhenReady("stage6/prize");
        game.World.Run(3);
        game.Player.Back();
        game.Player.PressWhenReady("stage6/prize");

        Assert.Equal((before + 50, Claimed, 6, 0),
            (diamonds.GetAmount(), rush.GetRewardStatus(5), rush.GetSelectionIndex(), rush.GetAttemptsCount()));
    }

    [Fact]
    public void TheNextLockFliesOffWhereThePlayerCanSeeIt()
    {
        using var game = new TestGame().AtChapter(13).InRush();
        var curtain = game.Get<ISceneTransitionService>();
        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        game.Player.PressWhenReady("continue");

        // The lock must be seen before its absence means anything; without this wait the next one
        // would succeed before the ladder is even on screen.
        game.RunUntil(() => game.Player.Sees("stage2/lock"));
        game.RunUntil(() => !game.Player.Sees("stage2/lock"));

        // Checked at the moment the lock has gone: if the scene curtain were still moving, the
        // player would have missed the animation.
        Assert.False(curtain.IsShowing || curtain.IsHiding);
        Assert.True(game.Player.Sees("stage3/lock"));
    }

    [Fact]
    public void AClickOnAPackTakesIt()
    {
        using var game = new TestGame().AtHome(chaptersWon: 10);
        var rush = game.JoinRush();
        // Wins three stages without a battle, so that the third prize, index 2, can be taken.
        for (var stage = 0; stage < 3; stage++) rush.EndStage(win: true);

        game.Player.PressWhenReady("BattleRush");
        game.Player.PressWhenReady("stage3/prize");

        Assert.Equal(Claimed, rush.GetRewardStatus(2));
    }

    [Fact]
    public void LeavingLosesAndLeadsBackToTheLadder()
    {
        using var game = new TestGame().AtChapter(13).InRush();
        var rush = game.Get<IBattleRushService>();

        // Leaving counts as a defeat at once, before the menu loads. The selection stays at index
        // 0, and the second fight raises the attempts from 1 to 2.
        game.Get<ILevelBehaviour>().LeaveBattle();
        Assert.Equal(PendingBattleResult.Lose, rush.GetPendingBattleResult());
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.RunUntil(() => game.Player.Sees("stage1"));
        game.Player.PressWhenReady("play");
        game.ArriveAt(ScenesNames.BATTLE_RUSH);

        Assert.Equal((0, 2), (rush.GetSelectionIndex(), rush.GetAttemptsCount()));
    }

    [Fact]
    public void ALostFightLeadsBackToTheSameStage()
    {
        using var game = new TestGame().AtChapter(13).InRush(stage: 2);
        var rush = game.Get<IBattleRushService>();

        game.Get<ILevelBehaviour>().GotoLoseStateImmediate();
        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.RunUntil(() => game.Player.Sees("stage2"));

        // Index 1 is stage 2: a defeat keeps the player there, keeps the attempt counted and
        // leaves the prize locked.
        Assert.Equal((1, 1, Locked), (rush.GetSelectionIndex(), rush.GetAttemptsCount(), rush.GetRewardStatus(1)));
    }

    [Fact]
    public void AWinAfterTheSeasonComesHomeToALetterAndNoLadder()
    {
        using var game = new TestGame().AtChapter(13).InRush();
        var rush = game.Get<IBattleRushService>();
        // Three days carry the clock past the end of the season while the battle is still open, so
        // the win arrives when there is no ladder left to return to.
        game.Get<IDateTimeService>().AddHours(3 * 24);
        game.RunUntil(() => !rush.IsOngoing);

        game.Get<ILevelBehaviour>().GotoWinStateImmediate();
        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);
        game.World.Run(3);

        Assert.Equal((PendingBattleResult.None, false), (rush.GetPendingBattleResult(), game.Player.Sees("stage1")));
        Assert.Equal([1], PrizesByPost(game));
    }

    [Fact]
    public void OnlyTheSeventhStageCompletesItAndTheNextSeasonBeginsAtTheFoot()
    {
        using var game = new TestGame().AtHome(chaptersWon: 10);
        var rush = game.JoinRush();
        var first = rush.GetCurrentDifficultyStageInfo();
        // With ten chapters won, the rush takes its power from index 9 of the economy, the last
        // chapter won when counting from zero.
        Assert.Equal((BigFloat)game.Get<IEconomyService>().GetRequiredPower(9), rush.GetCurrentPowerScalingRevamp());

        var skin = game.Get<ICustomizationService>().BallsSkins
            .Single(item => item.Definition == game.Get<DefinitionLibrary>().Get<IBallsSkinDefinition>("skin-stars"));
        for (var stage = 0; stage < 7; stage++)
        {
            // Checked before each of the seven wins, the last time with six behind it, so neither
            // completion nor the skin may come early.
            Assert.False(rush.IsCompleted() || skin.IsUnlocked);
            rush.EndStage(win: true);
        }

        Assert.True(rush.IsCompleted() && skin.IsUnlocked);
        Assert.Contains(game.Get<ICustomizationService>().BallsSkins,
            skin => skin.IsUnlocked && skin.Definition.GetDefinitionId() == "skin-stars");
        // Seasons start 14 days apart, so this lands in the next one, which must begin at index 0
        // with other stage info.
        game.MoveClock(days: 14);
        game.RunUntil(() => rush.IsOngoing && rush.GetSelectionIndex() == 0);
        Assert.NotSame(first, rush.GetCurrentDifficultyStageInfo());
    }

    [Fact]
    public void WhatIsLeftComesByPostOnceAlsoAfterARestartOrWithTheClockSetBack()
    {
        using var folder = new TemporaryFolder();
        using (var before = new TestGame(dataFolder: folder.Path).AtHome(chaptersWon: 10))
        {
            var season = before.JoinRush();
            for (var stage = 0; stage < 3; stage++) season.EndStage(win: true);
            // Three prizes were won and one is marked as claimed, which leaves two for the letter.
            season.SetRewardStatus(1, Claimed);
            // The season runs out just before the game is closed, so the letter must turn up once
            // even though a restart follows.
            before.Get<IDateTimeService>().AddHours(4 * 24);
        }

        using var game = new TestGame(dataFolder: folder.Path).Loaded();
        var rush = game.Get<IBattleRushService>();
        game.MoveClock(days: -4);
        game.RunUntil(() => rush.IsOngoing);
        // Back inside the season the three wins still stand, but nothing may be claimed on the
        // ladder, since the two prizes have gone out by post.
        Assert.Equal((3, false), (rush.GetSelectionIndex(), rush.UnclaimedRewardsCount()));
        game.MoveClock(days: 4);

        // A single letter with two rewards, although the season has now ended twice by the clock.
        Assert.Equal([2], PrizesByPost(game));
    }

    /// <summary>
    /// After 4 days the season is over; after 14 the next one has already begun. In both cases the
    /// stage begun before belongs to the old season, and its win must not count for the new one.
    /// </summary>
    [Theory]
    [InlineData(4)]
    [InlineData(14)]
    public void AStageThatOutlastsItsSeasonIsPaidByPost(int days)
    {
        using var game = new TestGame().AtHome(chaptersWon: 10);
        var rush = game.JoinRush();
        rush.EndStage(win: true);
        rush.BeginStage();
        game.MoveClock(days);
        game.World.Run(2);

        rush.EndStage(win: true);

        // Two letters of one prize each: the first for the stage won before the season ended, the
        // second for the stage that was still being fought.
        Assert.Equal([1, 1], PrizesByPost(game));
        Assert.False(rush.UnclaimedRewardsCount());

        game.MoveClock(-days);
        game.World.Run(2);
        Assert.Equal((2, false), (rush.GetSelectionIndex(), rush.UnclaimedRewardsCount()));
    }

    /// <summary>
    /// In the same season the statuses merge stage by stage and the further one wins: Claimed beats
    /// Unlocked at index 0, and the third stage is added. In different seasons the later one is
    /// kept whole, with its own mail flag, so its prizes are still posted if they have not been.
    /// </summary>
    [Theory]
    [InlineData(0, "Claimed Unlocked Unlocked", true)]
    [InlineData(14, "Unlocked Unlocked Unlocked", false)]
    [InlineData(-14, "Claimed Unlocked", true)]
    public void TwoDevicesKeepTheLaterSeasonAndItsFurthestStages(int otherIsLaterBy, string statuses, bool isMailed)
    {
        var start = new DateTime(2026, 1, 23);
        var own = new BattleRushData
        {
            SeasonStart = start,
            StartTime = start,
            ItemStatuses = [Claimed, Unlocked],
            WasUnclaimedRewardsSentToMail = true,
        };
        var theirs = start.AddDays(otherIsLaterBy);

        own.MergeWith(new BattleRushData { SeasonStart = theirs, StartTime = theirs, ItemStatuses = [Unlocked, Unlocked, Unlocked] });

        Assert.Equal((statuses, isMailed), (string.Join(' ', own.ItemStatuses), own.WasUnclaimedRewardsSentToMail));
        Assert.Equal(otherIsLaterBy > 0 ? theirs : start, own.StartTime);
    }

    /// <summary>
    /// The token starts at 20 chapters won; with 19 no week injects one. The six names are the
    /// choices of six weeks in a row.
    /// </summary>
    [Theory]
    [InlineData(19, "")]
    [InlineData(20, "TolvatRace TolvatRace BattleRush TolvatRace ChapterRace TolvatRace")]
    public void TheWeeksTokenGoesRoundAndTakesThePlaceOfTheLastPrize(int chaptersWon, string chosen)
    {
        using var game = new TestGame().AtHome(chaptersWon);
        var rush = game.JoinRush();
        List<LiveEventType> weeks = [];

        for (var week = 0; week < 6; week++, game.MoveClock(days: 7), game.World.Run(2))
        {
            var decision = game.Get<IWeeklyTopTokenService>().DecideForCurrentWeek();
            if (decision.Inject) weeks.Add(decision.Chosen.Type);
            // The loop header still moves the clock a week on after this. Without a running season
            // there is no seventh prize to compare with the choice.
            if (!rush.IsOngoing) continue;
            Assert.Equal(decision.Chosen.Type == LiveEventType.BattleRush,
                rush.GetPreviewForIndex(6).Single().GetRewardType() == ERewardType.SGearTokens);
        }

        Assert.Equal(chosen, string.Join(' ', weeks));
    }

    /// <summary>
    /// Gives one number per battle rush letter, the count of its rewards: [1, 1] is two letters
    /// with a prize each, [2] one letter with both. Letters are recognised by the prefix of their
    /// GUID.
    /// </summary>
    static IEnumerable<int> PrizesByPost(TestGame game) => game.Get<IMailService>().GetLetters()
        .Where(letter => letter.GetGUID().StartsWith("battle-rush")).Select(letter => letter.GetRewards()!.Count);
}
