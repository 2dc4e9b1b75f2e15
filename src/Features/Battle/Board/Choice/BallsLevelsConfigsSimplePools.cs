using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.Board;

/// <summary>Levels that multiply about alike.</summary>
public sealed class BallsLevelsByMultiplier
{
    public string Name;
    public List<Template> LevelsReferences = [];
}

public sealed class BallsLevelsByChapter
{
    /// <summary>The first chapter, counted from 0, for which these groups hold.</summary>
    public int MinChapter;

    public WeightedList<BallsLevelsByMultiplier> Levels = new();
}

/// <summary>The plain way of choosing levels: a group by weight, then any of its levels.</summary>
public sealed class BallsLevelsConfigsSimplePools : Definition
{
    public List<BallsLevelsByChapter> LevelsByChapters = [];

    public Template? PickLevel(int chapter, IRandom random) =>
        LevelsByChapters.FindLast(entry => entry.MinChapter <= chapter)?.Levels.Pick(random) is { LevelsReferences: [_, ..] levels }
            ? random.Pick(levels)
            : null;
}
