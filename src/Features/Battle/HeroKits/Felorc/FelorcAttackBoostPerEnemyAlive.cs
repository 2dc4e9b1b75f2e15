/*
 * Keeps a percentage boost on the unit's attack, the stat's amount times the number of opponents.
 * It is worked out at the start of each wave or sub-wave and whenever an opponent joins or leaves
 * the living. The three subscriptions made in OnUnitInitialize are undone in TryUnsubscribe, so
 * the two must be changed together.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Felorc;

/// <summary>Multiplies Felorc's attack by so many percent for each living enemy.</summary>
public sealed class FelorcAttackBoostPerEnemyAlive : EventDrivenUnitPassive
{
    AttackablesContainer _attackablesContainer;

    void Construct(AttackablesContainer attackables) => _attackablesContainer = attackables;

    protected override void OnUnitInitialize()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart += OnWaveOrSubWaveStart;
        _attackablesContainer.OnAliveAttackableAdded += OnLivingChanged;
        _attackablesContainer.OnAliveAttackableRemoved += OnLivingChanged;
    }

    protected override void TryUnsubscribe()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart -= OnWaveOrSubWaveStart;
        _attackablesContainer.OnAliveAttackableAdded -= OnLivingChanged;
        _attackablesContainer.OnAliveAttackableRemoved -= OnLivingChanged;
    }

    void OnWaveOrSubWaveStart()
    {
        UpdateAttackBoost();
        FlashCards(SA.FelorcAttackBoostPerEnemyAliveAmount);
    }

    void OnLivingChanged(AttackableBehaviour attackable)
    {
        // The unit's own side doesn't enter the count, so its comings and goings are passed over.
        if (attackable.UnitType != _unit.UnitType) UpdateAttackBoost();
    }

    void UpdateAttackBoost()
    {
        var each = _unit.GetStat(SA.FelorcAttackBoostPerEnemyAliveAmount);
        if (each <= 0) return;

        var enemies = _attackablesContainer.GetOpposingAttackablesByType(_unit.UnitType).Count;
        // At 10 per enemy, three enemies give 30, and 20 once one has left the count.
        _unit.SetBoost(SA.Attack, SA.FelorcAttackBoostPerEnemyAliveAmount, each * enemies, StatModType.PercentMult);
    }
}
