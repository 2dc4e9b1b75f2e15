using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>An effect that stuns.</summary>
public abstract class StunEffect : SGearPassiveEffectBase
{
    Template _stun;

    /// <summary>The turns of a certain stun: one unless the parameters say more.</summary>
    protected int StunTurns => Math.Max(Rounded(Keys.StunTurns), 1);

    /// <summary>The turns of a stun by chance, which does not come without them.</summary>
    protected int StunTurnsRoundedUp => (int)MathF.Ceiling(Value(Keys.StunTurns));

    protected void Stun(AttackableBehaviour? victim, int turns)
    {
        if (!AttackableBehaviour.IsAlive(victim)) return;

        // A stun wears off at the end of each turn of its carrier, also of the one in which he has just struck.
        if (victim.TryGetUnitBehaviour(out var unit) && unit.TurnInProgress) turns++;
        if (victim.StatusEffects.GetEffect(StatusEffectKinds.Stun)?.StackCount >= turns) return;

        victim.StatusEffects.AddStatusEffect(_stun, victim.StatusEffects.CreateParameters(_stun, turns), Attackable);
    }
}
