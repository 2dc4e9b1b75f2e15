using System.Globalization;

namespace Brimvale.Features.Battle.Board;

/// <summary>What one run remembers of its boards. All its chance comes from its seed, so a resumed run goes on as it would have.</summary>
public sealed class BallsLevelsRunState
{
    const int Seeds = 99999;

    readonly HashSet<Template> _pickedLevels = [];
    readonly List<int> _pickedClassValueByWave = [];
    List<int> _chapterOrder = [];
    int _chapterCursor;
    int _chapterOrderForChapter = -1;

    /// <summary>The next pick was made before the battle was closed, and is in <see cref="RemovedClassAmount"/> already.</summary>
    bool _isRepeating;

    /// <param name="wave">
    /// The board that comes next. If the saved run had already picked it, that pick is taken back and made again.
    /// </param>
    public BallsLevelsRunState(BallsLevelsData? saved, int wave, IRandom random)
    {
        Seed = saved?.BallsRunSeed ?? random.Next(Seeds);
        if (saved == null) return;
        var repeated = Math.Max(0, saved.PickedClassIdsByWave.Count - (wave - 1));
        _pickedClassValueByWave.AddRange(saved.PickedClassIdsByWave.SkipLast(repeated));
        (RemovedClassAmount, _isRepeating) = (saved.BallsRunRemovedLowestCount, repeated > 0);
        if (!saved.ChapterOrder.Order().SequenceEqual(Enumerable.Range(0, saved.ChapterOrder.Count))) return;
        (_chapterOrder, _chapterOrderForChapter) = ([.. saved.ChapterOrder], saved.ChapterOrderForChapter);
        _chapterCursor = Math.Clamp(saved.ChapterCursor - repeated, 0, _chapterOrder.Count);
    }

    public int Seed { get; }
    public int PickedAmount => _pickedClassValueByWave.Count;

    /// <summary>The mean class of the boards so far.</summary>
    public float LastAvg => PickedAmount == 0 ? 0 : (float)_pickedClassValueByWave.Average();

    /// <summary>How many of the lowest classes the last draw left out.</summary>
    public int RemovedClassAmount { get; private set; }

    /// <summary>The same dice for the same run and purpose.</summary>
    public IRandom Dice(params int[] purpose) => new SeededRandom(purpose.Prepend(Seed).Aggregate(17, (hash, value) => hash * 31 + value));

    public bool TryMarkPicked(Template level) => _pickedLevels.Add(level);

    /// <summary>Leaves out one class more in the draw that follows, or none any more.</summary>
    public void RemoveLowestClass(bool isWeak)
    {
        if (!_isRepeating) RemovedClassAmount = isWeak ? RemovedClassAmount + 1 : 0;
    }

    public void RegisterPickedClass(float value)
    {
        _isRepeating = false;
        _pickedClassValueByWave.Add((int)value);
    }

    /// <summary>Walks through one shuffled order of the chapter's levels, again and again.</summary>
    public int GetNextShuffledIndexForChapter(int chapter, int count)
    {
        if (_chapterOrderForChapter != chapter || _chapterOrder.Count != count)
        {
            (_chapterOrder, _chapterOrderForChapter, _chapterCursor) = ([.. Enumerable.Range(0, count)], chapter, 0);
            Dice(54321).Shuffle(_chapterOrder);
        }
        _chapterCursor = _chapterCursor % count + 1;
        return _chapterOrder[_chapterCursor - 1];
    }

    /// <summary>The chapter's own level that is due on this board, if any; each gets one of the run's boards.</summary>
    public Template? ForcedLevel(int wave, int maxWave, IReadOnlyList<Template> ownLevels)
    {
        var (dice, boards, levels) = (Dice(12345), Enumerable.Range(1, Math.Max(0, maxWave - 1)).ToList(), ownLevels.ToList());
        dice.Shuffle(boards);
        dice.Shuffle(levels);
        return levels.ElementAtOrDefault(boards.IndexOf(wave));
    }

    /// <summary>The latest draw, for developers.</summary>
    public string Describe(Template? level) => string.Create(CultureInfo.InvariantCulture,
        $"Board {level}, class x{_pickedClassValueByWave.LastOrDefault()}, average {LastAvg:F2}, {RemovedClassAmount} lowest left out, "
        + $"so far {string.Join(' ', _pickedClassValueByWave.Select(value => $"x{value}"))}, seed {Seed}");

    public BallsLevelsData SnapshotToData() => new()
    {
        BallsRunSeed = Seed,
        BallsRunAvg = LastAvg,
        BallsRunPickedAmount = PickedAmount,
        BallsRunRemovedLowestCount = RemovedClassAmount,
        PickedClassIdsByWave = [.. _pickedClassValueByWave],
        ChapterCursor = _chapterCursor,
        ChapterOrderForChapter = _chapterOrderForChapter,
        ChapterOrderForCount = _chapterOrder.Count > 0 ? _chapterOrder.Count : -1,
        ChapterOrder = [.. _chapterOrder],
    };
}
