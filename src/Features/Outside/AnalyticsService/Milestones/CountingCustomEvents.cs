/*
 * Counts ads, purchases, diamond and token movements and season pass XP towards milestones. Each
 * kind subscribes to its service through Watch and turns an event into an amount for Count, which
 * adds it to a total in the stored settings and then lets the base class decide whether to send.
 * Since the total is stored, counting goes on after a restart; once the milestone closes, the
 * handler is removed and the total stands still. Two of the kinds listen on one platform only.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Injection;
using Zarnok;

namespace Brimvale.Features.Analytics;

/// <summary>A milestone that is reached by a running total, which the device keeps.</summary>
public abstract class CountingCustomEvent(string eventName, string counterSuffix, int target, MilestoneServices services)
    : ZarnokCustomEvent(eventName, services)
{
    /// <summary>
    /// The event name is part of the key, so milestones with different names have separate totals;
    /// changing the name or the suffix starts again from 0.
    /// </summary>
    readonly string _key = eventName + counterSuffix;
    readonly Engine.Storage.IStoredSettings _settings = services.Settings;

    protected override bool AreThresholdConditionsToSendEventMet() => _settings.GetInt(_key) >= target;

    /// <summary>Adds what is above 0, and looks at the milestone either way.</summary>
    protected void Count(long amount)
    {
        // Adding as double keeps a huge amount from overflowing, and the result stops at
        // int.MaxValue: 2147483600 + 100 is stored as 2147483647.
        if (amount > 0) _settings.SetInt(_key, int.CreateSaturating((double)_settings.GetInt(_key) + amount));
        TrySendEventIfConditionsMet();
    }
}

public sealed class AdsCountCustomEvent : CountingCustomEvent
{
    public AdsCountCustomEvent(string eventName, int count, MilestoneServices services, IAdsService ads)
        : base(eventName, "_total_ads_count", count, services) => Watch(() => ads.OnAdWatched += OnAd, () => ads.OnAdWatched -= OnAd);

    /// <summary>
    /// An ad counts whether it was rewarded or not.
    /// </summary>
    void OnAd(bool isRewarded) => Count(1);

    public sealed class Factory : Factory<string, int, AdsCountCustomEvent>;
}

public sealed class IAPCountCustomEvent : CountingCustomEvent
{
    public IAPCountCustomEvent(string eventName, int count, MilestoneServices services, IIAPService store)
        : base(eventName, "_total_iap_count", count, services) =>
        Watch(() => store.OnPurchaseCompleted += OnPurchase, () => store.OnPurchaseCompleted -= OnPurchase);

    void OnPurchase(PurchaseResult result) => Count(result.HasSucceeded ? 1 : 0);

    public sealed class Factory : Factory<string, int, IAPCountCustomEvent>;
}

public sealed class DiamondsReceivedCustomEvent : CountingCustomEvent
{
    /// <summary>
    /// Count is the handler itself, so a gain of 50 adds 50, while a change of -30 adds nothing and
    /// takes nothing off.
    /// </summary>
    public DiamondsReceivedCustomEvent(string eventName, int count, MilestoneServices services, IDiamondsService diamonds)
        : base(eventName, "_total_received_diamonds", count, services) =>
        Watch(() => diamonds.OnAmountChanged += Count, () => diamonds.OnAmountChanged -= Count);

    public sealed class Factory : Factory<string, int, DiamondsReceivedCustomEvent>;
}

public sealed class DiamondsOutTransactionsCustomEvent : CountingCustomEvent
{
    public DiamondsOutTransactionsCustomEvent(string eventName, int count, MilestoneServices services, IDiamondsService diamonds)
        : base(eventName, "_total_out_transactions", count, services)
    {
        // On other platforms than iOS Watch is not called, so the milestone neither listens nor
        // gets checked.
        if (PlatformUtils.IsIOS) Watch(() => diamonds.OnAmountChanged += OnChange, () => diamonds.OnAmountChanged -= OnChange);
    }

    void OnChange(long change) => Count(change < 0 ? 1 : 0);

    public sealed class Factory : Factory<string, int, DiamondsOutTransactionsCustomEvent>;
}

public sealed class HeroTokensInTransactionsCustomEvent : CountingCustomEvent
{
    public HeroTokensInTransactionsCustomEvent(string eventName, int count, MilestoneServices services, IHeroTokensService tokens)
        : base(eventName, "_total_in_transactions", count, services) =>
        Watch(() => tokens.OnAmountChanged += OnChange, () => tokens.OnAmountChanged -= OnChange);

    /// <summary>
    /// Counts the gains, not the tokens: a change of +40 adds 1.
    /// </summary>
    void OnChange(int change) => Count(change > 0 ? 1 : 0);

    public sealed class Factory : Factory<string, int, HeroTokensInTransactionsCustomEvent>;
}

public sealed class SeasonPassXpReceivedCustomEvent : CountingCustomEvent
{
    readonly ISeasonPassService _pass;
    int _previousXp;

    public SeasonPassXpReceivedCustomEvent(string eventName, int count, MilestoneServices services, ISeasonPassService pass)
        : base(eventName, "_total_xp_received", count, services)
    {
        (_pass, _previousXp) = (pass, pass.GetCurrentTotalXP());
        // The starting XP is read before this, so XP the player already had is not counted.
        if (PlatformUtils.IsAndroid) Watch(() => pass.OnXPChanged += OnChange, () => pass.OnXPChanged -= OnChange);
    }

    void OnChange()
    {
        // From 100 to 130 the gain is 30. A drop from 130 to 0 gives -130, which Count does not
        // add, and the next gain is measured from 0.
        var gain = _pass.GetCurrentTotalXP() - _previousXp;
        _previousXp += gain;
        Count(gain);
    }

    public sealed class Factory : Factory<string, int, SeasonPassXpReceivedCustomEvent>;
}
