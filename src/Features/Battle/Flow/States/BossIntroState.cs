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

        while (panels.IsPaused()) yield return null;
        var isOver = false;
        var definition = battle.GetStageInfo().FindBoss(battle.GetWaveIndex(), battle.GetSubwaveIndex());
        var place = camera.Transform.ToWorld(boss.SpawnPointPosition);
        panels.Open<BossPanel>(new BossPanelData(boss, definition?.NameKey, place, () => isOver = true));
        while (!isOver) yield return null;

        music.PlayFight();
        yield return Wait.Seconds(SecondsToLand);
        Exit();
    }
}
