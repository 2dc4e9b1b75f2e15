using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>What gear levels cost and give.</summary>
public interface IRevampGearProgressionConfig
{
    int MaxLevel { get; }

    /// <summary>In per cent of the main stat, as the player is told.</summary>
    int MainStatProgressionPerLevel { get; }

    /// <summary>The price of the step up from the level.</summary>
    int GetDesignsCostForLevel(int level);
}

public sealed class RevampGearProgressionConfig : Definition, IRevampGearProgressionConfig
{
    /// <summary>The first entry is the step from level 1 to 2.</summary>
    List<int> _designsCostPerLevel = [];

    ILog? _log;

    public int MaxLevel { get; init; } = 100;
    public int MainStatProgressionPerLevel { get; init; } = 1;

    void Construct(ILog log) => _log = log;

    public int GetDesignsCostForLevel(int level)
    {
        if (level >= 1 && level <= _designsCostPerLevel.Count) return _designsCostPerLevel[level - 1];
        _log?.Error($"Level {level} is out of range for designs cost.");
        return 1;
    }
}
