/*
 * Takes the first boss among the enemies who has not been announced, waits for his panel, brings
 * the fight music back and exits after a short pause; IsDue must be true on entry, since Play
 * relies on finding a boss.
 */
using System.Collections;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Hud;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Announces the boss who has been waiting out of sight, and puts him on the field.</summary>
public sealed class BossIntroState(IPanelService panels, UnitsContainer units, LevelCameraEffects camera) : RoutineState
{
    const float SecondsToLand = 0.5f;

    readonly HashSet<UnitBehaviour> _announced = [];

    public bool IsDue => Boss != null;

    UnitBehaviour? Boss => units.EnemyUnits.Find(enemy => enemy.GetAttackable().IsBoss && !_announced.Contains(enemy));

    protected override IEnumerator Play()
    {
        var boss = Boss!;
        // Marked before any wait, so IsDue moves on at once: with two bosses it stays true for the
        // second, with one it turns false.
        _announced.Add(boss);
        SetPace(SpeedMode.Other);
        Music?.HushForBoss();

        yield return panels.Show<BossPanel>(onOver =>
            new BossPanelData(boss, boss.Definition?.NameKey, camera.Transform.ToWorld(boss.SpawnPointPosition), onOver));

        Music?.PlayFight();
        yield return Wait.Seconds(SecondsToLand);
        Exit();
    }
}
