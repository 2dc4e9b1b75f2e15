using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;

namespace Brimvale.UI.Purchases;

/// <summary>Covers one wait with the spinner, which goes as soon as it has been shown and the wait is over, in either order.</summary>
public sealed class WaitingSpinner : IIAPLoadPanelDelegate
{
    Action? _close;
    bool _shouldClose;

    public static WaitingSpinner Open(IPanelService panels)
    {
        var spinner = new WaitingSpinner();
        panels.Open<IIAPLoaderPanel>(new IAPLoaderPanelData(spinner));
        return spinner;
    }

    public void OnPanelShown(Action closeAction)
    {
        _close = closeAction;
        if (_shouldClose) Close();
    }

    public void Close()
    {
        _shouldClose = true;
        _close?.Invoke();
        _close = null;
    }
}
