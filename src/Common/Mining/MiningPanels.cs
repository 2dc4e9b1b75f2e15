/*
 * Gives the mine's panels empty interfaces to be known by, and carries the callbacks of two popups
 * in data records, where the hide callbacks may be null.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Mining;

public interface IMiningPanel : IUIPanel;

public interface IMiningRulesPanel : IUIPanel;

public sealed record UIMiningRulesPopupPanelData(Action? OnHideEnd) : UIPanelData;

public interface IQuickMiningPopup : IUIPanel;

public sealed record UIQuickMiningPopupPanelData(Action<int> OnQuickMiningApplied, Action? OnHideStart) : UIPanelData;
