using System.Collections;
using Brimvale.Common.Cheats;
using Brimvale.Common.Tutorial;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A lane's fight. In the player's victory waves it ends only when the glory has been gathered.</summary>
public sealed class LaneFightState(IPantheonBattleLevelBehaviour battle, IPantheonLaneLevelBehaviour lane, IPantheonBattleConfig config,
    ITutorialService tutorial, IPantheonVictoryWavesGloryUiBridge glory, PantheonVictoryWavesGloryDropBehaviour? gloryDrops = null,
    ICheatsService? gameCheats = null, IPantheonBattleLaneCheatsService? cheats = null) : FightState
{
    bool _resumes;

    public bool IsFightCompleted { get; private set; }

    protected override string SpeedUpMode => "Pantheon";

    float StartDelay => !tutorial.GetPantheonGameplayCompleted() && battle is { IsBonusWave: false, WaveNumber: 1 }
        ? config.TutorialWave1BattleStartDelay
        : config.WaveStartFightDelay;

    /// <summary>The next fight is the one that the hero's fall has interrupted.</summary>
    public void SetEnterFromRevive() => _resumes = true;

    public override void OnExit()
    {
        glory.OnWaveCollectionCompleted -= Leave;
        base.OnExit();
    }

    protected override IEnumerator Play()
    {
        IsFightCompleted = false;
        yield return Wait.Seconds(StartDelay);
        yield return base.Play();
    }

    // A revive neither ends a wave nor begins one, or all that cards do for a wave would be lost.
    protected override void StartFight()
    {
        if (gameCheats is { CheatsAllowed: true } && cheats is { AlwaysWinWaveEnabled: true }) lane.KillAllEnemies();
        if (!_resumes)
        {
            Events.OnWaveOrSubWaveStart();
            lane.NotifyWaveStarted();
            Events.OnStartWaveBattle();
        }

        _resumes = false;
    }

    protected override void EndFight()
    {
        if (IsFightCompleted) Events.OnWaveOrSubWaveEnd();
    }

    protected override void CompleteFight()
    {
        IsFightCompleted = true;
        lane.NotifyWaveEnded();
        if (battle.IsBonusWave && !lane.IsBot && gloryDrops != null)
        {
            glory.OnWaveCollectionCompleted += Leave;
            Events.OnEndWaveBattle();
        }
        else
        {
            Events.OnEndWaveBattle();
            Exit();
        }
    }

    void Leave() => Exit();
}
