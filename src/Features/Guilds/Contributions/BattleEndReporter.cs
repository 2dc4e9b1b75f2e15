using Brimvale.Common.Guild;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.Features.Guilds;

/// <summary>Enemies, balls and critical hits, told once a battle of any mode has been left.</summary>
public sealed class BattleEndReporter : IDisposable
{
    readonly IGuildContributionService _contributionService;
    readonly SignalBus _signals;

    public BattleEndReporter(IGuildContributionService contributionService, SignalBus signals)
    {
        (_contributionService, _signals) = (contributionService, signals);
        signals.Subscribe<BattleEndedSignal>(HandleBattleEnded);
    }

    // The bus outlives a reboot of the game.
    public void Dispose() => _signals.Unsubscribe<BattleEndedSignal>(HandleBattleEnded);

    void HandleBattleEnded(BattleEndedSignal signal)
    {
        var battle = signal.BattleStatisticsContainer;
        _contributionService.ReportContribution(GuildTriggerType.KillEnemy, battle.EnemiesKilled);
        _contributionService.ReportContribution(GuildTriggerType.CollectBalls, battle.BallsCollected);
        _contributionService.ReportContribution(GuildTriggerType.MakeCrit, battle.CritCount);
    }
}
