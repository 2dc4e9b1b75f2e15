using Brimvale.Common.PanelService;

namespace Brimvale.Common.LiveEvents;

/// <summary>Opens the screens of a live event.</summary>
public interface IUILiveEventOpener
{
    void Open(ILiveEvent liveEvent, IPanelService panelService);
}
