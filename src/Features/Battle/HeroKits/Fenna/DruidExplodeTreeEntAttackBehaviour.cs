/*
 * Hooks an explosion to the death of each ent it is given. The handler plays effect and sound,
 * then resolves a separate hit on each opposing unit within the radius, with the ent as its
 * source.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Lets each new ent burst when it falls, however it falls, and hurt the enemies around it.</summary>
public sealed class DruidExplodeTreeEntAttackBehaviour : UnitActionBehaviour
{
    string? _explosionEffect;
    string? _explosionSound;

    AttackablesContainer _attackables;
    DamageInstance.Factory _damage;
    IAudioService _audio;

    void Construct(AttackablesContainer attackables, DamageInstance.Factory damage, IAudioService audio) =>
        (_attackables, _damage, _audio) = (attackables, damage, audio);

    public void TryToRegisterEntToExplodeOnDeath(UnitBehaviour ent)
    {
        // The talent is checked here, when the ent is registered, but its percentage and radius
        // are read at the death. Registering an ent twice would make it explode twice.
        if (Unit.GetStat(SA.DruidEntExplodeDamagePercent) > 0) ent.GetAttackable().OnDeath += ExplodeEntAndDealDamage;
    }

    void ExplodeEntAndDealDamage(AttackableBehaviour ent)
    {
        ent.ForceDeathAnimation = false;
        ent.PlayEffect(_explosionEffect);
        _audio.PlaySfx(_explosionSound);
        Unit.FlashCards(SA.DruidEntExplodeDamagePercent);

        // The ent's own attack counts, not Fenna's: 40 at 150 percent gives 60.
        var damage = ent.GetStat(SA.Attack) * Unit.GetStat(SA.DruidEntExplodeDamagePercent) / 100;
        foreach (var enemy in _attackables.GetOpposingUnitsAround(ent, (float)Unit.GetStat(SA.DruidEntExplodeRadius)))
        {
            var hit = _damage.Create(ent, enemy, damage, DamageTags.SkillDamageTag);
            hit.CanCrit = false;
            hit.ResolveDamage();
        }
    }
}
