using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th attack fires extra shots.</summary>
public sealed class SkillHeavyReload : EveryXAttackPassive
{
    // As a modifier, which the attack uses up; in the base value they would stay and grow without end.
    protected override void TriggerEffect() =>
        _unit.AddBoost(SA.ExtraProjectilesConsumable, SA.CardsStats.SharedCards.HeavyReloadAdditionalProjectileCount);
}
