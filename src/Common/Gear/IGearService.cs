namespace Brimvale.Common.Gear;

/// <summary>The player's gear.</summary>
public interface IGearService
{
    /// <summary>What the worn pieces add to every hero's stats.</summary>
    IMetaStatsProvider GetMetaStatsProvider();
}
