/*
 * Checks which board each wave of a run is given, by chapter, seed and saved state. Run picks a
 * level for every wave in turn from one BallsLevelsRunState, which carries the choices from wave
 * to wave. Closing the game is imitated by saving that state and building a new one from the data
 * with another random seed, so anything drawn again instead of restored is likely to show.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

public sealed class LevelChoiceTests : IDisposable
{
    /// <summary>
    /// Boards are picked for waves 1 to 14 only, hence the Waves - 1 different levels expected of
    /// an early chapter.
    /// </summary>
    const int Waves = 15;

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void TheFirstAttemptAtTheFirstChapterHasItsLevelsInOrder() =>
        Assert.Equal(["bl_welcome", "bl_twins", "bl_swing", "bl_funnel", "bl_breath", "bl_spring"], Run(chapter: 0).Take(6));

    [Fact]
    public void AnEarlyChapterUsesEachOfItsLevelsOnce() => Assert.Equal(Waves - 1, Run(chapter: 3).Distinct().Count());

    [Fact]
    public void ALateChapterHasItsOwnLevelsAmongOthers() =>
        Assert.Superset(new HashSet<string> { "bl_magnet", "bl_fan", "bl_twins" }, Run(chapter: 10).ToHashSet());

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void ARunThatWasClosedDuringABoardGetsThatBoardAgainAndGoesOn(int closedAt) => Assert.Equal(Run(3), Run(3, closedAt));

    [Fact]
    public void ClosingTheWindowMakesNoLaterBoardWeaker()
    {
        var state = new BallsLevelsRunState(null, 1, new SeededRandom(1));
        for (var wave = 1; wave < Waves; wave++)
        {
            Pools.PickLevelForWave(wave, Waves, chapter: 10, true, state, false);
            // Noted after the first pick; picking the same wave again from the restored state must
            // not remove any more.
            var removed = state.RemovedClassAmount;
            state = new BallsLevelsRunState(state.SnapshotToData(), wave, new SeededRandom(99));
            Pools.PickLevelForWave(wave, Waves, chapter: 10, true, state, false);

            Assert.Equal(removed, state.RemovedClassAmount);
        }
    }

    [Fact]
    public void ASpoiltOrderOfLevelsIsDrawnAnew()
    {
        var state = new BallsLevelsRunState(null, 1, new SeededRandom(1));
        Pools.PickLevelForWave(1, Waves, chapter: 3, true, state, false);
        var saved = state.SnapshotToData();
        // Puts a number that was not drawn into the saved order; the next pick must still find a
        // level.
        saved.ChapterOrder[1] = 99;

        Assert.NotNull(Pools.PickLevelForWave(2, Waves, chapter: 3, true, new BallsLevelsRunState(saved, 2, new SeededRandom(1)), false));
    }

    [Fact]
    public void RunsOfLateChaptersKeepNearTheTargetClass()
    {
        var means = Enumerable.Range(0, 50).Select(seed => Run(chapter: 30, seed: seed).Average(ClassValueOf)).ToList();

        // Bounds the lowest of the fifty run averages; the highest is not checked.
        Assert.InRange(means.Min(), 16, 30);
    }

    BallsLevelsConfigsAdvancedPools Pools => _arena.Get<DefinitionLibrary>().Get<BallsLevelsConfigsAdvancedPools>();

    /// <summary>
    /// Throws if a level belongs to no class or to more than one.
    /// </summary>
    float ClassValueOf(string level) => Pools.Classes.Single(config => config.Levels.Contains(Arena.Template(level))).Value;

    List<string> Run(int chapter, int closedAt = 0, int seed = 1)
    {
        var (state, levels) = (new BallsLevelsRunState(null, 1, new SeededRandom(seed)), new List<string>());
        for (var wave = 1; wave < Waves; wave++)
        {
            if (wave == closedAt)
            {
                // This pick is thrown away, like a board closed before its end, and the same wave
                // is picked again below. With closedAt 0 it never happens, as waves start at 1.
                Pools.PickLevelForWave(wave, Waves, chapter, true, state, false);
                state = new BallsLevelsRunState(state.SnapshotToData(), wave, new SeededRandom(99));
            }
            levels.Add(Pools.PickLevelForWave(wave, Waves, chapter, true, state, false)!.Address);
        }
        return levels;
    }
}
