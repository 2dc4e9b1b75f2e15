using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mail;

public enum EGiftType { Support, WebStore }

/// <summary>The gifts that wait for the player on the game server. Every call ends in exactly one of its two callbacks.</summary>
public interface IGiftService
{
    event Action? OnGiftsUpdated;

    IReadOnlyList<IGiftInfo> GetGifts();
    void RefreshGifts(Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <summary>Succeeds only if the server has given out these gifts to this very call.</summary>
    void ClaimGifts(List<string> giftIds, Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <summary>A claim of it was answered with a no: another device was first, or it has expired.</summary>
    bool WasRefused(string giftId);

    void SendGiftsDebug(List<IGiftContent> newGifts, string userId, Action? onSuccess, Action? onFailure, bool displayErrors);
    void AddRewardItemsDebug(List<IRewardItem> rewardItems, Action? onSuccess, Action? onFailure, bool displayErrors);
    void DeleteRewardItemsDebug(List<string> identifiers, Action? onSuccess, Action? onFailure, bool displayErrors);
}

/// <summary>Turns the items of a gift into rewards, leaving out those that name none.</summary>
public interface IGiftRewards
{
    List<IReward> CreateRewards(IGiftContent gift);
}

public interface IGiftContent
{
    string? Message { get; }

    /// <summary>Amounts, by the identifier of their item.</summary>
    IReadOnlyDictionary<string, int> Items { get; }
}

public interface IGiftInfo : IGiftContent
{
    string Id { get; }
    long SentAtUnixSecs { get; }
    long ClaimedAtUnixSecs { get; }
    EGiftType Type { get; }
    IGiftPurchaseData? PurchaseData { get; }
}

public interface IGiftPurchaseData
{
    string BundleSku { get; }
}

public interface IRewardItem
{
    string Identifier { get; }
    string Description { get; }
}
