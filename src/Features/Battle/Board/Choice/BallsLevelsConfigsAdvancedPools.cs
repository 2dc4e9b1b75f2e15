using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.Board;

/// <summary>About how strongly a level multiplies.</summary>
public enum BallsLevelClass { x5, x10, x15, x20, x25, x40 }

public sealed class BallsLevelClassConfig
{
    public BallsLevelClass Class;

    /// <summary>What the class counts for in a run's average.</summary>
    public float Value;

    public float NormalizedWeight;
    public List<Template> Levels = [];
}

public sealed class LevelBallsLevelsAdvancedPool
{
    /// <summary>Counted from 1.</summary>
    public int ChapterIndex;

    public List<Template> Levels = [];
}

/// <summary>
/// Chooses levels as designed: in order at first, then shuffled, and later a chapter's own among those of earlier chapters, drawn so
/// that a run with weak boards gets stronger ones.
/// </summary>
public sealed class BallsLevelsConfigsAdvancedPools : Definition
{
    const int DrawsForAnUnusedLevel = 8;

    /// <summary>Below this chapter index a first attempt has its levels in order.</summary>
    public int FTUEChapterThreshold = 2;

    /// <summary>Below this one a chapter has only its own levels.</summary>
    public int MidGameChapterThreshold = 6;

    /// <summary>From this one on all levels are drawn.</summary>
    public int EndGameChapterThreshold = 47;

    List<LevelBallsLevelsAdvancedPool> _chapterPools = [];

    /// <summary>By rising value.</summary>
    List<BallsLevelClassConfig> _classConfigs = [];

    int _compensateAlgoStartWave = 2;

    /// <summary>While a run's average is below this, each draw leaves out one more of the lowest classes.</summary>
    float _absoluteAvgThreshold = 17.6f;

    public IReadOnlyList<BallsLevelClassConfig> Classes => _classConfigs;

    public Template? PickLevelForWave(int wave, int maxWave, int chapter, bool isFirstAttempt, BallsLevelsRunState state, bool forceRandom)
    {
        var own = _chapterPools.Find(pool => pool.ChapterIndex == chapter + 1)?.Levels ?? [];
        Template? level;
        if (chapter < MidGameChapterThreshold && own.Count > 0)
        {
            var keepsOrder = chapter < FTUEChapterThreshold && isFirstAttempt;
            level = own[keepsOrder ? (wave - 1) % own.Count : state.GetNextShuffledIndexForChapter(chapter, own.Count)];
        }
        else
        {
            level = chapter < EndGameChapterThreshold && !forceRandom ? state.ForcedLevel(wave, maxWave, own) : null;
            if (level == null || !state.TryMarkPicked(level)) level = PickRandomLevelForClass(PickLevelClass(state, wave), chapter, state);
        }
        if (level != null) state.RegisterPickedClass(ClassOf(level)!.Value);
        return level;
    }

    protected override void OnLoaded()
    {
        _classConfigs = [.. _classConfigs.OrderBy(config => config.Value)];
        if (_chapterPools.SelectMany(pool => pool.Levels).FirstOrDefault(level => ClassOf(level) == null) is { } stray)
        {
            throw new InvalidDataException($"The level '{stray}' is in no class.");
        }
    }

    BallsLevelClassConfig? ClassOf(Template level) => _classConfigs.Find(config => config.Levels.Contains(level));

    BallsLevelClassConfig PickLevelClass(BallsLevelsRunState state, int wave)
    {
        state.RemoveLowestClass(isWeak: wave >= _compensateAlgoStartWave && state.LastAvg < _absoluteAvgThreshold);
        var removed = Math.Min(state.RemovedClassAmount, _classConfigs.Count - 1);
        var classes = _classConfigs[removed..];
        var left = state.Dice(wave, 777, removed).Value() * classes.Sum(config => config.NormalizedWeight);
        return classes.Find(config => (left -= config.NormalizedWeight) <= 0) ?? classes[^1];
    }

    Template? PickRandomLevelForClass(BallsLevelClassConfig config, int chapter, BallsLevelsRunState state)
    {
        var earlier = _chapterPools.Where(pool => pool.ChapterIndex <= chapter).SelectMany(pool => pool.Levels);
        var levels = earlier.Where(config.Levels.Contains).ToList();
        if (levels.Count == 0) return _chapterPools.SelectMany(pool => pool.Levels).FirstOrDefault();

        var dice = state.Dice(state.PickedAmount, 999);
        for (var draw = 0; draw < DrawsForAnUnusedLevel; draw++)
        {
            var level = dice.Pick(levels);
            if (state.TryMarkPicked(level)) return level;
        }
        return dice.Pick(levels);
    }
}
