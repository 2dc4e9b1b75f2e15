using System.Numerics;

namespace Brimvale.Common.Rewards;

/// <summary>What panels and icons show of a reward.</summary>
public interface IRewardInfo
{
    ERewardType GetRewardType();
}

/// <summary>A reward that comes in an amount.</summary>
public interface IAmountRewardInfo : IRewardInfo
{
    BigInteger GetAmount();

    /// <summary>Adds the other's amount to this one if they are of one kind; otherwise changes nothing.</summary>
    bool TryStackWith(IAmountRewardInfo? other);
}

public interface ISpecificHeroRewardInfo : IRewardInfo
{
    string GetHeroId();
    int GetLevel();
}

/// <summary>Shards of one card.</summary>
public interface ISpecificCardUpgradeRewardInfo : IAmountRewardInfo
{
    string GetSkillCardId();
}
