/*
 * Passes a show or hide request on to the bear group that RexxSummonBear owns, keeping no state
 * itself.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>Hides Rexx's bears for a movie.</summary>
public sealed class RexxCompanionsVisibility : Component, IHeroCompanionsVisibility
{
    public void SetCompanionsVisible(bool visible) => GetComponent<RexxSummonBear>()!.Bears.SetVisible(visible);
}
