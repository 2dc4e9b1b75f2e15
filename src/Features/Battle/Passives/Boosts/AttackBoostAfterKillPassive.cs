/*
 * Adds a percentage boost to attack on each kill that Attackable reports. The boosts are filed
 * under AttackBoostAfterKill, which lets Reset remove them together without touching attack boosts
 * from other sources.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Every kill adds to the unit's attack until the wave ends.</summary>
public sealed class AttackBoostAfterKillPassive : EventDrivenUnitPassive
{
    protected override void OnUnitInitialize()
    {
        Attackable.OnTargetKilled += OnKill;
        _inGameEventsContainer.OnEndWaveBattle += Reset;
    }

    protected override void TryUnsubscribe()
    {
        Attackable.OnTargetKilled -= OnKill;
        _inGameEventsContainer.OnEndWaveBattle -= Reset;
    }

    void OnKill(AttackableBehaviour target)
    {
        // Without a positive stat a kill also takes away what earlier kills had added.
        if (_unit.GetStat(SA.AttackBoostAfterKill) <= 0)
        {
            Reset();
            return;
        }

        _unit.AddBoost(SA.Attack, SA.AttackBoostAfterKill, StatModType.PercentAdd);
        FlashCards(SA.AttackBoostAfterKill);
    }

    void Reset() => _unit.RemoveBoosts(SA.Attack, SA.AttackBoostAfterKill);
}
