/*
 * Runs the unit off the field as one coroutine: a hop and a turn, a short wait, a timed run past
 * the level's edge, another wait, then removal through KillUnit. Stun and the base conditions are
 * checked in CanUse, not again during the run.
 */
using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>When its turn has come, the unit turns round and runs off the field. It leaves the battle without dying.</summary>
public sealed class FleeingPassive : UnitTimedPassiveActionBehaviour
{
    const float BoundsOffset = 2;
    const float HopHeight = 0.3f;
    const float PauseBeforeRun = 0.15f;

    LevelBounds _levelBounds;
    GameConfig _config;

    void Construct(LevelBounds levelBounds, GameConfig config)
    {
        _levelBounds = levelBounds;
        _config = config;
    }

    public override bool CanUse() => !Unit.IsUnitStunned() && base.CanUse();

    public override IEnumerator OnPassiveActionCoroutine()
    {
        // All three are seconds; run is how long the way out takes, not a speed.
        var (hop, run, pause) = _config.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed ? (0.15f, 0.75f, 0.15f) : (0.2f, 1, 0.3f);
        var toTheRight = Unit.UnitType == UnitType.Enemy;
        NotifyActed(Owner);
        Unit.Body.JumpTo(Unit.Body.Position, HopHeight, hop);
        Unit.FaceUnit(toTheRight);
        yield return Wait.Seconds(PauseBeforeRun);

        var bounds = _levelBounds.LevelBoundsX;
        var exit = Unit.Transform.Position with { X = toTheRight ? bounds.Max + BoundsOffset : bounds.Min - BoundsOffset };
        // Speed follows from distance, so the run lasts equally long from anywhere: 6 units in
        // 0.75 seconds gives 8 per second.
        var speed = Vector2.Distance(Unit.Transform.Position, exit) / run;
        for (var left = run; left > 0; left -= Clock.DeltaTime)
        {
            if (!Unit.Animation.isRunning) Unit.Animation.Run();
            Unit.Transform.Position = Maths.MoveTowards(Unit.Transform.Position, exit, speed * Clock.DeltaTime);
            yield return null;
        }

        // The loop moves by one frame's time but counts down by the next one's, so it can stop
        // short of the exit; this closes the gap.
        Unit.Transform.Position = exit;
        yield return Wait.Seconds(pause);

        Owner.ForceDeathAnimation = false;
        Unit.StopTurnLogic();
        Owner.KillUnit();
    }
}
