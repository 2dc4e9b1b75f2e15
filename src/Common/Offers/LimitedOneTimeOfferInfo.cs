using Brimvale.Common.Rewards;
using Brimvale.Common.Time;

namespace Brimvale.Common.Offers;

/// <summary>An offer that can be bought once, until it expires.</summary>
public interface ILimitedOneTimeOfferInfo : IOfferInfo
{
    DateTime GetExpirationDate();
    void SetDoNotClearOnRepositoryLoad(bool doNotClear);
}

public sealed class LimitedOneTimeOfferInfo(EOfferType offerType, List<IReward> rewards, DateTime expirationDate)
    : OfferInfo(offerType, rewards), ILimitedOneTimeOfferInfo, IEquatable<LimitedOneTimeOfferInfo>
{
    [SavedDate(EClock.Device, Days = 14)] public DateTime ExpirationDate = expirationDate;
    public bool DoNotClearOnRepositoryLoad;

    public DateTime GetExpirationDate() => ExpirationDate;
    public void SetDoNotClearOnRepositoryLoad(bool doNotClear) => DoNotClearOnRepositoryLoad = doNotClear;

    /// <summary>The same type and as many rewards, each of the other's found among these.</summary>
    public bool Equals(LimitedOneTimeOfferInfo? other) => other?.OfferType == OfferType
        && other.Rewards.Count == Rewards.Count
        && other.Rewards.All(theirs => Rewards.Any(ours => AreAlike(ours, theirs)));

    // A saved reward whose kind has left the game reads back as null.
    static bool AreAlike(IReward? ours, IReward? theirs) => ours?.GetRewardData().Equals(theirs?.GetRewardData()) ?? theirs is null;
}
