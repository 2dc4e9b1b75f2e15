/*
 * Turns every X-th received hit into a miss that heals the unit.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th hit misses and heals instead.</summary>
public sealed class SkillLuckyDance : EveryXAttacksReceivedPassives
{
    static SharedCardsStats Cards => SA.CardsStats.SharedCards;

    protected override void TriggerEffect(DamageInstance? damage)
    {
        // Without a damage instance there is no hit to mark, so the dodge is put on the unit as a
        // boost, and nothing is healed here.
        if (damage == null)
        {
            _unit.SetBoost(SA.DodgeNextAttack, Cards.LuckyDanceHealRatio, 1);
            return;
        }

        damage.IsMissed = true;
        HealPercent(_unit.GetStat(Cards.LuckyDanceHealRatio));
    }
}
