/*
 * Declares the types of three season pass panels, each an interface that adds no members to
 * IUIPanel and a record derived from UIPanelData that carries its values.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.SeasonPass;

public interface ISeasonPassPanel : IUIPanel;

public sealed record SeasonPassPanelData : UIPanelData;

public interface ISeasonPassSeasonChangePanel : IUIPanel;

public sealed record SeasonChangePanelData(List<IRewardInfo> Rewards, Action? OnClosed = null) : UIPanelData;

public interface ISeasonPassPurchasePanel : IUIPanel;

public sealed record UISeasonPassPurchasePanelData(Action? OnHideEnd, EAnalyticsPlacementType PlacementType) : UIPanelData;
