using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Hud;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Announces the boss who has been waiting out of sight, and puts him on the field.</summary>
public sealed class BossIntroState(
    ILevelBehaviour level, IGameSpeedHandler speed, BattleMusic music, IPanelService panels, UnitsContainer units,
    IMainChaptersBattleService battle, LevelCameraEffects camera) : RoutineState(level)
{
    const float SecondsToLand = 0.5f;

    readonly HashSet<UnitBehaviour> _announced = [];

    public bool IsDue => Boss != null;

    UnitBehaviour? Boss => units.EnemyUnits.Find(enemy => enemy.GetAttackable().IsBoss && !_announced.Contains(enemy));

    protected override IEnumerator Play()
    {
        var boss = Boss!;
        _announced.Add(boss);
        speed.SetSpeedMode(SpeedMode.Other);
        music.HushForBoss();

        var definition = battle.GetStageInfo().FindBoss(battle.GetWaveIndex(), battle.GetSubwaveIndex());
        yield return panels.Show<BossPanel>(onOver =>
            new BossPanelData(boss, definition?.NameKey, camera.Transform.ToWorld(boss.SpawnPointPosition), onOver));

        music.PlayFight();
        yield return Wait.Seconds(SecondsToLand);
        Exit();
    }
}
