/*
 * Scales the base aura's modifiers by the number of full steps of balls in one side's container.
 * Each UpdateAura looks that container up again and listens to it, and each change in its balls
 * runs UpdateAura, so the modifiers follow the count.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// An aura whose modifiers count once for every so many balls of a side. That number is the parameter PercentPerExperienceBall or,
/// with FlatPerExperienceBallDivisor switched on, ExperienceBallsDivisor; UseOpponentExperienceBalls counts the other side's balls.
/// </summary>
public sealed class UnitExperienceBallsBasedAuraBehaviour : UnitAuraPassiveActionBehaviour
{
    IExperienceBallsSidesProvider? _sides;
    IExperienceBallsContainer? _purse;

    /// <summary>
    /// A nonzero PercentPerExperienceBall wins over the flat divisor; with neither set the result
    /// is 0, which switches the modifiers off.
    /// </summary>
    float BallsPerStep => Parameter(SA.PercentPerExperienceBall) is var balls and not 0 ? balls
        : Parameter(SA.FlatPerExperienceBallDivisor) != 0 ? Parameter(SA.ExperienceBallsDivisor)
        : 0;

    void Construct(IExperienceBallsSidesProvider? sides = null) => _sides = sides;

    protected override void OnDisabled()
    {
        Watch(null);
        base.OnDisabled();
    }

    protected override void UpdateAura()
    {
        var side = Parameter(SA.UseOpponentExperienceBalls) > 0 ? UnitBehaviour.GetOppositeUnitType(Unit.UnitType) : Unit.UnitType;
        // The container must be in place before the base update, which reads it through
        // GetModifierValue.
        Watch(_sides != null && _sides.TryGetExperienceBallsContainer(side, out var purse) ? purse : null);
        base.UpdateAura();
    }

    protected override bool IsModifier(StatAttribute attribute) =>
        attribute != SA.UseOpponentExperienceBalls && attribute != SA.PercentPerExperienceBall
        && attribute != SA.FlatPerExperienceBallDivisor && attribute != SA.ExperienceBallsDivisor;

    /// <summary>
    /// Only full steps count: with 10 balls a step, 27 balls and a modifier of 5 give 2 * 5 = 10,
    /// while 9 balls give 0.
    /// </summary>
    protected override BigFloat GetModifierValue(SerializableMetaStatModifier modifier) =>
        _purse != null && BallsPerStep > 0 ? MathF.Floor(_purse.ExperienceBalls / BallsPerStep) * modifier.Value : 0;

    void Watch(IExperienceBallsContainer? purse)
    {
        // Letting go first keeps a single subscription even when the same container is passed
        // again.
        if (_purse != null) _purse.OnExperienceBallsChanged -= HandleExperienceBallsChanged;
        _purse = purse;
        if (_purse != null) _purse.OnExperienceBallsChanged += HandleExperienceBallsChanged;
    }

    void HandleExperienceBallsChanged(int balls) => UpdateAura();
}
