namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The pace of battles: delays between enemies, projectile speed, the collecting of balls.</summary>
public sealed class GameSpeedUpConfig
{
    public bool EnemiesSpeedUpEnabled;
    public List<string> BattleModesWhereSpeedUpIsEnabled = [];
    public float DelayBetweenEnemiesGroupsSeconds = 0.5f;
    public float DelayBetweenWalkingMeleeEnemiesUnitsSeconds = 0.01f;
    public float DelayBetweenInRangeMeleeEnemiesUnitsSeconds = 0.5f;
    public float DelayBetweenRangedEnemiesUnitsSeconds = 0.01f;
    public bool RearrangeBallsCollectRunSequence;
    public bool SpeedUpSmallDelaysAndSpeed;
    public float ProjectilesSpeedFactor = 1.0f;
}
