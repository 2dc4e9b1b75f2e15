using System.Collections;

namespace Brimvale.Features.Battle.Projectiles;

/// <summary>A ranged auto attack that shows an arrow on the bow while it lasts.</summary>
public class ArcherUnitProjectileAutoAttack : UnitProjectileAutoAttack
{
    /// <summary>The arrow, an inactive object of the template.</summary>
    public Transform? ArrowTransform;

    protected override IEnumerator PlayAnimationAndFireProjectileOnCallback(bool isBonusAction)
    {
        ArrowTransform?.Position = Unit.Animation.ArrowAnchor?.Position ?? GetSpawnPosition();
        ArrowTransform?.Object.SetActive(true);
        yield return base.PlayAnimationAndFireProjectileOnCallback(isBonusAction);
        ArrowTransform?.Object.SetActive(false);
    }

    protected override void OnAttackCleanup() => ArrowTransform?.Object.SetActive(false);
}
