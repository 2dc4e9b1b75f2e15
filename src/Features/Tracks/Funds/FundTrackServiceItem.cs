/*
 * Joins one fund track's config to its saved record, sells the track and pays out its levels.
 * Purchases and claims are read through _saved on each access and not kept here. A purchase,
 * whether it comes from the store through _purchase or from TryRestore, ends in CompletePurchase,
 * while claims go through ClaimReward. Both change the record, save the repository and only then
 * raise their event.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Funds;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Funds;

sealed class FundTrackServiceItem : IFundTrackServiceItem
{
    readonly FundTrackConfig _config;
    readonly Func<FundTrackData> _saved;
    readonly FundServices _services;
    readonly PurchaseResultDelegate _purchase;
    readonly IAPCost? _cost;

    public FundTrackServiceItem(FundTrackConfig config, Func<FundTrackData> saved, FundServices services)
    {
        (_config, _saved, _services) = (config, saved, services);
        _purchase = new(CompletePurchase, TrackId);
        // A free track, or one without a product, keeps a null cost, and TryPurchase then throws.
        if (!IsFree && config.IAPProductDefinition is { } product) _cost = services.Store.CreateCost(product, _purchase);
    }

    public event Action<IFundTrackServiceItem>? OnPurchased;
    public event Action<IFundTrackServiceItem, int>? OnClaimed;

    public string TrackId => _config.FundTrackDefinition.FundTrackId;
    public EFundTrackType FundTrackType => _config.FundTrackDefinition.TrackType;
    public StringWithTranslation DisplayName => _config.FundTrackDefinition.DisplayName;
    public bool IsFree => FundTrackType == EFundTrackType.Free;
    public bool IsPurchased => IsFree || _saved().IsPurchased;
    public ICostInfo? CostInfo => _cost;
    public float PurchaseValue => _config.PurchaseValue;
    public IReadOnlyList<bool> ClaimedLevels => _saved().RewardClaimedPerLevel;

    public bool IsRewardClaimed(int levelIndex) => _saved().IsRewardClaimed(levelIndex);
    public IRewardInfo? GetRewardInfo(int levelIndex) => _config.GetRewardForLevel(levelIndex, _services.Container)?.GetPreview();
    public bool HasClaimableRewardForLevel(int levelIndex) => IsPurchased && !IsRewardClaimed(levelIndex);
    /// <summary>
    /// Levels count from 1, so an argument of 3 tests levels 1, 2 and 3. Max keeps a negative one
    /// from making Range throw.
    /// </summary>
    public bool HasClaimableRewardUntilLevel(int untilLevelIndex) =>
        Enumerable.Range(1, Math.Max(0, untilLevelIndex)).Any(HasClaimableRewardForLevel);
    public OfferAnalyticsData? GetOfferAnalyticsDataForTrack() => _cost?.CreateOfferData(EAnalyticsPlacementType.fund);

    public IReadOnlyList<IReward>? ClaimReward(int levelIndex)
    {
        if (levelIndex < 1 || !HasClaimableRewardForLevel(levelIndex)) return null;
        // Fetched before the claim is marked: a level beyond the reward list throws here and
        // leaves the record as it was.
        var reward = _config.GetRewardForLevel(levelIndex, _services.Container);
        _saved().MarkRewardClaimed(levelIndex);
        _services.Repository.Save();
        OnClaimed?.Invoke(this, levelIndex);
        // A level without a reward is still marked and gives an empty list, while null means that
        // nothing could be claimed.
        return reward == null ? [] : [reward];
    }

    public void ResetClaimUntilLevel(int levelIndex)
    {
        // The list keeps its length: with five entries and level 3, entries 0 to 2 become claimed,
        // 3 and 4 unclaimed.
        _saved().RewardClaimedPerLevel = [.. ClaimedLevels.Select((_, level) => level < levelIndex)];
        _services.Repository.Save();
        OnClaimed?.Invoke(this, levelIndex);
    }

    public void TryPurchase(Action<PurchaseResult>? callback, OfferAnalyticsData? shown = null)
    {
        if (IsPurchased) throw new InvalidOperationException("Can't purchase free fund track with id: " + TrackId);
        if (_cost == null)
        {
            throw new InvalidOperationException(
                $"IAPCost is null for FundStageTrack with id: {TrackId}. Check IAPProductDefinition in FundStageTrack's definition");
        }

        _purchase.SetCallback(callback);
        _cost.StartPurchase(shown ?? GetOfferAnalyticsDataForTrack());
    }

    public bool TryRestore(string productId)
    {
        if (_config.IAPProductDefinition?.GetProductIdBody() != productId) return false;
        CompletePurchase();
        return true;
    }

    void CompletePurchase()
    {
        // Restoring a track already bought stops here, so OnPurchased isn't raised again, though
        // TryRestore still returns true.
        if (IsPurchased) return;
        _saved().IsPurchased = true;
        _services.Repository.Save();
        OnPurchased?.Invoke(this);
    }
}
