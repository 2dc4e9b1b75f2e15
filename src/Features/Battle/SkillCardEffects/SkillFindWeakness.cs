/*
 * Scales the unit's damage and critical chance by its distance to the target, just before a hit is
 * resolved.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>The nearer the target, the harder the hit and the likelier it is critical.</summary>
public sealed class SkillFindWeakness : EventDrivenUnitPassive
{
    static SharedCardsStats Cards => SA.CardsStats.SharedCards;

    protected override void OnUnitInitialize() => _inGameEventsContainer.OnBeforeDamageInstanceResolved += OnBeforeHit;

    protected override void TryUnsubscribe() => _inGameEventsContainer.OnBeforeDamageInstanceResolved -= OnBeforeHit;

    void OnBeforeHit(DamageInstance hit)
    {
        // The event also reports hits that others deal.
        if (hit.Source != Attackable) return;

        var distance = Vector2.Distance(Attackable.GetUnitBodyPosition(), hit.Target.GetUnitBodyPosition());
        var (near, far) = ((float)_unit.GetStat(Cards.FindWeaknessMinDistance), (float)_unit.GetStat(Cards.FindWeaknessMaxDistance));
        // Closeness is 1 at the minimum distance and 0 at the maximum: with 2 and 10, a distance
        // of 4 gives 1 - 0.25 = 0.75.
        var closeness = 1 - Maths.InverseLerp(near, far, distance);

        CreditCardsOf(Cards.FindWeaknessMaxAdditionalCrit);
        // Replaced at each hit, so the bonus of an earlier, nearer target does not add up with
        // this one.
        _unit.SetBoost(SA.CritChance, Cards.FindWeaknessMaxAdditionalCrit, _unit.GetStat(Cards.FindWeaknessMaxAdditionalCrit) * closeness);
        // With at most 40 percent and a closeness of 0.75, the damage is multiplied by 1.3.
        hit.Damage *= 1 + _unit.GetStat(Cards.FindWeaknessMaxAdditionalDamage) * closeness / 100;
        if (closeness > 0) FlashCards(Cards.FindWeaknessMaxAdditionalDamage);
    }
}
