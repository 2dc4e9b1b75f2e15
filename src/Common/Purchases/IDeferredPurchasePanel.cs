using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Purchases;

/// <summary>Says that the store has yet to answer. Sellers open it for a purchase that is deferred or already in progress.</summary>
public interface IDeferredPurchasePanel : IUIPanel;

/// <param name="PurchaseId">The popup closes when this purchase ends; without one, when any does.</param>
public sealed record UIDeferredPurchasePanelData(Action? OnHideEnd, string? PurchaseId) : UIPanelData;
