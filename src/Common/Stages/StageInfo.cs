using Brimvale.Common.Units;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Stages;

/// <summary>The enemies of one chapter, wave by wave.</summary>
public sealed class StageInfo : Definition
{
    public List<WaveInfoSO> Waves = [];

    /// <summary>The boss among the enemies of a sub-wave, if there is just one.</summary>
    public UnitDefinition? FindBoss(int waveIndex, int subwaveIndex) =>
        Waves[waveIndex].Subwaves[subwaveIndex].Units.FindAll(unit => unit.UnitGradeType == UnitGradeType.Boss) is [var boss] ? boss : null;
}

/// <summary>One wave of a stage; its sub-waves enter one after the other.</summary>
public sealed class WaveInfoSO : Definition
{
    public List<SubWaveInfo> Subwaves = [];
    public int EnemyChapter;
}

/// <summary>A wave that a game mode puts together while it runs.</summary>
public sealed class WaveInfo
{
    public List<SubWaveInfo> Subwaves = [];
}

/// <summary>The enemies that enter the field together, in spawn order.</summary>
public sealed class SubWaveInfo
{
    public List<UnitDefinition> Units = [];

    public List<IUnitDefinition> GetUnits() => [.. Units];
}
