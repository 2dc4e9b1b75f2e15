using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every kill raises the maximum health for the rest of the battle.</summary>
public sealed class SkillSurvivorInstinct : OnKillPassive
{
    protected override void TriggerEffect() =>
        _unit.AddBoost(SA.Health, SA.CardsStats.SharedCards.SurvivorInstinctAdditionalHp, StatModType.PercentAdd);
}
