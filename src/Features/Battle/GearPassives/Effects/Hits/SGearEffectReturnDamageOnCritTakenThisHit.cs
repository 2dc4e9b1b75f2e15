namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Sends a share of a critical hit back. That it was critical is known only afterwards, so it is sent at once.</summary>
public sealed class SGearEffectReturnDamageOnCritTakenThisHit : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit is not { IsCrit: true, CanBeReturned: true, DamageSource: { } attacker } hit || Value(SA.ReturnDamage) <= 0) return;

        hit.ReturnDamageTo(attacker, Value(SA.ReturnDamage));
        ShowCue();
    }
}
