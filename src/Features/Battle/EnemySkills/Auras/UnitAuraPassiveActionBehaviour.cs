/*
 * Lays a set of stat modifiers on chosen allies and takes them off again, marking them with its
 * SourceId. Initialize splits the parameters into filter and modifiers and subscribes to changes
 * among the attackables; each change renews the turn subscriptions and runs UpdateAura, as does
 * each subscribed turn start. UpdateAura rebuilds the whole aura, with subclasses supplying
 * targets, values and types. OnDisabled undoes subscriptions and modifiers.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// Keeps stat modifiers on a group of units while its own unit lives, and chooses them afresh at every turn's start and whenever a unit
/// comes or goes. Parameters: a filter key for the allies, and the modifiers.
/// </summary>
public class UnitAuraPassiveActionBehaviour : UnitTimedPassiveActionBehaviour
{
    protected AttackablesContainer _attackablesContainer;
    protected List<SerializableMetaStatModifier> _statModifiers = [];
    protected List<AttackableBehaviour> _currentAuraTargets = [];

    bool _includeSelf;

    /// <summary>
    /// Remembers who was subscribed, since the container's living units may be others by the time
    /// of unsubscribing.
    /// </summary>
    readonly List<UnitBehaviour> _turnStartedSubscribedUnits = [];
    UnitActionAlliesFilter _alliesFilter;
    StatAttribute? _filterAttribute;

    /// <summary>
    /// When false, only the aura's own unit refreshes it at a turn's start.
    /// </summary>
    protected virtual bool RefreshOnAnyUnitTurnStarted => true;

    void Construct(AttackablesContainer attackables, UnitActionAlliesFilter alliesFilter)
    {
        _attackablesContainer = attackables;
        _alliesFilter = alliesFilter;
    }

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // If there are several filter markers, the last one counts.
        _filterAttribute = Parameters.Select(each => each.StatAttribute).LastOrDefault(_alliesFilter.IsFilterMarker);
        _statModifiers = [.. Parameters.Where(each => !_alliesFilter.IsFilterMarker(each.StatAttribute) && IsModifier(each.StatAttribute))];
        _attackablesContainer.OnAttackablesChanged += OnAttackablesChanged;
        unit.WhenInitialized(OnAttackablesChanged);
    }

    /// <summary>The aura needs no turn; this only reminds the player of whom it holds.</summary>
    public override IEnumerator OnPassiveActionCoroutine()
    {
        _currentAuraTargets.ForEach(NotifyActed);
        yield break;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _attackablesContainer.OnAttackablesChanged -= OnAttackablesChanged;
        UnsubscribeFromTurnStartedUnits();
        RemoveAllModifiers();
    }

    protected virtual void UpdateAura()
    {
        var before = _currentAuraTargets;
        // The old modifiers go before targets and values are worked out, so the aura does not
        // build on its own earlier effect.
        before.ForEach(RemoveModifiersFromTarget);
        // A dead owner or a failed CanUse gives an empty list, which releases everyone. The list
        // is replaced, not changed, so that the old one can still be compared below.
        _currentAuraTargets = !Owner.isDead && CanUse() ? [.. GetAuraTargets().Where(AttackableBehaviour.IsAlive).Distinct()] : [];
        _currentAuraTargets.ForEach(ApplyAuraToTarget);

        // Only differences are reported: going from A and B to B and C sends 0 to A and 1 to C,
        // and nothing to B.
        foreach (var released in before.Except(_currentAuraTargets)) NotifyLevel(released, 0);
        foreach (var reached in _currentAuraTargets.Except(before)) NotifyLevel(reached, 1);
    }

    protected virtual void RemoveAllModifiers()
    {
        foreach (var target in _currentAuraTargets)
        {
            RemoveModifiersFromTarget(target);
            NotifyLevel(target, 0);
        }

        _currentAuraTargets = [];
    }

    protected virtual List<AttackableBehaviour> GetAuraTargets() => _alliesFilter.GetFilteredAllies(Unit, _filterAttribute, _includeSelf);

    /// <summary>False for the parameters that are settings of the kind.</summary>
    protected virtual bool IsModifier(StatAttribute attribute) => true;

    protected virtual BigFloat GetModifierValue(SerializableMetaStatModifier modifier) => modifier.Value;

    protected virtual StatModType GetModifierType(SerializableMetaStatModifier modifier) => modifier.Type;

    void ApplyAuraToTarget(AttackableBehaviour target)
    {
        foreach (var modifier in _statModifiers)
        {
            var value = GetModifierValue(modifier);
            // A value of zero adds no modifier, though the unit still counts as a target.
            if (value != 0) target.StatsContainer.AddModifier(modifier.StatAttribute, value, GetModifierType(modifier), SourceId);
        }
    }

    void RemoveModifiersFromTarget(AttackableBehaviour target)
    {
        // Removal goes by source, so the same stat's modifiers from elsewhere stay.
        foreach (var modifier in _statModifiers) target.StatsContainer.RemoveAllModifiersFromSource(modifier.StatAttribute, SourceId);
    }

    void OnAttackablesChanged()
    {
        // Without this, units that remain would be subscribed again at each change and refresh the
        // aura several times a turn.
        UnsubscribeFromTurnStartedUnits();
        _turnStartedSubscribedUnits.Add(Unit);
        foreach (var other in RefreshOnAnyUnitTurnStarted ? _attackablesContainer.AliveAttackables : [])
        {
            // The own unit is already in the list and must not be subscribed twice.
            if (other.TryGetUnitBehaviour(out var unit) && unit != Unit) _turnStartedSubscribedUnits.Add(unit);
        }

        foreach (var unit in _turnStartedSubscribedUnits) unit.OnTurnStarted += UpdateAura;
        UpdateAura();
    }

    void UnsubscribeFromTurnStartedUnits()
    {
        foreach (var unit in _turnStartedSubscribedUnits) unit.OnTurnStarted -= UpdateAura;
        _turnStartedSubscribedUnits.Clear();
    }
}
