/*
 * Keeps the unit's critical chance in step with the number of its opponents. A change among the
 * attackables or a picked card runs ProcessCountChanged, which replaces the former boost instead
 * of adding to it. Construct must supply the container before OnUnitInitialize subscribes to it.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Critical chance for every living enemy.</summary>
public sealed class SkillCrowdPleaser : EventDrivenUnitPassive
{
    AttackablesContainer _attackables;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnUnitInitialize()
    {
        _attackables.OnAttackablesChanged += ProcessCountChanged;
        _inGameEventsContainer.OnSkillCardPicked += OnSkillCardPicked;
    }

    protected override void TryUnsubscribe()
    {
        _attackables.OnAttackablesChanged -= ProcessCountChanged;
        _inGameEventsContainer.OnSkillCardPicked -= OnSkillCardPicked;
    }

    /// <summary>
    /// A card may change the value per enemy while the number of enemies stays the same.
    /// </summary>
    void OnSkillCardPicked(ISkillCardDefinition card) => ProcessCountChanged();

    void ProcessCountChanged()
    {
        var perEnemy = SA.CardsStats.SharedCards.CrowdPleaserAdditionalCritPerEnemy;
        CreditCardsOf(perEnemy);
        var before = _unit.GetStat(SA.CritChance);
        // With 3 per enemy and 4 opponents the boost is 12; with none left it is 0.
        _unit.SetBoost(SA.CritChance, perEnemy, _unit.GetStat(perEnemy) * _attackables.GetOpposingAttackablesByType(_unit.UnitType).Count);
        // Flashes on a rise alone, so a falling enemy count passes quietly.
        if (_unit.GetStat(SA.CritChance) > before) FlashCards(perEnemy);
    }
}
