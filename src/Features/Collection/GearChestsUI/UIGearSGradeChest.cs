/*
 * Shows the S-grade chest and sells its openings for S keys. Refresh redraws the pool, the
 * progress bar, the guarantees and the buttons from the chest service, and runs on enabling, after
 * a paid opening, on a new pool and on a change of language. A press goes through Open, which
 * charges the cost, has the service grant the rewards, and gives them to the picture to show.
 * Picking a pool reward is left to a panel of its own.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GearChests;

/// <summary>The S-grade chest: the day's pool with its bar, the two certain pieces, and the buttons for one chest and for ten.</summary>
public sealed class UIGearSGradeChest : Component
{
    /// <summary>
    /// The pool's cells, kept between refreshes for AdjustUIItems to work on.
    /// </summary>
    readonly List<UIGearSGradePoolChoiceItem> _poolUIItems = [];

    UIGearChestPicture _picture;
    Text _poolTitleText, _guaranteedEpicText, _guaranteedSGradeText;
    SceneObject _poolItemsContainer, _poolClaimGlow;
    Template _poolItemPrefab;
    UITimerDisplay _poolTimer;

    /// <summary>The timer and its words.</summary>
    SceneObject _poolRenewal;

    UIProgressBar _poolBar;
    UIBadge _poolNotification;
    UIButton _open1Button, _open10Button;
    SceneObject _open1Notification, _open10Notification;

    IGearSGradeChestServiceItem _chest;
    IGearService _gear;
    IChestKeysService _keys;
    ILocalizationService _texts;
    IPanelService _panels;
    IInstantiator _instantiator;
    SGradeGearVisualsConfig _sGradeLook;

    void Construct(IGearChestsService chests, IGearService gear, IChestKeysService keys, ILocalizationService texts, IPanelService panels,
        IInstantiator instantiator, SGradeGearVisualsConfig sGradeLook) =>
        (_chest, _gear, _keys, _texts, _panels, _instantiator, _sGradeLook) =
        (chests.GetSGradeChestServiceItem(), gear, keys, texts, panels, instantiator, sGradeLook);

    // Only the server's clock ends the pool's day. Until the server has answered, an older pool stays.
    protected override void OnCreated() => _poolTimer.OnExpired += () => _poolRenewal.SetActive(false);

    protected override void OnEnabled()
    {
        _chest.OnPoolRefresh += Refresh;
        // Keys affect nothing but the two buttons, so the rest is not redrawn.
        _keys.OnSKeysAmountChanged += UpdateOpenButtons;
        // The guarantee lines are set as finished translated strings and would stay in the old
        // language without a refresh.
        _texts.OnCurrentLanguageCodeChanged += Refresh;
        // Events are missed while this is disabled, so the state is read afresh.
        Refresh();
    }

    protected override void OnDisabled()
    {
        _chest.OnPoolRefresh -= Refresh;
        _keys.OnSKeysAmountChanged -= UpdateOpenButtons;
        _texts.OnCurrentLanguageCodeChanged -= Refresh;
    }

    /// <summary>
    /// Holding 3 keys for a cost of 10 shows 3/10, with the button disabled and its dot hidden.
    /// </summary>
    static void UpdateOpenButton(UIButton button, SceneObject notification, Cost cost)
    {
        button.Label.SetKey("gear.chest.open", cost.GetRequiredAmount());
        button.Detail = $"<icon=gear-key-s> {NumberFormatter.FormatCompared(cost.GetAvailableAmount())}/{cost.GetRequiredAmount()}";
        button.Interactable = cost.IsAffordable();
        notification.SetActive(cost.IsAffordable());
    }

    void BUTTON_Open1() => Open(1, _chest.GetOpen1SKeyCost());

    void BUTTON_Open10() => Open(10, _chest.GetOpen10SKeyCost());

    void BUTTON_ClaimPoolReward()
    {
        if (_chest.CurrentAvailablePoolRewards > 0) _panels.Open<IUIGearSGradePoolChoicePanel>();
        else BUTTON_PoolInfo();
    }

    /// <summary>
    /// The S-grade config has weights rather than shares, and this overload of Of divides them by
    /// their sum.
    /// </summary>
    void BUTTON_ShowDropRates() => _panels.Open<IUIGearChestDropRatesPanel>(UIGearChestDropRatesPanelData.Of(_chest.Config));

    void BUTTON_PoolInfo() => _panels.Open<IUIGearSGradeChestInfoPanel>();

    void Open(int count, Cost cost)
    {
        // Ignored while a chest is still opening, so that no second payment starts under the
        // animation.
        if (!_picture.IsOpening) cost.TryPurchase(OnPaid, EAnalyticsPlacementType.shop_crate);

        void OnPaid(PurchaseResult payment)
        {
            // Nothing is granted unless the payment went through, since the service itself does
            // not check for keys.
            if (!payment.HasSucceeded) return;
            // The rewards are granted and saved before the animation starts, so leaving midway
            // does not lose them.
            _picture.Open(_chest.OpenAndClaimRewards(count));
            Refresh();
        }
    }

    void Refresh()
    {
        UpdatePool();
        UpdateMeter();
        UpdateCounters();
        UpdateOpenButtons();
    }

    void UpdatePool()
    {
        // This read may draw a new pool, but raises no event for it and so does not lead back into
        // Refresh.
        var pool = _chest.CurrentPoolDefinitions;
        _poolTitleText.SetKey("gear.chest.pool", _chest.OpensCountForPoolReward);
        // The expiry handler hides the renewal block, so it must be shown again for a pool with a
        // new end.
        _poolRenewal.SetActive(true);
        _poolTimer.SetEndTime(_chest.PoolRefreshTime, isServerTime: true);
        // The cells are shared with picking, but here a click describes the piece instead of
        // selecting it.
        _instantiator.AdjustUIItems(_poolUIItems, _poolItemPrefab, _poolItemsContainer, pool.Count,
            (cell, index) => cell.ShowItem(pool[index], _gear.GetRarityForSGradeItem(pool[index]), clicked => clicked.Describe()));
    }

    void UpdateMeter()
    {
        _poolBar.SetProgress(_chest.CurrentPoolProgress, _chest.OpensCountForPoolReward);
        _poolBar.Value = $"{_chest.CurrentPoolProgress}/{_chest.OpensCountForPoolReward}";
        // Glow and badge follow the unspent picks, not the bar: the bar starts over when a pick is
        // earned, while the pick stays until claimed.
        _poolClaimGlow.SetActive(_chest.CurrentAvailablePoolRewards > 0);
        _poolNotification.ShowCount(_chest.CurrentAvailablePoolRewards);
    }

    void UpdateCounters()
    {
        // Each name is translated and painted first, then set into the guarantee phrase with the
        // number of chests left, which is 1 when the next one is certain.
        var (epic, sGrade) = (_texts.Paint(_chest.Config.EpicRarityDefinition), _texts.Paint(_sGradeLook.SGradeName, _sGradeLook.Color));
        _guaranteedEpicText.Value = _texts.Guarantee(epic, _chest.GetRemainingOpensCountForGuaranteedEpicGear());
        _guaranteedSGradeText.Value = _texts.Guarantee(sGrade, _chest.GetRemainingOpensCountForGuaranteedSGradeGear());
    }

    void UpdateOpenButtons()
    {
        UpdateOpenButton(_open1Button, _open1Notification, _chest.GetOpen1SKeyCost());
        UpdateOpenButton(_open10Button, _open10Notification, _chest.GetOpen10SKeyCost());
    }
}
