/*
 * Looks up the watched stat once, at initialization, and lets its change event call the subclass
 * directly, with no nonzero check before it.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Fires whenever one stat of the unit changes.</summary>
public abstract class OnStatChangedPassive : EventDrivenUnitPassive
{
    /// <summary>The stat to watch.</summary>
    StatAttribute _requiredStat;

    public Stat? TrackedStat { get; private set; }

    protected abstract void OnStatChanged(BigFloat value);

    protected override void OnUnitInitialize()
    {
        TrackedStat = _unit.Stats.GetStat(_requiredStat);
        TrackedStat.OnValueChanged += OnStatChanged;
    }

    /// <summary>
    /// Null until OnUnitInitialize has run; a teardown before that has nothing to undo.
    /// </summary>
    protected override void TryUnsubscribe() => TrackedStat?.OnValueChanged -= OnStatChanged;
}
