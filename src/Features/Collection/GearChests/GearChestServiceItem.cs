/*
 * Sells and opens one chest, for keys or for a rewarded video. Both ways go through Purchase,
 * which calls the grant only once the payment has succeeded, and both grants end in OpenChests.
 * That draws a rarity for each chest, claims the piece and saves the count and the video's reset
 * time together. The count of opened chests drives the guaranteed rarity.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Features.GearMerge;

namespace Brimvale.Features.GearChests;

/// <summary>The rare or the epic chest.</summary>
public sealed class GearChestServiceItem(GearChestType type, IGearChestItemConfig config, GearChestRepository repository,
    IDateTimeService dateTime, IRewardsService rewards, IChestKeysService keys, Lazy<IAdsService> ads, IGearMergeService merges,
    IRandom random) : IGearChestServiceItem
{
    GearChestItemData Saved => repository.GetChest(type);

    public static ERewardedVideoTag GetVideoTag(GearChestType chest) =>
        chest == GearChestType.Rare ? ERewardedVideoTag.RareCrate : ERewardedVideoTag.EpicCrate;

    public GearChestType GetChestType() => type;
    public IGearChestItemConfig GetGearChestItemConfig() => config;
    public uint GetKeysAmount() => type == GearChestType.Rare ? keys.GetRareKeysAmount() : keys.GetEpicKeysAmount();
    public DateTime GetRewardedVideoResetTime() => Saved.RewardedVideoResetTime;
    public bool CanOpenRewardedVideoChest() => dateTime.IsOver(Saved.RewardedVideoResetTime, EClock.Device);

    /// <summary>
    /// With an interval of 10, 9 opened chests give 1, so the next is the guaranteed one, and 10
    /// opened give 10 again. An interval of 0 or less gives 0, which also avoids a division by
    /// zero.
    /// </summary>
    public int GetOpensCountUntillGuaranteedRarity() =>
        config.GetGuaranteedRarityInterval() is > 0 and var interval ? interval - Saved.OpenedChestsCount % interval : 0;

    public void TryPurchaseWithKeys(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType)
    {
        // Read once, so that the keys paid and the chests opened are the same number. Without keys
        // nothing happens and the callback isn't called.
        var amount = GetKeysAmount();
        if (amount == 0) return;
        var cost = type == GearChestType.Rare ? keys.CreateRareKeysCost(amount) : keys.CreateEpicKeysCost(amount);
        Purchase(cost, () => OpenChests(amount, placementType), onPurchaseResult);
    }

    public void TryPurchaseWithRewardedVideo(Action<RewardPurchaseResult>? onPurchaseResult, EAnalyticsPlacementType placementType)
    {
        // During the cooldown nothing happens and the callback isn't called.
        if (CanOpenRewardedVideoChest()) Purchase(ads.Value.CreateRewardedVideoCost(GetVideoTag(type)), OpenFreeChest, onPurchaseResult);

        List<IRewardInfo> OpenFreeChest()
        {
            // Starts the cooldown only when the video has paid. It has to be set before
            // OpenChests, whose save stores it.
            Saved.RewardedVideoResetTime = dateTime.Now.AddHours(config.GetRewardedVideoChestCooldownInHours());
            return OpenChests(1, placementType);
        }
    }

    /// <summary>Without any payment.</summary>
    public List<IRewardInfo> OpenChests(uint count, EAnalyticsPlacementType placementType)
    {
        List<IRewardInfo> granted = [];
        // Holds the merge updates while the pieces come in, and lets go when the method returns,
        // after the save.
        using var hold = merges.HoldUpdates();
        for (var opened = 0; opened < count; opened++)
        {
            // The rarity must be drawn before the count goes up, since the guarantee looks at the
            // chests opened before this one. Counting inside the loop lets it fall within a batch:
            // with an interval of 10 and 7 opened, the third of five chests is the guaranteed one.
            var piece = rewards.CreateRandomGearReward(1, GetRandomRarity(), isMerged: false);
            Saved.OpenedChestsCount++;
            granted.AddRange(piece.Claim(placementType, EAnalyticsRewardSourceType.gameplay));
        }

        repository.Save();
        return granted;
    }

    static void Purchase(Cost cost, Func<List<IRewardInfo>> grant, Action<RewardPurchaseResult>? onPurchaseResult)
    {
        cost.TryPurchase(OnPaid, EAnalyticsPlacementType.shop_crate);

        void OnPaid(PurchaseResult payment)
        {
            // A failed payment still reaches the callback, with an empty list of rewards.
            var result = new RewardPurchaseResult(payment, payment.HasSucceeded ? grant() : []);
            onPurchaseResult?.Invoke(result);
        }
    }

    /// <summary>
    /// The flag is asked first: a chest may have an interval configured and its guarantee switched
    /// off.
    /// </summary>
    IGearRarityDefinition GetRandomRarity() => config.IsGuaranteedRarityIntervalAvailable() && GetOpensCountUntillGuaranteedRarity() == 1
        ? config.GetGuaranteedRarity()
        : config.GetRandomRarity(random);

    public sealed class Factory : Factory<GearChestType, IGearChestItemConfig, GearChestServiceItem>;
}
