/*
 * After a critical hit by the hero, heals him if the check stat is above zero and the roll
 * succeeds.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Critical hits may heal a share of maximum health.</summary>
public sealed class CritChanceToHealProcessor : GearProcessor
{
    StatAttribute _checkAttribute;
    StatAttribute _chancePercentAttribute;
    StatAttribute _healPercentAttribute;

    protected override void OnUnitInitialize() => Listen.AfterHit(hit =>
    {
        // The roll comes last, so a hit that fails an earlier test uses no random number.
        if (hit.IsCrit && hit.IsDealtBy(_unit) && Value(_checkAttribute) > 0 && Rolls(Value(_chancePercentAttribute)))
            Heal(Value(_healPercentAttribute));
    });
}
