/*
 * Stacks evasion on critical hits and drops the whole stack at a dodge. The boost is added and
 * removed under the same card stat, so the two must stay in step. The dodge handler hangs on
 * Attackable's event and has to be released in TryUnsubscribe.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every critical hit adds evasion, until the unit dodges.</summary>
public sealed class SkillCritAndRun : OnCritPassive
{
    static SharedCardsStats Cards => SA.CardsStats.SharedCards;

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        Attackable.OnEvade += ResetSkill;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        Attackable.OnEvade -= ResetSkill;
    }

    protected override void TriggerEffect() => _unit.AddBoost(SA.Evasion, Cards.CritAndRunAdditionalEvasionChance);

    void ResetSkill(DamageInstance hit) => _unit.RemoveBoosts(SA.Evasion, Cards.CritAndRunAdditionalEvasionChance);
}
