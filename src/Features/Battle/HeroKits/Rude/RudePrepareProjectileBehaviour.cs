using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rude;

/// <summary>Shows as many arrows on Rude's string as her fan has.</summary>
public sealed class RudePrepareProjectileBehaviour : PrepareProjectileBehaviour
{
    protected override void OnPerformAttack()
    {
        var arrows = (int)UnitBehaviour.Of(this).GetStat(SA.RudeMultipleArrowCount);
        _animatedProjectile.GetComponent<RudeArrowPrepareAnimatedProjectileBehaviour>()!.SetArrowAmount(arrows);
        base.OnPerformAttack();
    }
}
