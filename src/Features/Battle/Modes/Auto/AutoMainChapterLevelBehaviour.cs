using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;

namespace Brimvale.Features.Battle.Flow;

/// <summary>
/// The root of a chapter that plays itself, as fast as it can. Its script decides what follows. It is never the battle in progress, so
/// none is offered to be resumed should the game be ended in it.
/// </summary>
public sealed class AutoMainChapterLevelBehaviour : AWaveLevelBehaviour
{
    const float FightSpeed = 10;

    IMainChapterService _chapters;
    IBattleCheatsService _cheats;
    IAutoBattlerService _autoBattler;
    (float FightSpeed, bool NoBalls)? _before;
    bool _hasEnded;

    protected override bool IsExtraPick => true;
    protected override bool CountsDeeds => false;

    void Construct(IMainChapterService chapters, IBattleCheatsService cheats, IAutoBattlerService autoBattler) =>
        (_chapters, _cheats, _autoBattler) = (chapters, cheats, autoBattler);

    public override void GoToBossWave() { }

    protected override void InitializeBattle()
    {
        base.InitializeBattle();
        World.Application.Quitting += Restore;
        _before = (_cheats.FightSpeed, _cheats.NoBallsEnabled);
        _cheats.SetFightSpeed(FightSpeed);
        _cheats.SetNoBallsEnabled(true);
    }

    protected override void OnDestroyed()
    {
        World.Application.Quitting -= Restore;
        Restore();
        base.OnDestroyed();
    }

    protected override void GotoReviveState() => End(isWin: false);
    protected override void GotoLoseState() => End(isWin: false);
    protected override void GotoWinState() => End(isWin: true);
    protected override void GotoMainMenu() => _autoBattler.Stop();

    // Nobody is there to see a result, so neither is ever entered.
    protected override ResultState CreateWinState() => Services.Create<DemoWinState>();
    protected override ResultState CreateLoseState() => Services.Create<DemoLoseState>();

    protected override BattleStartState CreateBattleStartState() => Services.Create<AutoBattleStartState>();
    protected override RunningState CreateRunningState() => Services.Create<RunningInstantState>();
    protected override SelectSkillState CreateSelectSkillState() => Services.Create<SelectSkillInstantState>();

    void End(bool isWin)
    {
        if (_hasEnded) return;
        _hasEnded = true;
        Restore();
        _autoBattler.OnBattleEnded(isWin);
    }

    // The next real battle has its own speed and its board again, and no half-played chapter waits.
    void Restore()
    {
        if (_before is not { } before) return;
        _before = null;
        _cheats.SetFightSpeed(before.FightSpeed);
        _cheats.SetNoBallsEnabled(before.NoBalls);
        _chapters.SetIsChapterLevelInProgress(false);
    }
}
