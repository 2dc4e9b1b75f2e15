using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Its unit's first hit takes balls from the other side's purse. Parameter: ExperienceBallsStealAmount.</summary>
public sealed class UnitFirstSuccessfulHitExperienceBallsStealBehaviour : UnitOnSuccessfulHitBehaviour
{
    IExperienceBallsSidesProvider? _sides;
    bool _hasTriggered;

    void Construct(IExperienceBallsSidesProvider? sides = null) => _sides = sides;

    protected override void OnSuccessfulHit(DamageInstance hit)
    {
        var amount = SkillRules.Count(Parameter(SA.PantheonUnitRuntimeSkillsStats.ExperienceBallsStealAmount));
        if (_hasTriggered || _sides == null || amount < 1) return;
        if (!_sides.TryGetExperienceBallsContainer(Unit.UnitType, out var own)) return;
        if (!_sides.TryGetExperienceBallsContainer(hit.Target.UnitType, out var theirs)) return;

        _hasTriggered = true;
        NotifySpent();
        if (theirs.ExperienceBalls < 1) return;

        // What does not fit into the thief's purse stays where it was.
        var before = own.ExperienceBalls;
        own.ExperienceBalls += Math.Min(theirs.ExperienceBalls, amount);
        var gained = own.ExperienceBalls - before;
        if (gained < 1) return;

        theirs.ExperienceBalls -= gained;
        NotifyActed(hit.Target);
    }
}
