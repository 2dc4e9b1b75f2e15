using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Currencies;

public interface ISGGearTokensQuickBuyPanel : IUIPanel;

public sealed class UISGGearTokensQuickBuyPanelData(int quantity) : UIPanelData
{
    public int Quantity { get; } = quantity;
}
