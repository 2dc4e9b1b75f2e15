/*
 * Gives S-grade gear by chance in two ways. The random reward draws its pieces one by one at the
 * claim. The set definition picks a set while the rewards are being made and yields a specific
 * reward for each of its pieces, so its outcome is settled before any claim.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

public sealed class RandomSGradeGearRewardData(int amount) : AmountRewardData<int>(amount, ERewardType.RandomSGradeGear);

public sealed class RandomSGradeGearReward(RandomSGradeGearRewardData data, IGearService gear, IRewardsService rewards,
    IEconomyService economy) : CompoundReward<RandomSGradeGearRewardData>(data)
{
    public override long GetDiamondsValue() => economy.GetSGradeGearDiamondsValue() * rewardData.Amount;

    protected override IRewardInfo? OnClaim()
    {
        // Each piece is a draw of its own, and an amount of 0 or less adds nothing.
        for (var drawn = 0; drawn < rewardData.Amount; drawn++)
        {
            AddReward(rewards.CreateSpecificSGradeGearReward(gear.GetRandomSGradeGearDefinition().GetDefinitionId()));
        }

        return null;
    }
}

public sealed class RandomSGradeGearRewardDefinition : RewardDefinition
{
    int _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateRandomSGradeGearReward(_amount);
    }
}

/// <summary>The six S-grade pieces of a set that is drawn when the rewards are made.</summary>
public sealed class RandomSetSGradeGearRewardDefinition : RewardDefinition
{
    public override IEnumerable<IReward> GetReward(Container container)
    {
        var (gear, rewards) = (container.Resolve<IGearService>(), container.Resolve<IRewardsService>());
        // Drawn once per enumeration, before the first piece, so that all pieces share a set.
        // Going through the result again draws anew and may give another one.
        var set = container.Resolve<IRandom>().Pick(gear.AllSetDefinitions);
        foreach (var piece in gear.GetSGradeDefinitionsForSet(set))
        {
            yield return rewards.CreateSpecificSGradeGearReward(piece.GetDefinitionId());
        }
    }
}
