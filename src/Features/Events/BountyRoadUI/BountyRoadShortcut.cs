/*
 * Puts the road on the home screen once its tutorial is completed and while it is available, and
 * opens its panel. It counts as waiting until the changed-offer flag is cleared, which the panel
 * does when it has hidden.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Events;

namespace Brimvale.UI.BountyRoad;

public sealed class BountyRoadShortcut : TimedHomeShortcut
{
    IBountyRoadService _road;
    ITutorialService _tutorial;

    protected override bool IsShown => _tutorial.GetIsBountyRoadCompleted() && _road.GetIsAvailable();
    protected override bool IsWaiting => _road.GetIsOfferChanged();
    protected override (DateTime Time, bool IsServerTime) Countdown => (_road.GetActiveStateEndTime(), false);

    void Construct(IBountyRoadService road, ITutorialService tutorial) => (_road, _tutorial) = (road, tutorial);

    protected override void Open(IPanelService panels) => panels.Open<IBountyRoadPanel>(new UIBountyRoadPanelData(OnAvailableChanged));
}
