using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Hud;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Announces the boss who has walked in, once.</summary>
public sealed class BossIntroState(
    ILevelBehaviour level, IGameSpeedHandler speed, BattleMusic music, IPanelService panels, UnitsContainer units, IMainChaptersBattleService battle)
    : RoutineState(level)
{
    bool _wasShown;

    public bool IsDue => !_wasShown && battle.IsCurrentWaveIsBoss() && Boss != null;

    UnitBehaviour? Boss => units.EnemyUnits.Find(enemy => enemy.GetAttackable().IsBoss);

    protected override IEnumerator Play()
    {
        _wasShown = true;
        speed.SetSpeedMode(SpeedMode.Other);
        music.HushForBoss();

        var isOver = false;
        var definition = battle.GetStageInfo().FindBoss(battle.GetWaveIndex(), battle.GetSubwaveIndex())!;
        panels.Open<BossPanel>(new BossPanelData(Boss!, definition.NameKey, () => isOver = true));
        yield return Wait.Until(() => isOver);

        music.PlayFight();
        Exit();
    }
}
