using Brimvale.Common.Analytics;

namespace Brimvale.Features.Segmentation;

/// <summary>Says which segment a campaign belongs to, by a part of its name. The first key that fits wins.</summary>
public sealed class CampaignKeyMappingData
{
    public List<CampaignKeyMapping?>? Mappings;

    public CampaignKeyMapping? Find(string campaign) =>
        Mappings?.Find(mapping =>
            !string.IsNullOrEmpty(mapping?.Key) && campaign.Contains(mapping.Key, StringComparison.OrdinalIgnoreCase));
}

public sealed class CampaignKeyMapping
{
    public string? Key;
    public SegmentType Segment;
}
