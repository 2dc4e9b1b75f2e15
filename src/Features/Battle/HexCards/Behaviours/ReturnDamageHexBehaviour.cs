/*
 * Answers an enemy's hit on the hero with damage to units that the subclass chooses. The subclass
 * also supplies the attack type to answer and the percentage to return. The handler is subscribed
 * from creation to destruction and sorts out hits by target, source, amount and attack type; it
 * reads the incoming hit without changing it.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Armour that strikes back at soldiers; it doesn't soften the hit on the hero.</summary>
public abstract class ReturnDamageHexBehaviour : HexBehaviour
{
    /// <summary>
    /// Returns up to and including this are dropped, which covers a percentage of zero too.
    /// </summary>
    const float SmallestReturn = 0.001f;

    IPantheonService _league;
    DamageInstance.Factory _damage;
    DamageTagsDefinitionsProvider _tags;

    /// <summary>Whose hits it answers.</summary>
    protected abstract UnitAttackType AttackType { get; }

    /// <summary>What it returns just now, in percent of the hit.</summary>
    protected abstract BigFloat ReturnPercentage { get; }

    void Construct(IPantheonService league, DamageInstance.Factory damage, DamageTagsDefinitionsProvider tags) =>
        (_league, _damage, _tags) = (league, damage, tags);

    protected override void OnCreated()
    {
        base.OnCreated();
        Events.OnBeforeDamageInstanceReturnDamageResolved += HandleBeforeReturnDamageResolved;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Events.OnBeforeDamageInstanceReturnDamageResolved -= HandleBeforeReturnDamageResolved;
    }

    /// <summary>
    /// Null or an empty list means that nobody is struck, and then no name is shown either.
    /// </summary>
    protected abstract List<AttackableBehaviour> ChooseStruck(AttackableBehaviour attacker);

    void HandleBeforeReturnDamageResolved(DamageInstance hit)
    {
        if (Hero == null || hit.Target != HeroBody || hit.DamageSource is not { UnitType: UnitType.Enemy } attacker) return;

        // A hit of 200 at 15 percent returns 30 to each unit struck; it is not split among them.
        var returned = hit.Damage * ReturnPercentage / 100;
        if (returned <= SmallestReturn || _league.TryGetUnitDefinition(attacker.GetUnitId())?.UnitAttackType != AttackType) return;
        if (ChooseStruck(attacker) is not { Count: > 0 } struck) return;

        ShowName(Hero, HexWorldPopUpTextColorType.Neutral);
        foreach (var target in struck)
        {
            var answer = _damage.Create(HeroBody, target, returned, _tags.NormalDamageTag);
            answer.InitChangeHealthPreset();
            Events.OnDamageReturned(answer);
            answer.ResolveDamage();
        }
    }
}
