/*
 * After a hit that missed the hero, adds the modifier stat's current value to his critical chance
 * as a flat amount.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Every dodge raises critical chance for the rest of the battle.</summary>
public sealed class CustomRogueBootsCritChanceForEvasionProcessor : GearProcessor
{
    StatAttribute modifierStatAttribute;

    protected override void OnUnitInitialize() => Listen.AfterHit(hit =>
    {
        // A dodge arrives here as a hit marked missed, whoever dealt it.
        if (!hit.IsMissed || hit.Target != Attackable || Value(modifierStatAttribute) <= 0) return;

        Stats.AddModifier(SA.CritChance, Value(modifierStatAttribute), StatModType.Flat, GetType().Name, shouldMerge: true);
        Feedback.Play(GearCues.Power);
    });
}
