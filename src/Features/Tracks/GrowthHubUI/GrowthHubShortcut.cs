/*
 * Shows the home button while the hub is available, and a mark on it while a fund can be claimed.
 * One handler serves both of the hub's events and reads both states again.
 */
using Brimvale.Common.GrowthHub;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.GrowthHub;

/// <summary>The funds' button at home.</summary>
public sealed class GrowthHubShortcut : Component, IHomeShortcut
{
    SceneObject _notification;

    IPanelService _panels;
    IGrowthHubService _hub;

    void Construct(IPanelService panels, IGrowthHubService hub)
    {
        (_panels, _hub) = (panels, hub);
        hub.OnAvailableChanged += OnAvailableChanged;
        hub.OnClaimableFundChanged += OnAvailableChanged;
        // Bound to the object's end and not to its being disabled, because the handler itself
        // switches the object off and must still hear when to switch it on.
        Object.Destroyed += () =>
        {
            hub.OnAvailableChanged -= OnAvailableChanged;
            hub.OnClaimableFundChanged -= OnAvailableChanged;
        };
    }

    public void OnAvailableChanged()
    {
        Object.SetActive(_hub.IsAvailable);
        _notification.SetActive(_hub.ExistsClaimableFund);
    }

    void BUTTON_OnClick() => _panels.Open<IUIGrowthHubPanel>(new UIGrowthHubPanelData());
}
