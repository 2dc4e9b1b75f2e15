/*
 * Works out one set of stat scalers for a group of enemies and applies it to each of them.
 * Chapters derive it from chapter, wave and a value for the hero; other modes from a given power,
 * where wave and hero count only on request. The hero's value is his base attack or, if the config
 * says so, a net power that is measured once. The cheats service, where there is one, is told the
 * powers.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.ProgressionLog;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Gives enemies that have just been spawned the strength of their battle.</summary>
public interface IUnitScaler
{
    void ScaleUnits(List<UnitBehaviour> units);

    /// <summary>For modes that name a power instead of a chapter; on request it is eased in the first waves like a chapter's.</summary>
    void ScaleUnitsWithPower(List<UnitBehaviour> units, BigFloat power, bool lerpedWithWaveIndex);
}

public sealed class MainChaptersUnitScaler(IDifficultySettingsService difficulty, IMainChaptersBattleService battle, GameConfig config,
    ICustomLogService customLog, IEconomyService economy, INetPowerService netPower, INetPowerConfig netPowerConfig,
    IBattleCheatsService? cheats = null) : IUnitScaler
{
    /// <summary>Enemies that hit more weakly than this are a fault of the balance.</summary>
    const float SuspectAttackScaler = 0.01f;

    /// <summary>
    /// Kept as long as this scaler lives, so what the hero gains after the first measurement does
    /// not reach later waves. The base attack, in contrast, is read each time.
    /// </summary>
    BigFloat? _cachedNetPowerHeroInput;

    int TotalWaves => battle.GetStageInfo().Waves.Count;

    // Without cards and buffs, or a good run would make its own enemies stronger.
    BigFloat HeroScalingValue => config.RevampChaptersConfig is { EnableV6Xerp: true, UseNetPowerForXerp: true }
        ? _cachedNetPowerHeroInput ??= MeasureNetPower()
        : battle.GetPlayerUnitWithStats().StatsContainer.GetStat(SA.Attack).BaseValue;

    public void ScaleUnits(List<UnitBehaviour> units)
    {
        cheats?.CurrentChapterPower = economy.GetRequiredPower(battle.GetChapterIndex());
        // Comes after the power has been handed to the cheats, so they get it even when the
        // enemies keep their own stats.
        if (difficulty.IsTestWithoutScalers()) return;

        var stats = difficulty.GetRequiredStatsForWave(battle.GetChapterIndex(), battle.GetWaveIndex(), TotalWaves, HeroScalingValue);
        var scalers = stats.GetStatScalersForEnemy(config.LerpAttackConfig.IsEnable);
        foreach (var unit in units) Report(unit, scalers);
        Scale(units, scalers);
    }

    public void ScaleUnitsWithPower(List<UnitBehaviour> units, BigFloat power, bool lerpedWithWaveIndex)
    {
        // The second way receives neither wave nor hero, so the same power asks for the same
        // strength in the first wave and in the last.
        var stats = lerpedWithWaveIndex
            ? difficulty.GetRequiredStatsForWaveFromPower(power, battle.GetWaveIndex(), TotalWaves, HeroScalingValue)
            : difficulty.GetStatsForPower(power);
        Scale(units, stats.GetStatScalersForEnemy());
    }

    BigFloat MeasureNetPower()
    {
        var hero = battle.GetPlayerUnitWithStats();
        // Base values keep cards and buffs out of the measurement. The multiplier is already part
        // of the result: 0.5 times a net power of 2000 caches 1000 and shows the cheats the same
        // number.
        var power = netPowerConfig.MainChaptersMultiplier * netPower.GetNetPowerUsingPlayerSave(hero.StatsContainer,
            EStatsValueType.BaseValue, hero.UnitDefinitionId, EHeroCoefficientSet.MainChapters, forcedHeroCoefficient: 1);
        cheats?.CurrentNetPower = power;
        return power;
    }

    void Report(UnitBehaviour unit, StatScalers scalers)
    {
        customLog.AddCustomLog($"Scaling unit {unit.Object.Name}");
        customLog.AddCustomLog($"Stat scalers: Attack{scalers.AttackScaler}, Health{scalers.HealthScaler}, Armor{scalers.ArmorScaler}");
        // The log opens for a scaler of 0.005 but not for one of 0.02. The scalers are shared, so
        // a weak set opens it once for each unit.
        if (scalers.AttackScaler < SuspectAttackScaler) customLog.ShowCustomLog();
    }

    static void Scale(List<UnitBehaviour> units, StatScalers scalers)
    {
        foreach (var unit in units) unit.ScaleUnitAccordingToStatScalers(scalers);
    }
}
