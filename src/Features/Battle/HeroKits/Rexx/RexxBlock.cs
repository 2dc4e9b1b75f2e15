using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>While its stat is on, the unit shrugs off every so many hits.</summary>
public sealed class RexxBlock : UnitPassive
{
    int _blockEveryNthAttack = 3;
    int _receivedDamageCounter;

    protected override void OnEnabled() => Attackable.OnBeforeTakeDamage += OnBeforeTakeDamage;

    protected override void OnDisabled() => Attackable.OnBeforeTakeDamage -= OnBeforeTakeDamage;

    void OnBeforeTakeDamage(DamageInstance hit)
    {
        if (_unit.GetStat(SA.RexxBlock) <= 0 || ++_receivedDamageCounter < _blockEveryNthAttack) return;
        _receivedDamageCounter = 0;
        hit.Damage = 0;
    }
}
