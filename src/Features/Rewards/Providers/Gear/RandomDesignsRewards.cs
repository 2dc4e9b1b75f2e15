/*
 * Gives gear designs whose slots are drawn only at the claim. The abstract reward keeps one count
 * per slot type, lets a subclass fill the counts, and adds a specific-designs reward for each slot
 * that got any. One subclass spreads the designs, the other puts them all in one slot. The
 * definitions hold either a number of designs or a sum of diamonds to convert, and have the
 * rewards service make the reward.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>The record of both random kinds.</summary>
public sealed class RandomDesignsRewardData(int amount, ERewardType rewardType) : AmountRewardData<int>(amount, rewardType);

/// <summary>Designs whose slots are drawn at the claim.</summary>
public abstract class ARandomDesignsReward(RandomDesignsRewardData data) : CompoundReward<RandomDesignsRewardData>(data)
{
    IRewardsService _rewards;
    ICurrencyConversionService _conversion;
    IPlayerLevelService _levels;
    Lazy<IGearService> _gear;
    IRandom _random;

    /// <summary>
    /// Must have run before the members below are used, as the constructor takes only the record.
    /// </summary>
    void Construct(IRewardsService rewards, ICurrencyConversionService conversion, IPlayerLevelService levels, Lazy<IGearService> gear,
        IRandom random) => (_rewards, _conversion, _levels, _gear, _random) = (rewards, conversion, levels, gear, random);

    public override bool IsAvailable() => _levels.IsFeatureLevelReached(FeatureEnum.Gear);

    /// <summary>
    /// True as soon as one slot can grow, since nobody knows before the claim which slots will be
    /// drawn.
    /// </summary>
    public override bool IsOfUse() => Enum.GetValues<GearSlotType>().Any(_gear.Value.CanSlotGrow);

    public override long GetDiamondsValue() => _conversion.GetDiamondsForDesignsAmount(rewardData.Amount);

    protected sealed override IRewardInfo? OnClaim()
    {
        // A position in this array is cast back to a slot type below, so the enum's values must
        // run from 0 without gaps.
        var shares = new int[Enum.GetValues<GearSlotType>().Length];
        Share(shares, _random);
        // Slots that were given nothing are left out, so no reward of 0 designs is added.
        foreach (var (slot, count) in shares.Index().Where(share => share.Item > 0))
        {
            AddReward(_rewards.CreateSpecificDesignsReward(count, (GearSlotType)slot));
        }

        return null;
    }

    /// <summary>Says how many go to each slot.</summary>
    protected abstract void Share(int[] shares, IRandom random);
}

/// <summary>Spreads them evenly; each that is left over goes to any slot.</summary>
public sealed class RandomDesignsCompoundReward(RandomDesignsRewardData data) : ARandomDesignsReward(data)
{
    protected override void Share(int[] shares, IRandom random)
    {
        // If there are 6 slots, 20 designs give 3 to each, and the 2 left over are drawn one at a
        // time; one slot may get both and end with 5.
        Array.Fill(shares, rewardData.Amount / shares.Length);
        for (var left = rewardData.Amount % shares.Length; left > 0; left--) shares[random.Next(shares.Length)]++;
    }
}

/// <summary>Gives them all to one slot.</summary>
public sealed class RandomSpecificDesignsReward(RandomDesignsRewardData data) : ARandomDesignsReward(data)
{
    /// <summary>
    /// The other counts stay at the 0 that a new array starts with.
    /// </summary>
    protected override void Share(int[] shares, IRandom random) => shares[random.Next(shares.Length)] = rewardData.Amount;
}

public class RandomDesignsRewardDefinition : RewardDefinition
{
    int _amount;

    public int Amount => _amount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateRandomDesignsReward(_amount);
    }
}

public sealed class RandomDesignsFixedRewardDefinition : RandomDesignsRewardDefinition;

/// <summary>As many as the diamonds are worth, which is more in later chapters.</summary>
public class RandomDesignsFromDiamondsRewardDefinition : RewardDefinition
{
    int _amountInDiamonds;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // Converted when the reward is made, so the number of designs is settled before the claim
        // and only their slots are still open.
        var count = container.Resolve<ICurrencyConversionService>().GetDesignsForDiamondsAmount(_amountInDiamonds);
        yield return Create(container.Resolve<IRewardsService>(), count);
    }

    /// <summary>
    /// The one step that a variant replaces; the conversion above stays shared.
    /// </summary>
    protected virtual IReward Create(IRewardsService rewards, int count) => rewards.CreateRandomDesignsReward(count);
}

/// <summary>The same, all for one slot.</summary>
public sealed class RandomSpecificDesignsRewardDefinition : RandomDesignsFromDiamondsRewardDefinition
{
    protected override IReward Create(IRewardsService rewards, int count) => rewards.CreateRandomSpecificDesignsReward(count);
}
