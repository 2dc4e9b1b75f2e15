/*
 * Shows or hides the warriors and the giants together, through the ZorivSkeletonsController that
 * has to sit on the same object.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>Hides Zoriv's army for a movie.</summary>
public sealed class ZorivCompanionsVisibility : Component, IHeroCompanionsVisibility
{
    public void SetCompanionsVisible(bool visible)
    {
        var controller = GetComponent<ZorivSkeletonsController>()!;
        controller.Warriors.Group.SetVisible(visible);
        controller.Giants.Group.SetVisible(visible);
    }
}
