/*
 * Gives the delegate its own Close once shown, leaving the time of closing to it.
 */
using Brimvale.Common.Purchases;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Purchases;

public sealed class IAPLoaderPanel : UIPanel<IAPLoaderPanelData>, IIAPLoaderPanel
{
    protected override void OnShowEnd() => _panelData?.Delegate.OnPanelShown(Close);
}
