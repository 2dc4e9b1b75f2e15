using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Gives each new ent thorns, which return a share of every hit.</summary>
public sealed class DruidThornsSkillBehaviour : UnitActionBehaviour
{
    public void TryAddThorns(UnitBehaviour ent)
    {
        var percent = Unit.GetStat(SA.DruidThornsReturnDamagePercent);
        if (percent <= 0) return;

        ent.SetStat(SA.ReturnDamage, percent);
        ent.GetComponentInChildren<DruidThornVisualScript>()?.ActivateThornsVisuals();
        ent.GetAttackable().OnAfterTakeDamage += _ => Unit.FlashCards(SA.DruidThornsReturnDamagePercent);
    }
}
