using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Currencies;

public interface ISGGearTokensQuickBuyPanel : IUIPanel;

public sealed class UISGGearTokensQuickBuyPanelData(int missingAmount) : UIPanelData
{
    public int MissingAmount { get; } = missingAmount;
}
