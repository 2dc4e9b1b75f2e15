using Brimvale.Common.Analytics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.SeasonPass;

public interface ISeasonPassPanel : IUIPanel;

public sealed class SeasonPassPanelData : UIPanelData;

public interface ISeasonPassSeasonChangePanel : IUIPanel;

public sealed class SeasonChangePanelData(List<IRewardInfo> rewards, Action? onClosed = null) : UIPanelData
{
    public List<IRewardInfo> Rewards { get; } = rewards;
    public Action? OnClosed { get; } = onClosed;
}

public interface ISeasonPassPurchasePanel : IUIPanel;

public sealed class UISeasonPassPurchasePanelData(Action? onHideEnd, EAnalyticsPlacementType placementType) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
    public EAnalyticsPlacementType PlacementType { get; } = placementType;
}
