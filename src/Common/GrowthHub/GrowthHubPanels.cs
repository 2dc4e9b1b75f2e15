/*
 * Gives each growth hub panel an interface of its own, which adds nothing to IUIPanel and only
 * tells the panels apart by type, and a record with what it needs to open. The records hold the
 * live service items, not snapshots of them.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GrowthHub;

public interface IUIGrowthHubPanel : IUIPanel;

public sealed record UIGrowthHubPanelData : UIPanelData;

public interface IDailyGiftPanel : IUIPanel;

public sealed record UIDailyGiftPanleData(Action? OnClose) : UIPanelData;

public interface IUIFundPanel : IUIPanel;

public sealed record UIFundPanelData : UIPanelData
{
    /// <summary>
    /// Has no default, so it is null until whoever opens the panel sets it.
    /// </summary>
    public IFundServiceItem FundServiceItem { get; set; }
}

public interface IUIFundStagePanel : IUIPanel;

public sealed record UIFundStagePanelData : UIPanelData
{
    public IFundStageServiceItem FundStageServiceItem { get; set; }
}

public interface IUIGiftCardsPanel : IUIPanel;

public sealed record UIGiftCardsPanelData : UIPanelData
{
    /// <summary>
    /// Starts as an empty list, so it can be looped over even when nobody sets it.
    /// </summary>
    public IReadOnlyList<IGiftCardServiceItem> GiftCardItems { get; set; } = [];
}
