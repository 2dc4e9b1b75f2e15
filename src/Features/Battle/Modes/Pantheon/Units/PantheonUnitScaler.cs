/*
 * Keeps one running power per scaler and turns it into health, attack and armor scalers for the
 * lane's units. Initialize sets that power, ScaleUnitsAndIncreasePower multiplies it once per
 * call, and ScaleUnits applies it as it stands. ScaleUnitsWithPower goes round the running power
 * and takes its figures straight from the difficulty settings.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.ProgressionLog;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Gives a lane's enemies their strength, which begins with that of the two heroes and grows with every wave.</summary>
public sealed class PantheonUnitScaler(IPantheonBattleLevelBehaviour battle, IDifficultySettingsService difficulty,
    ICustomLogService customLog) : IUnitScaler
{
    const float INITIAL_POWER_VALUE = 100;

    /// <summary>At this power enemies are as strong as a chapter's of the power above.</summary>
    const float LINEAR_SCALER_NORMALIZER = 322;

    const float SuspectAttackScaler = 0.01f;

    BigFloat _currentPower;

    /// <summary>
    /// Must come before the first scaling, since later calls only multiply or read this value.
    /// </summary>
    public void Initialize(BigFloat initialPower) => _currentPower = initialPower;

    public void ScaleUnitsAndIncreasePower(List<UnitBehaviour> units)
    {
        // The power grows before the units are scaled, so the first wave already has the
        // multiplier in it. From 322 with a multiplier of 2, that wave is scaled at 644.
        _currentPower *= battle.WaveEnemiesPowerMultiplier;
        ScaleUnits(units);
    }

    public void ScaleUnits(List<UnitBehaviour> units)
    {
        var scalers = GetCurrentStatScalers();
        foreach (var unit in units)
        {
            customLog.AddCustomLog($"Scaling unit {unit.Object.Name}");
            customLog.AddCustomLog($"Stat scalers: Attack{scalers.AttackScaler}, Health{scalers.HealthScaler}, Armor{scalers.ArmorScaler}");
            if (scalers.AttackScaler < SuspectAttackScaler) customLog.ShowCustomLog();
            unit.ScaleUnitAccordingToStatScalers(scalers);
        }
    }

    /// <summary>
    /// Neither reads nor changes the running power, so the next wave grows from where the last one
    /// left it.
    /// </summary>
    public void ScaleUnitsWithPower(List<UnitBehaviour> units, BigFloat power, bool lerpedWithWaveIndex)
    {
        var scalers = difficulty.GetStatsForPower(power).GetStatScalersForEnemy(false);
        foreach (var unit in units) unit.ScaleUnitAccordingToStatScalers(scalers);
    }

    StatScalers GetCurrentStatScalers()
    {
        // The base is the same at every call; only the growth factor moves, and in a straight
        // line. A power of 644 gives 644 / 322 = 2, which doubles all three scalers.
        var initial = difficulty.GetStatsForPower(INITIAL_POWER_VALUE).GetStatScalersForEnemy(false);
        var growth = _currentPower / LINEAR_SCALER_NORMALIZER;
        return new StatScalers(initial.HealthScaler * growth, initial.AttackScaler * growth, initial.ArmorScaler * growth);
    }
}
