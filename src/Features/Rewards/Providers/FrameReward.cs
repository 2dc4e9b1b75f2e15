/*
 * Unlocks one player frame, found by its id among the frames of the customization service. The
 * reward overrides the whole claim, so it decides itself what is reported as granted.
 */
using Brimvale.Common.Customization;

namespace Brimvale.Features.Rewards.Providers;

public sealed class FrameRewardData(string frameId) : RewardData(ERewardType.SpecificFrame), IFrameRewardInfo
{
    public string FrameId = frameId;

    public string GetFrameId() => FrameId;

    public override bool Equals(RewardData? other) => other is FrameRewardData same && same.FrameId == FrameId;
}

public sealed class FrameReward(FrameRewardData data, ICustomizationService customization, ICustomizationUnlockTarget unlockTarget)
    : Reward<FrameRewardData>(data)
{
    IPlayerFrameItem? Frame => customization.Frames.FirstOrDefault(frame => frame.Definition.GetDefinitionId() == rewardData.FrameId);

    /// <summary>
    /// False for a frame that is unknown as well as for one that is unlocked already.
    /// </summary>
    public override bool IsAvailable() => rewardData != null && Frame is { IsUnlocked: false };

    public override long GetDiamondsValue() => 0;

    /// <summary>
    /// Nothing is unlocked until the result is enumerated, and going through it twice would run the
    /// claim twice.
    /// </summary>
    public override IEnumerable<IRewardInfo> ClaimEnumerable(
        EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        // A letter may name a frame that this build doesn't have.
        if (Frame is not { } frame)
        {
            _log.Error($"Frame with id {rewardData.FrameId} not found");
            yield break;
        }
        unlockTarget.UnlockItem(frame);
        // Comes after the unlocking, so an exception there leaves nothing reported.
        yield return GetPreview();
    }
}
