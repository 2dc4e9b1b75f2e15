/*
 * Checks what a chapter battle keeps: across a restart, after its end, and when two states are
 * merged. Restart tests play in one TestGame, dispose it and open a second on the same temporary
 * folder, so only what was stored there can come back. InitializeBattle(true) picks up a stored
 * battle if it can be resumed, and InitializeBattle(false) begins a new one. The last tests work
 * on ChapterLevelData directly, without a game.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Heroes;
using Brimvale.Common.Units;
using Brimvale.Features.GameModes.MainChapters;

namespace Brimvale.Campaign.Tests;

public sealed class BattleTests
{
    [Fact]
    public void ABattleResumesFromItsLastSavePointWithTheHeroWhoEnteredIt()
    {
        using var folder = new TemporaryFolder();
        using (var game = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            game.Get<IMainChapterService>().SetSelectedChapterLevel(2);
            var battle = game.Get<IMainChaptersBattleService>();
            battle.InitializeBattle(false);
            battle.SetWaveIndex(3);
            battle.SetExperienceBalls(70);
            battle.GetPlayerUnitWithStats().StatsContainer.AddModifier(SA.Attack, 20, StatModType.PercentAdd, source: "cm_edge");
            battle.Save();

            // What happens to the battle from here on comes after Save and must be gone when it is
            // resumed.
            battle.SetSubwaveIndex(1);
            battle.SetExperienceBalls(5);
            battle.GetPlayerUnitWithStats().StatsContainer.AddModifier(SA.Attack, 500, StatModType.Flat);
            // The hero's level is kept outside the battle: the resumed battle still has its base
            // attack of 10, but the next new one starts at about 44.7.
            game.Get<IHeroesService>().GetHeroServiceItem("Yasuhiro")!.SetLevel(10);
        }

        using var restarted = new TestGame(dataFolder: folder.Path).SavesLoaded();
        var resumed = restarted.Get<IMainChaptersBattleService>();
        resumed.InitializeBattle(true);
        Assert.Equal((1, 3, 0, 70),
            (resumed.GetChapterIndex(), resumed.GetWaveIndex(), resumed.GetSubwaveIndex(), resumed.GetExperienceBalls()));
        var attack = resumed.GetPlayerUnitWithStats().StatsContainer.GetStat(SA.Attack);
        // The saved 20 percent gives 10 * 1.2 = 12, without the flat 500 that came after Save.
        Assert.Equal((10f, 12f), ((float)attack.BaseValue, (float)attack.Value));

        resumed.InitializeBattle(false);
        Assert.Equal((0, 0), (resumed.GetWaveIndex(), resumed.GetExperienceBalls()));
        Assert.Equal(44.7, (float)resumed.GetPlayerUnitWithStats().StatsContainer[SA.Attack], 0.1);
    }

    [Fact]
    public void WhatWasOfferedAndTakenOutlastsARestartAndIsReportedOnce()
    {
        using var folder = new TemporaryFolder();
        using (var game = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            var battle = game.Get<IMainChaptersBattleService>();
            battle.InitializeBattle(false);
            battle.RegisterSkillSelectionCardsShown(["a", "b"]);
            battle.RegisterTakeAllShown(new() { CardIds = ["a", "b"], TakeAllType = "Default" });
            battle.RegisterTakenTakeAll();
            battle.RegisterTakenSkillCardPurchase("c");
            battle.SetWaveIndex(1);
            // The offer was shown in wave 0, so taking it after the move to wave 1 is an error, as
            // is the blank card id below.
            battle.RegisterTakenTakeAll();
            battle.RegisterTakenSkillCardPurchase(" ");
            Assert.Equal(2, game.Log.Errors.Count());
        }

        using var restarted = new TestGame(dataFolder: folder.Path).SavesLoaded();
        var resumed = restarted.Get<IMainChaptersBattleService>();
        resumed.InitializeBattle(true);
        Assert.Equal((2, 1, 1, 1), Report());
        // Reading the shown cards empties them too, like the two calls that say so in their names.
        // Only the take-all data can be read again.
        Assert.Equal((0, 1, 0, 0), Report());

        (int, int, int, int) Report() => (resumed.GetAnalyticsSkillSelectionCardsShown().Count, resumed.GetAnalyticsTakeAllData().Count,
            resumed.GetAndClearAnalyticsTakenTakeAllData().Count, resumed.GetAndClearAnalyticsTakenSkillPurchaseData().Count);
    }

    [Fact]
    public void AnEndedBattleCanStillBeReadButNeverResumed()
    {
        using var folder = new TemporaryFolder();
        using (var game = new TestGame(dataFolder: folder.Path).SavesLoaded())
        {
            game.Get<IMainChaptersBattleService>().InitializeBattle(false);
            game.Get<IMainChaptersBattleService>().SetWaveIndex(3);
            game.Get<IMainChapterService>().SetIsChapterLevelInProgress(false);
        }

        using var restarted = new TestGame(dataFolder: folder.Path).SavesLoaded();
        var battle = restarted.Get<IMainChaptersBattleService>();
        // Setting the flag again doesn't revive the battle: its wave 3 can be read, but resuming
        // starts at wave 0.
        restarted.Get<IMainChapterService>().SetIsChapterLevelInProgress(true);
        Assert.Equal((3, false), (battle.GetWaveIndex(), battle.HasBattleToResume()));
        battle.InitializeBattle(true);
        Assert.Equal(0, battle.GetWaveIndex());
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 4)]
    public void OnlyAChapterNotYetWonRaisesTheBestWave(int chapter, int bestWave)
    {
        using var game = new TestGame().SavesLoaded();
        var (chapters, battle) = (game.Get<IMainChapterService>(), game.Get<IMainChaptersBattleService>());
        chapters.SetTopCompletedChapter(2);
        chapters.SetSelectedChapterLevel(chapter);
        battle.InitializeBattle(false);
        battle.SetWaveIndex(4);
        // The second battle reaches only wave 1, which must not lower a best wave of 4. In chapter
        // 2, already won, it stays 0 throughout.
        battle.InitializeBattle(false);
        battle.SetWaveIndex(1);
        Assert.Equal(bestWave, chapters.GetTopCompletedWave());
    }

    [Fact]
    public void ACardIsHeldUntilEveryPickOfItIsRevoked()
    {
        var level = new ChapterLevelData();
        level.AcquireSkill("cm_edge");
        level.AcquireSkill("cm_edge");
        // Two picks need two revokes: the first leaves a count of 1, the second removes the card.
        level.RevokeSkill("cm_edge");
        Assert.Equal(1, level.GetSkillCardActivationCount("cm_edge"));
        level.RevokeSkill("cm_edge");
        Assert.Empty(level.AcquiredSkillCards);
    }

    [Fact]
    public void AMergeKeepsTheBattleThatCameFurther()
    {
        static ChapterLevelData At(int wave) => new() { WaveIndex = wave, PlayerUnitWithStats = new UnitWithStats("Yasuhiro", new()) };

        var ended = At(12);
        ended.HasEnded = true;

        // The further wave wins from either side, but an ended battle loses even with wave 12, and
        // one without a player unit loses at an equal wave. The last pair merges into ended itself
        // and changes it, so it has to come after the pair that has ended as its other side.
        foreach (var (own, other, wave) in new[]
            { (At(2), At(9), 9), (At(9), At(2), 9), (At(0), new(), 0), (new(), At(0), 0), (At(2), ended, 2), (ended, At(3), 3) })
        {
            own.MergeWith(other);
            Assert.Equal(wave, own.WaveIndex);
            Assert.True(own.CanBeResumed());
        }
    }
}
