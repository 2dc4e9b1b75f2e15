using Brimvale.Common.Campaign;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Gives enemies that have just been spawned the strength of their battle.</summary>
public interface IUnitScaler
{
    void ScaleUnits(List<UnitBehaviour> units);

    /// <summary>For modes that name a power instead of a chapter; on request it is eased in the first waves like a chapter's.</summary>
    void ScaleUnitsWithPower(List<UnitBehaviour> units, BigFloat power, bool lerpedWithWaveIndex);
}

public sealed class MainChaptersUnitScaler(IDifficultySettingsService difficulty, IMainChaptersBattleService battle, GameConfig config)
    : IUnitScaler
{
    int TotalWaves => battle.GetStageInfo().Waves.Count;

    // Without cards and buffs, or a good run would make its own enemies stronger.
    BigFloat HeroScalingValue => battle.GetPlayerUnitWithStats().StatsContainer.GetStat(SA.Attack).BaseValue;

    public void ScaleUnits(List<UnitBehaviour> units)
    {
        if (difficulty.IsTestWithoutScalers()) return;

        var stats = difficulty.GetRequiredStatsForWave(battle.GetChapterIndex(), battle.GetWaveIndex(), TotalWaves, HeroScalingValue);
        Scale(units, stats.GetStatScalersForEnemy(config.LerpAttackConfig.IsEnable));
    }

    public void ScaleUnitsWithPower(List<UnitBehaviour> units, BigFloat power, bool lerpedWithWaveIndex)
    {
        var stats = lerpedWithWaveIndex
            ? difficulty.GetRequiredStatsForWaveFromPower(power, battle.GetWaveIndex(), TotalWaves, HeroScalingValue)
            : difficulty.GetStatsForPower(power);
        Scale(units, stats.GetStatScalersForEnemy());
    }

    static void Scale(List<UnitBehaviour> units, StatScalers scalers)
    {
        foreach (var unit in units) unit.ScaleUnitAccordingToStatScalers(scalers);
    }
}
