using Brimvale.Common.Tutorial;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>The place of the gear's chests in the shop, once the player knows about gear.</summary>
public sealed class UIGearChestsShopPanel : UIPanel
{
    ITutorialService _tutorial;

    public override bool IsOrnament => true;

    void Construct(ITutorialService tutorial) => _tutorial = tutorial;

    public override void OnShowStart()
    {
        if (!_tutorial.GetIsGearCompleted()) Hide(useTransition: false);
    }
}
