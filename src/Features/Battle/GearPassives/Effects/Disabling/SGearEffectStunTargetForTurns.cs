namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Stuns the target of the hit.</summary>
public sealed class SGearEffectStunTargetForTurns : StunEffect
{
    protected override void Execute() => Stun(Hit?.Target, StunTurns);
}
