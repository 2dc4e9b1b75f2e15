namespace Brimvale.Common.Numbers;

/// <summary>How a stat value is written: "Plus" adds a sign, "X100" scales by 100, "PercentAsX" writes 300 as 3x.</summary>
public enum StatValueFormatType
{
    Flat,
    PlusFlat,
    Percent,
    PlusPercent,
    Interval,
    PlusFlatX,
    PercentX100,
    PlusPercentX100,
    PercentAsX,
    PlusPercentAsX,
    FlatAsX,
}
