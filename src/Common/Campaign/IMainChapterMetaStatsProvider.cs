namespace Brimvale.Common.Campaign;

/// <summary>Everything permanent that makes up the stats with which the hero enters a chapter.</summary>
public interface IMainChapterMetaStatsProvider
{
    IMetaStatsContainer GetMetaStatsContainer();
}
