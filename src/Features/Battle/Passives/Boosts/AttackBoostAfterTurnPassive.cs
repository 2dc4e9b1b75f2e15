/*
 * Judges a turn in two steps: its start records whether the unit is stunned, and its end adds the
 * boost if it was not. Boosts gather under AttackBoostAfterTurn until the wave's end removes them.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Every turn that the unit does not begin stunned multiplies its attack until the wave ends.</summary>
public sealed class AttackBoostAfterTurnPassive : UnitPassive
{
    /// <summary>
    /// Kept from the start of the turn, because a stun may run out before the turn ends; such a
    /// turn still earns nothing.
    /// </summary>
    bool _isStunned;

    protected override void OnEnabled()
    {
        _unit.OnTurnStarted += OnTurnStarted;
        _unit.OnTurnEnded += OnTurnEnded;
        _inGameEventsContainer.OnEndWaveBattle += Reset;
    }

    protected override void OnDisabled()
    {
        _unit.OnTurnStarted -= OnTurnStarted;
        _unit.OnTurnEnded -= OnTurnEnded;
        _inGameEventsContainer.OnEndWaveBattle -= Reset;
    }

    void OnTurnStarted() => _isStunned = _unit.IsUnitStunned();

    void OnTurnEnded()
    {
        if (_isStunned) return;

        _unit.AddBoost(SA.Attack, SA.AttackBoostAfterTurn, StatModType.PercentMult);
        FlashCards(SA.AttackBoostAfterTurn);
    }

    void Reset() => _unit.RemoveBoosts(SA.Attack, SA.AttackBoostAfterTurn);
}
