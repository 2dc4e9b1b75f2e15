using Brimvale.Common.Analytics;

namespace Brimvale.Features.Segmentation;

/// <summary>Puts nobody into a segment: every player may see full-screen advertisements.</summary>
public sealed class DebugUACampaignSegmentationService(IUACampaignSegmentationRepository repository) : IUACampaignSegmentationService
{
    public IUACampaignSegmentationRepository CampaignSegmentationRepository => repository;

    public bool ShouldShowFullScreenAd(Action<string?, SegmentType, string?, bool, bool>? callback = null) => true;

    public string GetDebugInfo() => nameof(DebugUACampaignSegmentationService);
}
