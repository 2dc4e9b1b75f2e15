using Brimvale.Common.Gear;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Panels;

namespace Brimvale.UI.GearChests;

/// <summary>The three chests on a screen of their own. They look after themselves, so their block may stand anywhere else too.</summary>
public sealed class UIGearChestsPanel : UIPanel, IUIGearChestsPanel
{
    SceneObject _chests;
    ITutorialService _tutorial;

    void Construct(ITutorialService tutorial) => _tutorial = tutorial;

    public override void OnShowStart() => _chests.SetActive(_tutorial.GetIsGearCompleted());
}
