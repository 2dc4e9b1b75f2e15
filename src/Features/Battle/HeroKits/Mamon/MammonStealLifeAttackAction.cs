/*
 * Supplies MammonDrainAction with stats for both the chance and the share taken, and flashes the
 * share's cards before handing over to the common cast.
 */
using System.Collections;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>The small drain, whose share cards raise.</summary>
public sealed class MammonStealLifeAttackAction : MammonDrainAction
{
    protected override StatAttribute Chance => SA.MammonStealLifeChance;
    protected override BigFloat PercentTaken => Unit.GetStat(SA.MammonStealLifeHPPercent);

    protected override IEnumerator PerformAttack()
    {
        Unit.FlashCards(SA.MammonStealLifeHPPercent);
        return base.PerformAttack();
    }
}
