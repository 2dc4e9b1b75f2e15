/*
 * Wraps each pack whose odds are to be shown in a PackCardDropRatesSource, so that the panels read
 * a designer's definition and a waiting reward in the same way.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.RewardPacks;

/// <summary>The odds of one pack.</summary>
public interface IPackCardDropRatesPanel : IUIPanel;

public sealed record UIPackCardDropRatesPanelData : UIPanelData
{
    public UIPackCardDropRatesPanelData(PackCardRewardDefinition packDefinition) => Source = new(packDefinition);

    public UIPackCardDropRatesPanelData(PackCardRewardData packRewardData) => Source = new(null, packRewardData);

    public PackCardDropRatesSource Source { get; }
}

/// <summary>The odds of several packs.</summary>
public interface IPackCardDropRatesMultiPanel : IUIPanel;

public sealed record UIPackCardDropRatesMultiPanelData(List<PackCardDropRatesSource>? Packs) : UIPanelData
{
    /// <summary>
    /// A sorted copy, so the caller's list keeps its own order; null gives an empty list.
    /// </summary>
    public List<PackCardDropRatesSource> Packs { get; } = [.. (Packs ?? []).OrderBy(pack => pack.PackId, StringComparer.Ordinal)];
}
