/*
 * Raises attack for the extra attacks that come from this card. OnMultiAttackProcessed adds the
 * boost when the source is one of the card's, and OnAfterAllUnitActions takes it away once the
 * unit's actions are done.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>The extra attacks that its card grants hit harder.</summary>
public sealed class SkillDoubleStrike : EventDrivenUnitPassive
{
    static SharedCardsStats Cards => SA.CardsStats.SharedCards;

    protected override void OnUnitInitialize()
    {
        _unit.OnMultiAttackProcessed += OnMultiAttackProcessed;
        _unit.OnAfterAllUnitActionsActivate += OnAfterAllUnitActions;
    }

    protected override void TryUnsubscribe()
    {
        _unit.OnMultiAttackProcessed -= OnMultiAttackProcessed;
        _unit.OnAfterAllUnitActionsActivate -= OnAfterAllUnitActions;
    }

    void OnMultiAttackProcessed(string source)
    {
        // An extra attack from another source adds no boost.
        if (_unit.IsGivenBy(Cards.DoubleStrikeAdditionalDamage, source))
            _unit.AddBoost(SA.Attack, Cards.DoubleStrikeAdditionalDamage, StatModType.PercentAdd);
    }

    /// <summary>
    /// Removes by card stat, so several boosts gathered on the way go together.
    /// </summary>
    void OnAfterAllUnitActions() => _unit.RemoveBoosts(SA.Attack, Cards.DoubleStrikeAdditionalDamage);
}
