using Brimvale.Common.Battle;
using Brimvale.Common.Guild;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Guilds;

/// <summary>
/// Enemies, balls and critical hits of a battle of any mode. They are told as soon as it is decided, since the window may be closed over
/// the result, or else when it has been left.
/// </summary>
public sealed class BattleEndReporter : IDisposable
{
    readonly IGuildContributionService _contributionService;
    readonly SignalBus _signals;
    int _enemiesTold, _ballsTold, _critsTold;

    public BattleEndReporter(IGuildContributionService contributionService, SignalBus signals)
    {
        (_contributionService, _signals) = (contributionService, signals);
        signals.Subscribe<BattleDecidedSignal>(HandleBattleDecided);
        signals.Subscribe<BattleEndedSignal>(HandleBattleEnded);
    }

    // The bus outlives a reboot of the game.
    public void Dispose()
    {
        _signals.Unsubscribe<BattleDecidedSignal>(HandleBattleDecided);
        _signals.Unsubscribe<BattleEndedSignal>(HandleBattleEnded);
    }

    void HandleBattleDecided(BattleDecidedSignal signal) => Report(signal.BattleStatisticsContainer);

    void HandleBattleEnded(BattleEndedSignal signal)
    {
        Report(signal.BattleStatisticsContainer);
        _enemiesTold = _ballsTold = _critsTold = 0;
    }

    void Report(IBattleStatisticsContainer battle)
    {
        _contributionService.ReportContribution(GuildTriggerType.KillEnemy, battle.EnemiesKilled - _enemiesTold);
        _contributionService.ReportContribution(GuildTriggerType.CollectBalls, battle.BallsCollected - _ballsTold);
        _contributionService.ReportContribution(GuildTriggerType.MakeCrit, battle.CritCount - _critsTold);
        (_enemiesTold, _ballsTold, _critsTold) = (battle.EnemiesKilled, battle.BallsCollected, battle.CritCount);
    }
}
