/*
 * Pays experience balls to the unit's own side for a hit that the base class has let through.
 * Nothing is taken from the target.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit's hits may earn its side balls. Parameters: ExperienceBallsStealChance, ExperienceBallsStealAmount.</summary>
public sealed class UnitOnSuccessfulHitExperienceBallsGainBehaviour : UnitOnSuccessfulHitBehaviour
{
    IExperienceBallsSidesProvider? _sides;

    void Construct(IExperienceBallsSidesProvider? sides = null) => _sides = sides;

    protected override void OnSuccessfulHit(DamageInstance hit)
    {
        var stats = SA.PantheonUnitRuntimeSkillsStats;
        // Without a provider the method returns before the roll, so no random number is drawn.
        if (_sides == null || !World.Random.RollFraction(Parameter(stats.ExperienceBallsStealChance))) return;

        // Halves round to the even number: 0.5 becomes 0 and earns nothing, 1.5 becomes 2.
        var amount = SkillRules.Count(Parameter(stats.ExperienceBallsStealAmount));
        if (amount < 1 || !_sides.TryGetExperienceBallsContainer(Unit.UnitType, out var purse)) return;

        purse.ExperienceBalls += amount;
        NotifyActed(Owner);
    }
}
