namespace Brimvale.Common.MetaStats;

/// <summary>A stat with the format in which a description shows it.</summary>
public sealed record StatInfo(Stat Stat, StatValueFormatType ValueFormatType);
