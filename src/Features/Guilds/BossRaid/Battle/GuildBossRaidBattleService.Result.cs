/*
 * Ends a fight, reports it and handles the server's answer. WinStage and LoseStage both lead to
 * End, which turns the damage into whole units of boss health, stores the Outcome, tracks it and
 * calls CompleteFight. The answer comes later through the raid's events to PayFight, TellOfRefusal
 * or NoteFailure. These use AnsweredOutcome to find out whether it concerns the present result,
 * and Note passes the new state on to listeners.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Guilds;

// Only health that the boss has really lost counts, at whatever moment the fight ends.
public sealed partial class GuildBossRaidBattleService
{
    /// <summary>
    /// The least number of fights that are paid; more tickets in the event raise it.
    /// </summary>
    const int MinPaidFights = 20;

    IGuildBossRaidRewardsService _rewards;
    IGuildBossRaidAnalyticsService _analytics;
    IPendingRewardsService _pending;
    RaidLetters _letters;
    World _world;
    /// <summary>
    /// True from InitializeBattle until GoToMainMenu, so also while the result is shown.
    /// </summary>
    bool _isFighting;

    /// <summary>
    /// Null while the fight runs. End sets it once, and InitializeBattle clears it.
    /// </summary>
    public GuildBossRaidFightOutcome? Outcome { get; private set; }

    /// <summary>The result that the server's answer is about. It may also be about a fight of an earlier run of the game.</summary>
    GuildBossRaidFightOutcome? AnsweredOutcome =>
        Outcome is { Report: EGuildBossRaidReport.Waiting or EGuildBossRaidReport.Unanswered } outcome && outcome.Damage > 0
        && !_raid.IsFightUnreported() ? outcome : null;

    /// <summary>The player still sees how the fight has ended.</summary>
    bool IsResultInView => _isFighting && !_world.Application.HasQuit;

    void Construct(IGuildBossRaidRewardsService rewards, IGuildBossRaidAnalyticsService analytics, IPendingRewardsService pending,
        RaidLetters letters, World world) =>
        (_rewards, _analytics, _pending, _letters, _world) = (rewards, analytics, pending, letters, world);

    public void WinStage()
    {
        // Must be set before End, which then takes all the health that was left.
        _isBossKilled = true;
        End();
    }

    public void LoseStage() => End();

    void End()
    {
        // Only the first end counts; a second would track and report the same fight again.
        if (Outcome != null) return;

        // At least 1, as it is a divisor below.
        var precision = Math.Max(BalancingServiceItem.GetBossHealthPrecision(), 1);
        var total = _bossTotalHealth > 0 ? _bossTotalHealth
            : _bossStats.GetBossMaxHealth(BalancingServiceItem.GetBossDefinition(0), BalancingServiceItem.BossLevel);
        // With precision 1000 and HealthLeft 0.4 this is 400. Of a total of 50000, damage of 6010
        // is a share of 0.1202, which CountDamage rounds up from 120.2 to 121 units; 279 units, or
        // 13950 health, remain.
        var unitsBefore = Math.Max((int)MathF.Round(BalancingServiceItem.HealthLeft * precision), 1);
        var units = _isBossKilled ? unitsBefore : CountDamage(_midWaveDamage / total, precision, unitsBefore);

        // Stored before CompleteFight, since the handlers of the answer look for it. If only one
        // unit was left, any damage takes it, and the boss counts as defeated without the kill
        // flag.
        Outcome = new(total, total * unitsBefore / precision, total * (unitsBefore - units) / precision, units == unitsBefore);
        var duration = (float)(_clock.RealTime - _startTime);
        if (Outcome.IsDefeated) _raid.SetVictoryDuration(duration);
        Track(Outcome, duration);
        _raid.CompleteFight(BalancingServiceItem.BossLevel, units, GetPlayerUnitWithStats().UnitDefinitionId, null, null);
    }

    /// <summary>The least scratch counts, but a boss who still stands keeps his last bit of health if he can.</summary>
    static int CountDamage(BigFloat share, int precision, int unitsBefore) =>
        share > 0 ? Math.Clamp((int)Math.Ceiling((double)(share * precision)), 1, Math.Max(unitsBefore - 1, 1)) : 0;

    // Also for a fight whose answer comes later than its result.
    void PayFight()
    {
        var raid = _raid.GetBossRaidData();
        var tickets = raid.State == EGuildBossRaidState.Disabled ? 0 : raid.GetAvailableTicketsInEvent();
        // With 30 tickets the 30th fight is still paid and the 31st is not; with 5 tickets or a
        // disabled raid the limit is 20. ToList makes the claims once, here; a lazy sequence would
        // claim again at each pass.
        var paid = _raid.GetAttemptCount() <= Math.Max(MinPaidFights, tickets)
            ? _rewards.GetFightCompletedRewards().SelectMany(reward =>
                reward.Claim(EAnalyticsPlacementType.guild_boss_raid_battle, EAnalyticsRewardSourceType.gameplay)).ToList()
            : [];

        var outcome = AnsweredOutcome;
        // Rewards that no visible result can show go to the pending ones.
        if ((outcome == null || !IsResultInView) && paid.Count > 0) _pending.AddPendingRewards(paid);
        outcome?.Rewards.AddRange(paid);
        // Comes last, so that listeners already find the rewards in the outcome.
        Note(outcome, EGuildBossRaidReport.Counted);
    }

    void TellOfRefusal(string errorCode)
    {
        // The same choice as in PayFight: a visible result shows the reason itself, otherwise a
        // letter tells of it.
        var outcome = AnsweredOutcome;
        if (outcome == null || !IsResultInView) _letters.TellOfRefusedFight(errorCode);
        else outcome.RefusalKey = _letters.ReasonKeyOf(errorCode);
        Note(outcome, EGuildBossRaidReport.Refused);
    }

    void NoteFailure()
    {
        // Only a waiting result changes. Unanswered is not final, as AnsweredOutcome still accepts
        // it when the answer comes.
        if (_raid.IsFightUnreported() && Outcome?.Report == EGuildBossRaidReport.Waiting) Note(Outcome, EGuildBossRaidReport.Unanswered);
    }

    void Note(GuildBossRaidFightOutcome? outcome, EGuildBossRaidReport report)
    {
        // Callers pass null when the answer belongs to no present result.
        if (outcome == null) return;
        outcome.Report = report;
        OnOutcomeReported?.Invoke();
    }

    void Track(GuildBossRaidFightOutcome outcome, float duration)
    {
        // Indexed by boss level; a level outside the list, such as 3 in a list of 3, is tracked
        // with 0 coins.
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
