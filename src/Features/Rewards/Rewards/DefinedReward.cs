/*
 * Claims a reward in a fixed order: the effect, its tracking, then the reward's own record as the
 * single result.
 */
namespace Brimvale.Features.Rewards;

/// <summary>A reward with one fixed effect.</summary>
public abstract class DefinedReward<T>(T data) : Reward<T>(data) where T : RewardData
{
    /// <summary>
    /// As an iterator it does nothing until it is enumerated, which Claim does by spreading it into
    /// a list.
    /// </summary>
    public sealed override IEnumerable<IRewardInfo> ClaimEnumerable(
        EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        OnClaim();
        TrackClaim(placementType, rewardSourceType);
        yield return GetPreview();
    }

    protected abstract void OnClaim();
}
