/*
 * Checks how main chapter progress is read, changed, aged and merged. xUnit creates the class anew
 * for each test case, so every case gets its own game from _game and disposes of it afterwards.
 * Most tests go through IMainChapterService: they change progress or the clock, then read the
 * answer back from the same service. The chapter tests read definitions and stages instead, and
 * the merge test works on bare MainChapterData objects without touching the service.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Time;
using Brimvale.Features.GameModes.MainChapters;

namespace Brimvale.Campaign.Tests;

public sealed class ProgressTests : IDisposable
{
    readonly TestGame _game = new TestGame().SavesLoaded();

    IMainChapterService Chapters => _game.Get<IMainChapterService>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ANewPlayerGoesStraightToBattleUntilAWaveIsWon()
    {
        Assert.True(Chapters.ShouldEnterBattleAtStart);
        Chapters.SetTopCompletedWave(1);
        Assert.False(Chapters.ShouldEnterBattleAtStart);
    }

    [Fact]
    public void AnUnknownHeroIsReplacedByTheFirstUnlockedOne()
    {
        Chapters.EquipHero("Nobody");
        Assert.Equal("Yasuhiro", Chapters.GetEquippedHeroId());
        // The unknown id has to be replaced quietly: an error logged on the way would fail the
        // test here.
        _game.ThrowOnErrors();
    }

    [Fact]
    public void AStreakEndsWithTheOtherOutcomeAndLapsesAfterADay()
    {
        var time = _game.Get<IDateTimeService>();
        Chapters.IncrementWinStreak();
        Chapters.IncrementLoseStreak();
        Chapters.IncrementLoseStreak();
        // One loss is enough to clear the win streak, whichever way it is read.
        Assert.Equal(0, Chapters.GetWinStreak(daily: false));

        // The two steps stand on either side of a full day: 23.9 hours keep the daily streak at 2,
        // and 24.1 hours bring it to 0. The lasting streak stays at 2, so the lapse concerns only
        // the daily reading.
        time.AddHours(23.9f);
        Assert.Equal(2, Chapters.GetLoseStreak(daily: true));
        time.AddHours(0.2f);
        Assert.Equal(2, Chapters.GetLoseStreak(daily: false));
        Assert.Equal(0, Chapters.GetLoseStreak(daily: true));
    }

    [Fact]
    public void TheAttemptsOfADayAreForgottenAtMidnight()
    {
        Chapters.SetAttemptedChaptersToday(3);
        _game.Get<IDateTimeService>().AddDay();
        // The count need not be zero right after the clock moves; the game gets up to two seconds
        // of running to notice the new day.
        _game.RunUntil(() => Chapters.GetAttemptedChaptersToday() == 0, withinSeconds: 2);
    }

    /// <summary>
    /// No single offset fits all cases: chapter 32 plays like 12 and 50 like 20, while past 200
    /// chapter 201 goes back to 11 but 211 to 51.
    /// </summary>
    [Theory]
    [InlineData(1, "chapter.mill-road", "difficulty.calm", 1)]
    [InlineData(20, "chapter.the-black-gate", "difficulty.calm", 20)]
    [InlineData(21, "chapter.mill-road-in-snow", "difficulty.calm", 11)]
    [InlineData(32, "chapter.reed-marsh", "difficulty.rough", 12)]
    [InlineData(50, "chapter.the-black-gate", "difficulty.rough", 20)]
    [InlineData(201, "chapter.mill-road-in-snow", "difficulty.endless", 11)]
    [InlineData(211, "chapter.mill-road", "difficulty.endless", 51)]
    public void LooksLabelsAndStagesRepeatForEver(int chapter, string name, string difficulty, int playsLike)
    {
        Assert.Equal(name, Chapters.GetChapterDefinition(chapter).GetName().Key);
        Assert.Equal(difficulty, Chapters.GetChapterDifficultyDefinition(chapter).GetDifficultyName().Key);
        // Compares references, so a repeated chapter must return the very same stage object, not
        // an equal copy.
        Assert.Same(Chapters.GetStageInfoForChapter(playsLike), Chapters.GetStageInfoForChapter(chapter));
    }

    [Fact]
    public void EveryChapterFitsTheFieldAndEndsWithItsBoss()
    {
        for (var chapter = 1; chapter <= 200; chapter++)
        {
            var waves = Chapters.GetStageInfoForChapter(chapter)!.Waves;
            Assert.Equal(chapter == 1 ? 7 : 15, waves.Count);
            Assert.All(waves.SelectMany(wave => wave.Subwaves), subwave => Assert.InRange(subwave.Units.Count, 1, chapter <= 50 ? 7 : 12));
            // Assert.Single also demands that the last wave has just one subwave; the boss must be
            // its first unit.
            Assert.StartsWith("bo_", Assert.Single(waves[^1].Subwaves).Units[0].Id);
        }
    }

    [Fact]
    public void PastChapter50EveryChapterHasItsOwnEnemies()
    {
        // The second argument of Range is a count, so this covers chapters 51 to 200.
        var casts = Enumerable.Range(51, 150).Select(chapter => Chapters.GetStageInfoForChapter(chapter)!.Waves
            .SelectMany(wave => wave.Subwaves).SelectMany(subwave => subwave.Units).Select(unit => unit.Id).ToHashSet()).ToList();

        // Pairs 51 with 52, 52 with 53 and so on; chapters further apart may share a cast.
        Assert.DoesNotContain(casts.Zip(casts.Skip(1)), neighbours => neighbours.First.SetEquals(neighbours.Second));
        Assert.Equal(12, casts.SelectMany(cast => cast).Distinct().Count(id => id.StartsWith("bo_")));
    }

    /// <summary>
    /// The wave belongs to its chapter: 3/9 against 4/2 gives 4/2, not 4/9. Waves are compared only
    /// when the chapters are equal, as in 3/2 against 3/9.
    /// </summary>
    [Theory]
    [InlineData(3, 9, 4, 2, 4, 2)]
    [InlineData(3, 2, 3, 9, 3, 9)]
    [InlineData(0, 0, 0, 4, 0, 4)]
    public void AMergeKeepsTheFurthestProgressWhicheverSideHasIt(int chapterA, int waveA, int chapterB, int waveB, int chapter, int wave)
    {
        // Local functions build fresh objects for both directions, because MergeWith changes its
        // target. The flag is set on one side only, so it must survive both as own and as other
        // data.
        MainChapterData A() => new() { TopCompletedChapterLevel = chapterA, TopCompletedWave = waveA, FirstVSBurstHappened = true };
        MainChapterData B() => new() { TopCompletedChapterLevel = chapterB, TopCompletedWave = waveB };

        foreach (var (own, other) in new[] { (A(), B()), (B(), A()) })
        {
            own.MergeWith(other);
            Assert.Equal((chapter, wave, true), (own.TopCompletedChapterLevel, own.TopCompletedWave, own.FirstVSBurstHappened));
        }
    }
}
