using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Purchases;

/// <summary>Lists what a restore brought back.</summary>
public interface IRestorePurchasesPanel : IUIPanel;

public sealed record RestorePurchasesPanelData(IReadOnlyList<string> ProductIdBodies) : UIPanelData;
