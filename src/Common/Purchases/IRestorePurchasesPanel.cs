using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Purchases;

/// <summary>Lists what a restore brought back.</summary>
public interface IRestorePurchasesPanel : IUIPanel;

public sealed class RestorePurchasesPanelData(IEnumerable<string>? productIdBodies) : UIPanelData
{
    public IReadOnlyList<string> ProductIdBodies { get; } = [.. productIdBodies ?? []];
}
