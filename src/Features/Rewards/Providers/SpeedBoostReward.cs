/*
 * Unlocks the speed boost: the reward is available while the boost is locked, and claiming it
 * unlocks the boost.
 */
using Brimvale.Common.SpeedBoost;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpeedBoostRewardData() : RewardData(ERewardType.SpeedBoost);

public sealed class SpeedBoostReward(SpeedBoostRewardData data, ISpeedBoostService speedBoost) : DefinedReward<SpeedBoostRewardData>(data)
{
    public override bool IsAvailable() => !speedBoost.IsUnlocked();

    public override long GetDiamondsValue() => 0;

    protected override void OnClaim() => speedBoost.Unlock();
}

public sealed class SpeedBoostRewardDefinition : RewardDefinition
{
    public override IEnumerable<IReward> GetReward(Container container)
    {
        // Runs when the result is enumerated, so a second enumeration asks the service for another
        // reward.
        yield return container.Resolve<IRewardsService>().CreateSpeedBoostReward();
    }
}
