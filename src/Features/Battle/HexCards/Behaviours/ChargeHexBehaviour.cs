/*
 * Gives each melee soldier a single speed effect when its first turn starts. Soldiers are
 * subscribed as they join the container, and the subscription ends with the first turn, with death
 * or with the card, whichever comes first. The percentage is read only at the turn, so soldiers
 * are subscribed even while the stat is zero.
 */
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In its first turn, a melee soldier gets speed for each melee soldier in the lane.</summary>
public sealed class ChargeHexBehaviour : TroopHexBehaviour
{
    Template _statusEffect;

    /// <summary>
    /// The very delegate that was subscribed is kept for each soldier, because a new lambda could
    /// not be used to unsubscribe it.
    /// </summary>
    readonly Dictionary<AttackableBehaviour, Action> _subscribedMelees = [];
    AttackablesContainer _attackables;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.ChargeMovePerMeleeAllyPercentage;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnCreated()
    {
        base.OnCreated();
        _attackables.OnAliveAttackableAdded += HandleAttackableAdded;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _attackables.OnAliveAttackableAdded -= HandleAttackableAdded;
        // The keys are copied first because UnsubscribeMelee removes entries from the dictionary.
        foreach (var attackable in _subscribedMelees.Keys.ToArray()) UnsubscribeMelee(attackable);
    }

    protected override IEnumerable<UnitBehaviour> GetUnitTargetsForTrailsOnActivation() =>
        Soldiers.FindAll(unit => unit.UnitAttackType == UnitAttackType.Melee);

    void HandleAttackableAdded(AttackableBehaviour attackable)
    {
        if (attackable.UnitType != UnitType.Enemy || !attackable.TryGetUnitBehaviour(out var unit)
            || unit.UnitAttackType != UnitAttackType.Melee || _subscribedMelees.ContainsKey(attackable)) return;

        _subscribedMelees[attackable] = () => HandleMeleeTurnStarted(attackable, unit);
        unit.OnTurnStarted += _subscribedMelees[attackable];
        attackable.OnDeath += UnsubscribeMelee;
    }

    void HandleMeleeTurnStarted(AttackableBehaviour attackable, UnitBehaviour unit)
    {
        // Unsubscribing first makes this happen once per soldier, even if no speed comes of it.
        UnsubscribeMelee(attackable);
        // The soldier itself is not left out of the count: a stat of 10 with four melee soldiers
        // in the lane gives 40.
        var speed = Read(ActivationAttribute) * Soldiers.Count(other => Attacks(other, UnitAttackType.Melee));
        if (speed <= 0) return;

        AddStatusEffect(unit, _statusEffect, SA.MovementSpeed, speed, StatModType.PercentMult);
        ShowName(unit, HexWorldPopUpTextColorType.Neutral);
    }

    void UnsubscribeMelee(AttackableBehaviour attackable)
    {
        // A second call for the same soldier finds no entry and ends here.
        if (!_subscribedMelees.Remove(attackable, out var handler)) return;

        attackable.OnDeath -= UnsubscribeMelee;
        if (attackable.TryGetUnitBehaviour(out var unit)) unit.OnTurnStarted -= handler;
    }
}
