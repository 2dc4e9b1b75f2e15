namespace Brimvale.Common.Rewards;

/// <summary>The data of a reward: what is shown of it, reported after its claim, and saved.</summary>
public abstract class RewardData(ERewardType rewardType) : IRewardInfo, IEquatable<RewardData>
{
    public ERewardType RewardType = rewardType;

    public ERewardType GetRewardType() => RewardType;

    /// <summary>A record to add others to, which leaves the reward as it is.</summary>
    public RewardData Copy() => (RewardData)MemberwiseClone();

    /// <summary>The same kind; each data class narrows this with its own fields.</summary>
    public virtual bool Equals(RewardData? other) => other?.RewardType == RewardType;
}
