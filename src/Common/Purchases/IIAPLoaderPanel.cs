using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Purchases;

/// <summary>A spinner that blocks the screen while the store or the server answers.</summary>
public interface IIAPLoaderPanel : IUIPanel;

/// <summary>Whoever opened the spinner, and closes it again.</summary>
public interface IIAPLoadPanelDelegate
{
    void OnPanelShown(Action closeAction);
}

public sealed record IAPLoaderPanelData(IIAPLoadPanelDelegate Delegate) : UIPanelData;
