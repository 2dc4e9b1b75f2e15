using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every dodge makes the next projectile bounce on, and loads extra shots.</summary>
public sealed class SkillDeadlyTango : OnDodgePassive
{
    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void TriggerEffect()
    {
        if (_unit.GetStat(Cards.DeadlyTangoReboundCount) == 0) return;

        _unit.AddBoost(SA.ConsumableChainCount, Cards.DeadlyTangoReboundCount);
        _unit.AddBoost(SA.ExtraProjectilesConsumable, Cards.DeadlyTangoAdditionalProjectileCount);
    }
}
