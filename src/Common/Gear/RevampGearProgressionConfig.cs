using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>What gear levels cost and give.</summary>
public sealed class RevampGearProgressionConfig : Definition
{
    /// <summary>Entry i is the cost in designs of reaching level i + 1.</summary>
    List<int> _designsCostPerLevel = [];

    ILog? _log;

    public int MaxLevel { get; init; } = 100;

    /// <summary>In per cent of the main stat.</summary>
    public int MainStatProgressionPerLevel { get; init; } = 1;

    void Construct(ILog log) => _log = log;

    public int GetDesignsCostForLevel(int level)
    {
        if (level >= 1 && level <= _designsCostPerLevel.Count) return _designsCostPerLevel[level - 1];
        _log?.Error($"Level {level} is out of range for designs cost.");
        return 1;
    }
}
