using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.RewardPacks;

/// <summary>What all packs share.</summary>
public interface IRewardPacksService
{
    int GetTotalOpenedPacks();
    void IncrementTotalOpenedPacks();
}

/// <summary>Reports what came out of a pack.</summary>
public interface IRewardPackAnalyticsService
{
    void TrackRewardPackOpened(string packID, EAnalyticsPlacementType placement, List<IRewardInfo> items);
}

/// <summary>Marks the definition of a card pack, which counts and reports itself, also when it lies in a chest.</summary>
public interface IPackRewardDefinition;
