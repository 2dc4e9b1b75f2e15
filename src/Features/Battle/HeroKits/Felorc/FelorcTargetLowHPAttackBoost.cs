using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Felorc;

/// <summary>Felorc's hits are stronger against those who are low on health.</summary>
public sealed class FelorcTargetLowHPAttackBoost : UnitPassive
{
    /// <summary>The share of its health at or below which a target counts as low.</summary>
    float _lowHPThreshold = 0.5f;

    // By hit, because returned damage resolves inside the hit that caused it.
    readonly Dictionary<DamageInstance, BigFloat> _boosts = [];

    protected override void OnEnabled()
    {
        _inGameEventsContainer.OnBeforeDamageInstanceResolved += OnBeforeDamageInstanceResolved;
        _inGameEventsContainer.OnAfterDamageInstanceResolved += OnAfterDamageInstanceResolved;
    }

    protected override void OnDisabled()
    {
        _inGameEventsContainer.OnBeforeDamageInstanceResolved -= OnBeforeDamageInstanceResolved;
        _inGameEventsContainer.OnAfterDamageInstanceResolved -= OnAfterDamageInstanceResolved;
    }

    void OnBeforeDamageInstanceResolved(DamageInstance hit)
    {
        if (hit.DamageSource != Attackable) return;
        var percent = _unit.GetStat(SA.FelorcTargetLowHPAttackBoost);
        if (percent <= 0 || hit.Target.GetHealth() / hit.Target.GetMaxHealth() > _lowHPThreshold) return;

        hit.Damage *= _boosts[hit] = 1 + percent / 100;
        FlashCards(SA.FelorcTargetLowHPAttackBoost);
    }

    // What is made from this hit afterwards, a splash for example, must not carry the boost.
    void OnAfterDamageInstanceResolved(DamageInstance hit)
    {
        if (_boosts.Remove(hit, out var factor)) hit.Damage /= factor;
    }
}
