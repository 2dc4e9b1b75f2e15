namespace Brimvale.Features.Rewards;

/// <summary>A reward whose claim decides what it gives, and hands that to nested rewards.</summary>
public abstract class CompoundReward<T>(T data) : Reward<T>(data) where T : RewardData
{
    readonly List<IInternalReward> _rewards = [];

    public sealed override IEnumerable<IRewardInfo> ClaimEnumerable(
        EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        var own = OnClaim();
        if (ShouldTrack(own)) TrackClaim(placementType, rewardSourceType);
        if (own != null) yield return own;
        foreach (var info in _rewards.SelectMany(reward => reward.ClaimEnumerable(placementType, rewardSourceType))) yield return info;
    }

    public override IEnumerable<IRewardInfo> GetNestedPreviews() => _rewards.Select(reward => reward.GetPreview());

    public override void ResetReward()
    {
        base.ResetReward();
        _rewards.Clear();
    }

    /// <summary>Adds the nested rewards; returns an info only if the compound had an effect of its own.</summary>
    protected abstract IRewardInfo? OnClaim();

    protected virtual bool ShouldTrack(IRewardInfo? info) => info != null;

    protected void AddReward(IReward reward) => _rewards.Add((IInternalReward)reward);
}
