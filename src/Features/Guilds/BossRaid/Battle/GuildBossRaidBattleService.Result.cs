using Brimvale.Common.Analytics;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Guilds;

// Only health that the boss has really lost counts, at whatever moment the fight ends.
public sealed partial class GuildBossRaidBattleService
{
    const int MinPaidFights = 20;

    IGuildBossRaidRewardsService _rewards;
    IGuildBossRaidAnalyticsService _analytics;
    IPendingRewardsService _pending;
    bool _isFighting;

    public GuildBossRaidFightOutcome? Outcome { get; private set; }

    void Construct(IGuildBossRaidRewardsService rewards, IGuildBossRaidAnalyticsService analytics, IPendingRewardsService pending) =>
        (_rewards, _analytics, _pending) = (rewards, analytics, pending);

    public void WinStage()
    {
        _isBossKilled = true;
        End();
    }

    public void LoseStage() => End();

    void End()
    {
        if (Outcome != null) return;

        var precision = Math.Max(BalancingServiceItem.GetBossHealthPrecision(), 1);
        var total = _bossTotalHealth > 0 ? _bossTotalHealth
            : _bossStats.GetBossMaxHealth(BalancingServiceItem.GetBossDefinition(0), BalancingServiceItem.BossLevel);
        var unitsBefore = Math.Max((int)MathF.Round(BalancingServiceItem.HealthLeft * precision), 1);
        var units = _isBossKilled ? unitsBefore : CountDamage(_midWaveDamage / total, precision, unitsBefore);

        Outcome = new(total, total * unitsBefore / precision, total * (unitsBefore - units) / precision, units == unitsBefore);
        var duration = (float)(_clock.RealTime - _startTime);
        if (Outcome.IsDefeated) _raid.SetVictoryDuration(duration);
        Track(Outcome, duration);
        _raid.CompleteFight(BalancingServiceItem.BossLevel, units, GetPlayerUnitWithStats().UnitDefinitionId, null, NoteFailure);
    }

    /// <summary>The least scratch counts, but a boss who still stands keeps his last bit of health if he can.</summary>
    static int CountDamage(BigFloat share, int precision, int unitsBefore) =>
        share > 0 ? Math.Clamp((int)Math.Ceiling((double)(share * precision)), 1, Math.Max(unitsBefore - 1, 1)) : 0;

    // Also for a fight whose answer comes later than its result.
    void PayFight()
    {
        var raid = _raid.GetBossRaidData();
        var tickets = raid.State == EGuildBossRaidState.Disabled ? 0 : raid.GetAvailableTicketsInEvent();
        var paid = _raid.GetAttemptCount() <= Math.Max(MinPaidFights, tickets)
            ? _rewards.GetFightCompletedRewards().SelectMany(reward =>
                reward.Claim(EAnalyticsPlacementType.guild_boss_raid_battle, EAnalyticsRewardSourceType.gameplay)).ToList()
            : [];

        // Of an earlier fight, which has no result to show them any more.
        if ((!_isFighting || Outcome == null) && paid.Count > 0) _pending.AddPendingRewards(paid);
        if (Outcome is not { Report: EGuildBossRaidReport.Waiting or EGuildBossRaidReport.Unanswered } outcome) return;
        outcome.Report = EGuildBossRaidReport.Counted;
        outcome.Rewards.AddRange(paid);
        OnOutcomeReported?.Invoke();
    }

    void NoteFailure()
    {
        Outcome?.Report = _raid.IsFightUnreported() ? EGuildBossRaidReport.Unanswered : EGuildBossRaidReport.Refused;
        OnOutcomeReported?.Invoke();
    }

    void Track(GuildBossRaidFightOutcome outcome, float duration)
    {
        var coins = _rewards.Config.GuildTokenPerBossKilled;
        var level = BalancingServiceItem.BossLevel;
        _analytics.TrackGuildBossRaidBattleFinished(
            GetWaveIndex() + 1, level, _raid.GetAttemptCount(), IsCurrentWaveIsBoss(), (float)(outcome.Damage / outcome.TotalHealth),
            (float)(outcome.HealthAfter / outcome.TotalHealth), GetPlayerUnitWithStats().UnitDefinitionId, duration,
            BalancingServiceItem.GetBossName(), ComputeGearRarityMean(), ComputeHeroPerksCount(), ComputeHeroLevel(),
            ComputeCardUpgradeMean(),
            ComputePetLevelMean(), ComputePetBuildLevel(), ComputeHeroesBonusPerkCount(), (long)outcome.Damage,
            _raid.GetBossRaidData().EventID ?? "",
            outcome.IsDefeated && IsCurrentWaveIsBoss() && level >= 0 && level < coins.Count ? coins[level] : 0);
    }
}
