/*
 * Lets the home button's points rise star by star as a battle's stars land, although the service's
 * total already holds them. GetTarget counts a star into the air, and OnRewardIconCollected counts
 * it out and shows the total less those still flying. UpdateEverything ends this and shows the
 * full total. The lock state is remembered between calls, since redraws happen without a word from
 * the parent.
 */
using System.Numerics;
using Brimvale.Common.Localization;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>The pass's button at home, on which a battle's purple stars land.</summary>
public sealed class UISeasonPassRevampMenuButton : UISeasonPassMenuButton, ISeasonPassMenuButton
{
    StringWithTranslation _unlockReasonTemplate, _oneFightMissing;
    Transform _purpleStarTarget;
    SceneObject _frenzyRoot;
    SceneObject _bgDefault;
    SceneObject _bgPremium;

    ITutorialService _tutorial;
    IRewardFlyService _flights;
    IDateTimeService _clock;
    IPurpleStarsDailyPacksService _packs;
    ISwaper[]? _swapers;
    /// <summary>
    /// Null until a parent has given a state; until then the tutorial's decides.
    /// </summary>
    bool? _parentUnlockState;
    bool _forceUnlock;

    /// <summary>Stars in the air, each of which is one point that is not shown yet.</summary>
    int _triggerPlaned;

    void Construct(ITutorialService tutorial, IRewardFlyService flights, IDateTimeService clock, IPurpleStarsDailyPacksService packs) =>
        (_tutorial, _flights, _clock, _packs) = (tutorial, flights, clock, packs);

    public string GetLockMessage() => _localization.GetTranslation(_packs.IsTrainingPack() ? _unlockReasonTemplate : _oneFightMissing);

    /// <summary>
    /// A null parent state redraws with what is known. A given one replaces it and drops an earlier
    /// force. So (null, true) unlocks, a later (null, false) keeps it unlocked, and (false, false)
    /// locks it.
    /// </summary>
    public void UpdateLockState(bool? parentUnlockState, bool forceUnlock)
    {
        if (parentUnlockState != null) (_parentUnlockState, _forceUnlock) = (parentUnlockState, false);
        _forceUnlock |= forceUnlock;
        var isUnlocked = _forceUnlock || (_parentUnlockState ?? _tutorial.GetIsSeasonPassCompleted());
        // Searched for once, inactive children included, and kept for later calls.
        foreach (var swaper in _swapers ??= [.. Object.GetComponentsInChildren<ISwaper>(includeInactive: true)]) swaper.Swap(isUnlocked);
        _frenzyRoot.SetActive(isUnlocked && _pass.IsSeasonPassFrenzy());
        UpdateNotification();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _pass.ResolveTarget += GetTarget;
        _pass.OnPurpleStarCollected += OnRewardIconCollected;
        _flights.RequestCloseRewardFly += UpdateEverything;
        _clock.OnServerDateChanged += UpdateEverything;
        var waiting = _flights.GetPendingRewards().Where(flight => flight.Destination == RewardFlyDestination.SeasonPass);
        // Must follow the base call, which has just shown the full total. With 120 points and 20
        // of them waiting to fly, the button starts at 100.
        DisplayAtOnce(_pass.GetCurrentTotalXP() - waiting.Sum(flight => flight.OverrideAmount));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _pass.ResolveTarget -= GetTarget;
        _pass.OnPurpleStarCollected -= OnRewardIconCollected;
        _flights.RequestCloseRewardFly -= UpdateEverything;
        _clock.OnServerDateChanged -= UpdateEverything;
    }

    protected override void UpdateEverything()
    {
        base.UpdateEverything();
        // The full total is on show now, so stars still in the air have nothing left to add.
        _triggerPlaned = 0;
        _bgDefault.SetActive(!_pass.TierIsUnlocked(SeasonPassTier.PremiumTier1));
        _bgPremium.SetActive(!_bgDefault.ActiveSelf);
        UpdateLockState(null, forceUnlock: false);
    }

    protected override void UpdateNotification() =>
        notification.SetActive(_pass.GetUnclaimedRewardAvailable() && _tutorial.GetIsSeasonPassCompleted());

    protected override void OnRewardClaimed(SeasonPassTier tier, int level)
    {
        if (_pass.IsSeasonPassFrenzy()) _frenzyRoot.JPunch(new Vector2(0.1f), 0.3f);
        base.OnRewardClaimed(tier, level);
    }

    /// <summary>
    /// Each call counts one more star, so it must be asked once per star and not merely to look up
    /// the place.
    /// </summary>
    Transform GetTarget()
    {
        _triggerPlaned++;
        return _purpleStarTarget;
    }

    void OnRewardIconCollected()
    {
        // The count was reset while this star flew, and its point is already shown.
        if (_triggerPlaned < 1) return;
        // The star is taken off before the subtraction: with a total of 50 and 3 in the air, the
        // first landing shows 48.
        DisplayAtOnce(_pass.GetCurrentTotalXP() - --_triggerPlaned);
        ticketImage.Transform.JPunch();
    }
}
