/*
 * Reads the percentage from the stat at each kill, so a change counts from the next one, and
 * flashes the card after the heal; TryUnsubscribe undoes what OnUnitInitialize hooks up.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>Every kill heals Mamon by a share of his health.</summary>
public sealed class MammonVampireRegeneration : EventDrivenUnitPassive
{
    protected override void OnUnitInitialize() => Attackable.OnTargetKilled += OnTargetKilled;

    protected override void TryUnsubscribe() => Attackable.OnTargetKilled -= OnTargetKilled;

    void OnTargetKilled(AttackableBehaviour target)
    {
        Attackable.HealPercent(_unit.GetStat(SA.MammonVampireRegenerationMaxHPPercent));
        FlashCards(SA.MammonVampireRegenerationMaxHPPercent);
    }
}
