/*
 * Holds the raid's fight state and its two endings. The fight state reports the start of each wave
 * to analytics and passes on the news of a cleared one. Both endings book the result with the
 * battle service first, then play their scene, show a panel and exit.
 */
using System.Collections;
using Brimvale.Common.Guild;
using Brimvale.Features.Battle.Flow;
using Brimvale.UI.Battle.Results;

namespace Brimvale.Features.Battle.GuildBossRaid;

public sealed class GuildBossRaidFightState(IGuildBossRaidBattleService battle, IGuildBossRaidService raid,
    IGuildBossRaidAnalyticsService analytics, IGuildBossRaidTransitionService transition) : FightState
{
    protected override string SpeedUpMode => "GuildBoss";

    protected override void StartFight()
    {
        base.StartFight();
        // A wave is reported once, at its first subwave, so code that every subwave needs must
        // stand above this line.
        if (battle.GetSubwaveIndex() > 0) return;

        var boss = battle.BalancingServiceItem;
        analytics.TrackGuildBossRaidBattleStarted(battle.GetWaveIndex() + 1, boss.BossLevel, raid.GetAttemptCount(),
            battle.IsCurrentWaveIsBoss(), transition.GetSelectedHeroID(), boss.HealthLeft, boss.GetBossName(),
            battle.ComputeGearRarityMean(), battle.ComputeHeroPerksCount(), battle.ComputeHeroLevel(), battle.ComputeCardUpgradeMean());
    }

    protected override void OnWaveCleared()
    {
        base.OnWaveCleared();
        battle.RaiseWaveCleared();
    }
}

public sealed class GuildBossRaidWinState(IGuildBossRaidBattleService battle) : ResultState
{
    protected override IEnumerator Play()
    {
        // Booked before anything is shown, so a game closed during the scene has its victory all
        // the same.
        battle.WinStage();
        yield return ShowVictory();
        yield return Panels.Show<GuildBossRaidFinishPanel>(onClose => new GuildBossRaidFinishPanelData(onClose));
        Exit();
    }
}

/// <summary>The hero falls in nearly every fight. Only one who hasn't scratched the boss has lost.</summary>
public sealed class GuildBossRaidLoseState(IGuildBossRaidBattleService battle) : ResultState
{
    protected override IEnumerator Play()
    {
        battle.LoseStage();
        // The index starts at zero, so index 6 of 20 waves is shown as 7 of 20.
        var (wave, waves) = (battle.GetWaveIndex() + 1, battle.GetStageInfo().Waves.Count);
        // Read after LoseStage, which closes the stage. A missing outcome compares as false and so
        // counts as a defeat, just as a damage of zero does.
        var hasStruck = battle.Outcome?.Damage > 0;
        yield return hasStruck ? ShowVictory() : ShowDefeat();
        yield return hasStruck
            ? Panels.Show<GuildBossRaidFinishPanel>(onClose => new GuildBossRaidFinishPanelData(onClose))
            : Panels.Show<IDemoLosePanel>(onClose => new DemoLosePanelData(wave, waves, onClose));
        Exit();
    }
}
