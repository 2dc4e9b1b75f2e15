/*
 * Shows the rare or the epic chest, as its chest type says, and lets the player open it with keys
 * or a rewarded video. While enabled it refreshes on every second tick and on key changes, reading
 * its state anew from the chest service. Both ways to pay end in OnPurchaseResult, which refreshes
 * the item and passes the rewards to the picture to be shown. It also reports to the notification
 * system whether the chest can be opened.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.Notifications;
using Brimvale.Common.PanelService;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Brimvale.Features.GearChests;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>The rare or the epic chest: what it holds, when it is free, and its keys.</summary>
public sealed class UIGearChestItem : Component, INotificationProvider
{
    GearChestType _chestType;
    UIGearChestPicture _picture;
    Text _descriptionText, _guaranteeText;
    UIButton _keysButton, _rewardedVideoButton;
    SceneObject _keysNotification, _videoIcon, _waiting;
    UITimerDisplay _rewardedVideoTimerDisplay;
    Template _infoBubble;

    IGearChestsService _chests;
    IChestKeysService _keys;
    ILocalizationService _texts;
    IPanelService _panels;
    IDateTimeService _dateTime;
    IAdsService _ads;
    IBubblePopupsService _bubbles;
    /// <summary>
    /// Keeps the ad service from being told of the button at every tick: once while the item stays
    /// enabled, and again after it has been disabled.
    /// </summary>
    bool _wasOnRewardedVideoButtonShownSent;

    public event Action? OnNotificationActiveChanged;

    /// <summary>
    /// Looked up by type at each use; a type other than Rare leads to the epic chest.
    /// </summary>
    IGearChestServiceItem Chest => _chestType == GearChestType.Rare ? _chests.GetRareChestServiceItem() : _chests.GetEpicChestServiceItem();

    void Construct(IGearChestsService chests, IChestKeysService keys, ILocalizationService texts, IPanelService panels,
        IDateTimeService dateTime, IAdsService ads, IBubblePopupsService bubbles) =>
        (_chests, _keys, _texts, _panels, _dateTime, _ads, _bubbles) = (chests, keys, texts, panels, dateTime, ads, bubbles);

    public bool IsNotificationActive() => Chest.CanBeOpened();

    protected override void OnEnabled()
    {
        // The tick swaps the timer for the button when the wait ends, as no other event here tells
        // of it.
        _dateTime.OnSecondTick += Refresh;
        _keys.OnRareKeysAmountChanged += Refresh;
        _keys.OnEpicKeysAmountChanged += Refresh;
        // Catches up at once with what changed while the item was disabled, without waiting for a
        // tick.
        Refresh();
    }

    protected override void OnDisabled()
    {
        _dateTime.OnSecondTick -= Refresh;
        _keys.OnRareKeysAmountChanged -= Refresh;
        _keys.OnEpicKeysAmountChanged -= Refresh;
        _wasOnRewardedVideoButtonShownSent = false;
    }

    void BUTTON_OnOpenChests() => Chest.TryPurchaseWithKeys(OnPurchaseResult, EAnalyticsPlacementType.shop_crate);

    void BUTTON_OnOpenChestsWithRewardedVideo() => Chest.TryPurchaseWithRewardedVideo(OnPurchaseResult, EAnalyticsPlacementType.shop_crate);

    void BUTTON_OnInfoClick() => _panels.Open<IUIGearChestDropRatesPanel>(UIGearChestDropRatesPanelData.Of(Chest.GetGearChestItemConfig()));

    /// <summary>
    /// The template must hold a UIGearChestInfoBubble, or the cast fails.
    /// </summary>
    void BUTTON_OnChestClick() => _bubbles.ShowCustomBubble(_infoBubble,
        bubble => ((UIGearChestInfoBubble)bubble).Initialize(Chest.GetGearChestItemConfig()), _picture.Transform.Position, Object);

    void OnPurchaseResult(RewardPurchaseResult result)
    {
        // The answer may come after this object is gone, and then there is nothing left to refresh
        // or animate.
        if (!result.HasSucceeded || Object.IsDestroyed) return;
        Refresh();
        _picture.Open(result.Rewards);
    }

    void Refresh()
    {
        UpdateDescription();
        UpdateKeysButton();
        UpdateRewardedVideoButton();
        // Raised at each refresh, changed or not, so listeners have to ask IsNotificationActive
        // for the state.
        OnNotificationActiveChanged?.Invoke();
    }

    void UpdateDescription()
    {
        var config = Chest.GetGearChestItemConfig();
        _descriptionText.Value = _texts.GetTranslation("gear.chest.holds", [.. config.GetSupportedRarities().Select(_texts.Paint)]);
        // A chest without a guarantee interval gets an empty text, which also clears an older one.
        _guaranteeText.Value = config.IsGuaranteedRarityIntervalAvailable()
            ? _texts.Guarantee(_texts.Paint(config.GetGuaranteedRarity()), Chest.GetOpensCountUntillGuaranteedRarity())
            : "";
    }

    void UpdateKeysButton()
    {
        var held = Chest.GetKeysAmount();
        // The button offers to open as many chests as there are keys, but never fewer than one.
        // With 7 keys it reads 7/7; with none it reads 0/1 and cannot be pressed.
        var opened = NumberFormatter.FormatCompared(Math.Max(held, 1));
        _keysButton.Label.SetKey("gear.chest.open", opened);
        var key = _chestType == GearChestType.Rare ? "gear-key-rare" : "gear-key-epic";
        _keysButton.Detail = $"<icon={key}> {NumberFormatter.FormatCompared(held)}/{opened}";
        _keysButton.Interactable = held > 0;
        _keysNotification.SetActive(held > 0);
    }

    void UpdateRewardedVideoButton()
    {
        var isFree = Chest.CanOpenRewardedVideoChest();
        _rewardedVideoButton.Object.SetActive(isFree);
        // Super premium players see the button without the video icon.
        _videoIcon.SetActive(!_ads.IsSuperPremium());
        _waiting.SetActive(!isFree);
        // Set only while the chest is waiting; a free one has no time to count down to.
        if (!isFree) _rewardedVideoTimerDisplay.SetEndTime(Chest.GetRewardedVideoResetTime());
        // Passes only the first time that the button is seen free since the item was enabled.
        if (!isFree || _wasOnRewardedVideoButtonShownSent) return;
        _wasOnRewardedVideoButtonShownSent = true;
        _ads.OnRewardedVideoButtonShown(GearChestServiceItem.GetVideoTag(_chestType));
    }
}
