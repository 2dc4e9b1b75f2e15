using System.Collections;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>Lets the bears take their turns inside Rexx's, and run whenever he does.</summary>
public sealed class RexxBear : UnitPassiveActionBehaviour
{
    bool _wasRunning;

    CompanionGroup Bears => field ??= GetComponent<RexxSummonBear>()!.Bears;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnPlayRunAnimation += ReturnToPoints;
    }

    public override IEnumerator OnPassiveActionCoroutine() => Bears.TakeTurns(bear => bear.MakeTurnCoroutine());

    // Watching him, rather than the run between fights, also covers his entrance and the movies.
    protected override void OnLateUpdate()
    {
        if (Unit == null || (!_wasRunning && !Unit.Animation.isRunning)) return;

        _wasRunning = Unit.Animation.isRunning;
        for (var i = 0; i < Bears.Count; i++)
        {
            var animation = Bears.Units[i].Animation;
            if (_wasRunning && !animation.isRunning) animation.Run();
            if (!_wasRunning) animation.Idle();
        }
    }

    // A crowd may have sent them aside.
    void ReturnToPoints(float duration, bool isMoving)
    {
        foreach (var bear in Bears.Units)
        {
            bear.Transform.KillTweens(complete: true);
            bear.Footing.StandFor(Vector2.Zero, Vector2.Zero);
            bear.Transform.MoveLocalTo(Bears.GetOffset(bear), duration);
        }
    }
}
