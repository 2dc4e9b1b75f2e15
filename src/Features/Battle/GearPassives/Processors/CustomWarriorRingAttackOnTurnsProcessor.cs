namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Attack grows with every turn of a fight.</summary>
public sealed class CustomWarriorRingAttackOnTurnsProcessor : GrowWithTurnsProcessor
{
    StatAttribute attackIncreaseStatAttribute;

    protected override StatAttribute Stat => SA.Attack;

    protected override StatAttribute Increase => attackIncreaseStatAttribute;
}
