using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;

namespace Brimvale.Common.Pets;

/// <summary>Reports what the player does with pets.</summary>
public interface IPetsAnalyticsService
{
    void RegisterMainChapterService(IMainChapterService mainChapterService);
    void TrackPetBuildApplied(IPetBuildServiceItem petBuildServiceItem);

    /// <summary>Stamps the session's later events with the chapter and the pets' power.</summary>
    void TrackPetsPowerUpdate();

    AnalyticsPetsData GetAnalyticsPetsData();
}
