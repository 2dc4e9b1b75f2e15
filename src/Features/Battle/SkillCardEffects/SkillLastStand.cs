/*
 * Turns missing health into critical chance. Each reported change counts the full steps anew and
 * replaces the former boost, so healing lowers the chance again.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Critical chance for every full step of missing health. It must watch CurrentHealth.</summary>
public sealed class SkillLastStand : OnStatChangedPassive
{
    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void OnStatChanged(BigFloat value)
    {
        var step = _unit.GetStat(Cards.LastStandHpStep);
        // A step of zero or less would divide by zero or turn the count negative.
        if (step <= 0) return;

        // The cast drops a begun step: with 650 of 1000 health and a step of 10, 35 percent is
        // missing, which makes 3 steps.
        var steps = (int)((_unit.GetMaxHealth() - value) * 100 / _unit.GetMaxHealth() / step);
        CreditCardsOf(Cards.LastStandAdditionalCritPerStep);
        var before = _unit.GetStat(SA.CritChance);
        _unit.SetBoost(SA.CritChance, Cards.LastStandAdditionalCritPerStep, _unit.GetStat(Cards.LastStandAdditionalCritPerStep) * steps);
        if (_unit.GetStat(SA.CritChance) > before) FlashCards(Cards.LastStandAdditionalCritPerStep);
    }
}
