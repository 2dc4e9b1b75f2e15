/*
 * Pairs the panel with its data, whose int amount is narrower than the token service's long.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Currencies;

public interface ISGGearTokensQuickBuyPanel : IUIPanel;

public sealed record UISGGearTokensQuickBuyPanelData(int MissingAmount) : UIPanelData;
