namespace Brimvale.Common.Analytics;

/// <summary>The advertising segment of an installation.</summary>
public enum SegmentType
{
    Blended = 0,
    IAP = 1,
}
