/*
 * Describes one boss at one level, for the battle and the screens around it. It keeps the index,
 * level and health it was built with and asks the core config for the fight and the visual config
 * for the looks. A change of level or health therefore needs a new item, which also draws a new
 * stage.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Guild;
using Brimvale.Common.Stages;
using Brimvale.Common.Units;

namespace Brimvale.Features.Guilds;

public sealed class GuildBossRaidBalancingServiceItem(int bossIndex, int bossLevel, float healthLeft, int healthPrecision,
    IGuildBossRaidCoreConfig core, IGuildBossRaidBattleVisualConfig visual) : IGuildBossRaidBalancingServiceItem
{
    /// <summary>
    /// Drawn once on creation, because GetRandomStageInfo may answer differently each time and
    /// GetCurrentStageInfo has to stay the same.
    /// </summary>
    readonly StageInfo _stageInfo = core.GetRandomStageInfo();

    /// <summary>
    /// Limited only from above: with a minimum of 3 and a maximum of 25, level 0 gives 3, level 10
    /// gives 13 and level 30 gives 25.
    /// </summary>
    public int DifficultyLevel => Math.Min(core.MinWavesDifficulty + bossLevel, core.MaxWavesDifficulty);
    public int BossLevel => bossLevel;
    public int BossIndex => bossIndex;
    public float HealthLeft => healthLeft;

    public IChapterDefinition GetCurrentDifficultyChapterDefinition() => core.GetChapterDefinition(bossIndex);
    public string GetBossName() => visual.GetBossConfig(bossIndex).BossName;
    public string GetBossIcon() => visual.GetBossConfig(bossIndex).BossIcon;
    public StageInfo GetCurrentStageInfo() => _stageInfo;
    public IUnitDefinition GetBossDefinition(int difficultyOffset) => core.GetBossDefinition(bossIndex, bossLevel + difficultyOffset);
    public IDisplayableUnitDefinition GetDisplayableUnitDefinition() => Display(bossLevel);
    /// <summary>
    /// At level 0 this asks for level -1, which BossLevels.Reached answers with the first entry, so
    /// the previous look is then the current one.
    /// </summary>
    public IDisplayableUnitDefinition GetPreviousDisplayableUnitDefinition() => Display(bossLevel - 1);
    public float GetUIScale() => visual.GetBossUIScale(bossIndex, bossLevel);
    public Vector2 GetUIOffset() => visual.GetBossUIOffset(bossIndex, bossLevel);
    public Template GetBossPrefab() => visual.GetBossPrefab(bossIndex, bossLevel);
    public string? GetTransitionAnimationClip() => visual.GetTransitionAnimationClip(bossIndex, bossLevel);
    public string? GetNextLevelAnimationClip() => visual.GetNextLevelAnimationClip(bossIndex, bossLevel);
    public int GetBossHealthPrecision() => healthPrecision;

    /// <summary>
    /// The id comes from the core config and the drawing from the visual one, each with its own
    /// minimum levels, so either can change at a level where the other doesn't.
    /// </summary>
    BossDisplayableUnitDefinition Display(int level) => new(
        core.GetBossDefinition(bossIndex, level).GetDefinitionId(), visual.GetBossPrefab(bossIndex, level).Address, GetBossName());
}

/// <summary>A boss's drawing has the name of its template.</summary>
public sealed record BossDisplayableUnitDefinition(string Id, string Drawing, string Name) : IDisplayableUnitDefinition
{
    public string GetDisplayUnitDefinitionId() => Id;
    public string GetDisplayUnitDrawing() => Drawing;
    public string GetDisplayUnitName() => Name;
}
