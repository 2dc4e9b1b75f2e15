using Brimvale.Common.Analytics;

namespace Brimvale.Features.Pantheon;

/// <summary>Names the place of a purchase after the troop that it was for.</summary>
public static class PantheonAnalyticsPlacementUtility
{
    public static string BuildUnitPlacement(EAnalyticsPlacementType placementType, string? unitDefinitionId) =>
        string.IsNullOrEmpty(unitDefinitionId) ? placementType.ToString() : $"{placementType}_{unitDefinitionId}";
}
