namespace Brimvale.Features.Battle.Units;

/// <summary>Which of a unit's attacks this is, counted from 1.</summary>
public readonly record struct AttackNumber(int InBattle, int InFight);
