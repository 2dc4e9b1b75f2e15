using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Guild;
using Brimvale.Common.ProgressionLog;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>The waves grow with the boss's level; the boss has his own tables. What the hero can do changes neither.</summary>
public sealed class GuildBossRaidUnitScaler(IDifficultySettingsService difficultySettingsService, ICustomLogService customLogService,
    IGuildBossRaidBattleService battle, IGuildBossRaidBossStatsProvider guildBossRaidBossStatsProvider) : IUnitScaler
{
    /// <summary>Enemies that hit more weakly than this are a fault of the balance.</summary>
    const float SuspectAttackScaler = 0.01f;

    public void ScaleUnits(List<UnitBehaviour> units)
    {
        foreach (var unit in units) ScaleUnit(unit);
    }

    public void ScaleUnitsWithPower(List<UnitBehaviour> units, BigFloat power, bool lerpedWithWaveIndex)
    {
        var scalers = difficultySettingsService.GetStatsForPower(power).GetStatScalersForEnemy();
        foreach (var unit in units) unit.ScaleUnitAccordingToStatScalers(scalers);
    }

    /// <summary>Gives the boss the health and attack of his level, never less than he has anyway.</summary>
    public void ScaleBoss(UnitBehaviour bossUnit)
    {
        var boss = battle.BalancingServiceItem;
        var (definition, level) = (boss.GetBossDefinition(0), boss.BossLevel);
        var scalers = GetStatScalersLerped(boss.DifficultyLevel, battle.GetWaveIndex());
        scalers.AttackScaler = BigFloat.Max(guildBossRaidBossStatsProvider.GetBossAttack(definition, level) / bossUnit.GetAttack(), 1);
        scalers.HealthScaler = BigFloat.Max(
            guildBossRaidBossStatsProvider.GetBossMaxHealth(definition, level) / bossUnit.GetAttackable().GetMaxHealth(), 1);
        bossUnit.ScaleUnitAccordingToStatScalers(scalers);
    }

    void ScaleUnit(UnitBehaviour unit)
    {
        var scalers = GetStatScalersLerped(battle.GetChapterIndex(), battle.GetWaveIndex());
        customLogService.AddCustomLog($"Scaling unit {unit.Object.Name}");
        customLogService.AddCustomLog(
            $"Stat scalers: Attack{scalers.AttackScaler}, Health{scalers.HealthScaler}, Armor{scalers.ArmorScaler}");
        if (scalers.AttackScaler < SuspectAttackScaler) customLogService.ShowCustomLog();
        unit.ScaleUnitAccordingToStatScalers(scalers);
    }

    StatScalers GetStatScalersLerped(int stage, int wave) => difficultySettingsService
        .GetRequiredStatsForWave(stage, wave, battle.GetStageInfo().Waves.Count, heroATK: 0).GetStatScalersForEnemy();
}
