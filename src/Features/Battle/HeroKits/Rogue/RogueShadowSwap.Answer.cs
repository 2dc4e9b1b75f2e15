/*
 * Shoots back at the attacker and waits until a hit of this unit's projectiles is reported, the
 * attacker is dead or the time limit has passed. SwapAndAnswer yields on CounterAttack, and
 * isCounterAttacking holds back Rogue's own attack until it ends.
 */
using System.Collections;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

// His answer from the shadow's place.
public sealed partial class RogueShadowSwap
{
    const float LongestFlight = 2;
    const float PauseAfterAnswer = 0.2f;

    bool _hasDaggerArrived;

    public bool isCounterAttacking { get; private set; }

    IEnumerator CounterAttack(AttackableBehaviour attacker)
    {
        (isCounterAttacking, _hasDaggerArrived) = (true, false);
        // Subscribed before the shot, with the flag already cleared, so that even an immediate hit
        // is noticed.
        Unit.OnProjectileHit += OnProjectileArrived;
        try
        {
            yield return Unit.GetProjectileAttack()!.ShootTarget(attacker);

            // A dagger that a skill swallows never arrives.
            var deadline = Clock.Time + LongestFlight;
            while (!_hasDaggerArrived && AttackableBehaviour.IsAlive(attacker) && Clock.Time < deadline) yield return null;
            if (Clock.Time >= deadline)
                Log.Warning($"Projectile did not arrive within {LongestFlight} seconds. Something went wrong in counterattack logic.");

            yield return Wait.Seconds(PauseAfterAnswer);
        }
        finally
        {
            // Runs also if the iterator fails or is disposed midway; a flag left on would keep
            // Rogue's next attack waiting.
            Unit.OnProjectileHit -= OnProjectileArrived;
            isCounterAttacking = false;
        }
    }

    void OnProjectileArrived(AutoAttackProjectileBehaviour projectile) => _hasDaggerArrived = true;
}
