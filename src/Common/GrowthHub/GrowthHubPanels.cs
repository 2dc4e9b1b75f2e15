using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GrowthHub;

public interface IUIGrowthHubPanel : IUIPanel;

public sealed class UIGrowthHubPanelData : UIPanelData;

public interface IDailyGiftPanel : IUIPanel;

public sealed class UIDailyGiftPanleData(Action? onClose) : UIPanelData
{
    public Action? OnClose { get; } = onClose;
}

public interface IUIFundPanel : IUIPanel;

public sealed class UIFundPanelData : UIPanelData
{
    public IFundServiceItem FundServiceItem { get; set; }
}

public interface IUIFundStagePanel : IUIPanel;

public sealed class UIFundStagePanelData : UIPanelData
{
    public IFundStageServiceItem FundStageServiceItem { get; set; }
}

public interface IUIGiftCardsPanel : IUIPanel;

public sealed class UIGiftCardsPanelData : UIPanelData
{
    public IReadOnlyList<IGiftCardServiceItem> GiftCardItems { get; set; } = [];
}
