/*
 * Plain records that carry gift data behind the mail interfaces. GiftService converts the server's
 * gifts into them, so their readers don't depend on the server's types.
 */
using Brimvale.Common.Mail;

namespace Brimvale.Features.Gifts;

public sealed record GiftInfo(string Id, string? Message, long SentAtUnixSecs, long ClaimedAtUnixSecs, EGiftType Type,
    IGiftPurchaseData? PurchaseData, IReadOnlyDictionary<string, int> Items) : IGiftInfo;

public sealed record GiftPurchaseData(string BundleSku) : IGiftPurchaseData;

public sealed record GiftContentInfo(string? Message, IReadOnlyDictionary<string, int> Items) : IGiftContent;

public sealed record RewardItemInfo(string Identifier, string Description) : IRewardItem;
