/*
 * Takes the attacker from the hit that its trigger passed, rolls the chance parameter and has the
 * drop service spawn the balls where the attacker stands.
 */
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Whoever dealt the hit may drop balls.</summary>
public sealed class SGearEffectDropBallsFromDamageSource : SGearPassiveEffectBase
{
    IXpDropService _drops;

    void Construct(IXpDropService drops) => _drops = drops;

    protected override void Execute()
    {
        if (Hit is not { DamageSource: { } attacker } hit || hit.ContainsDamageTagWithoutDropBallsOnHit()) return;
        if (!AttackableBehaviour.IsAlive(attacker) || !Rolls(Value(SA.XPOnHitChance))) return;

        // The cue depends on the service's answer, not on the roll alone.
        if (_drops.SpawnImmediate(attacker, attacker.Transform.Position, Rounded(SA.XPOnHitAmount))) ShowCue(attacker);
    }
}
