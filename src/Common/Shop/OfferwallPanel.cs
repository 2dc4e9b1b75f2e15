/*
 * The offerwall's panel and its data, whose callback must be passed, even if null.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Shop;

public interface ITapjoyPanel : IUIPanel;

public sealed record UITapjoyPanelData(Action? OnPanelHideEnd) : UIPanelData;
