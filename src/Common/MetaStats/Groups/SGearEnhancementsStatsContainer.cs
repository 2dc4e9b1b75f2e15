/*
 * Groups the stat attributes for S-grade gear in one flat object: trigger thresholds, revive
 * values, stun values and counters. Fields of one effect share a prefix, such as Revive.
 */
namespace Brimvale.Common.MetaStats;

/// <summary>The stats that S-grade gear triggers and effects read.</summary>
public sealed class SGearEnhancementsStatsContainer
{
    public readonly StatAttribute
        TriggerEveryBallsCount, TriggerEnemiesCountThreshold, TriggerWaveIndex, NextWavesCount, ReviveOnDeathBaseHpPercent,
        ReviveOnDeathHpPenaltyPerRevive, ReviveAvailableCharges, ReviveHealthPercent, ReviveConsumedCount, MinBalls, StunTurns,
        StunOnHitChancePercent, HpBelowPercentOneShotFiredCount, MaxStacksCount, SkillCardPickCounter, InstaKillTargetsCount;
}
