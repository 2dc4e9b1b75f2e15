/*
 * Adds up the diamond value of the missing rewards into one Cost when the panel opens. The buy
 * button tries to pay that cost, and OnPurchaseResult either claims the rewards and swaps this
 * panel for the reward panel, or opens the diamonds exchange on top. While the panel is up, each
 * change in the diamond balance redraws the shortfall.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Exchange;

/// <summary>Sells exactly what the player is short of, for what it is worth in diamonds.</summary>
public sealed class CurrencyExchangePanel : UIPanel<CurrencyExchangePanelData>, ICurrencyExchangePanel
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.currency_conversion;

    UIButton _buyButton;
    Text _missingText;
    SceneObject CurrencyItemParent;
    Template _rewardDisplayPrefab;

    IInstantiator _instantiator;
    IDiamondsService _diamonds;
    ILog _log;
    Cost? _diamondCost;

    /// <summary>
    /// Usable only once OnShowStart has made the cost. A cost of 120 with 80 available gives 40;
    /// zero or less means nothing is lacking.
    /// </summary>
    BigInteger MissingDiamonds => _diamondCost!.GetRequiredAmount() - _diamondCost.GetAvailableAmount();

    void Construct(IInstantiator instantiator, IDiamondsService diamonds, ILog log) =>
        (_instantiator, _diamonds, _log) = (instantiator, diamonds, log);

    public override void OnShowStart()
    {
        // Leaves before the cost is made and the balance is listened to, so nothing below ever
        // sees an empty list.
        if (_panelData?.DeficitCurrencyRewards is not { Count: > 0 } missing)
        {
            _log.Error("CurrencyExchangePanelData is null or empty");
            return;
        }

        _diamondCost = _diamonds.CreateCost(missing.Sum(reward => reward.GetDiamondsValue()));
        _buyButton.Value = _diamondCost.GetCostText();
        _diamonds.OnAmountChanged += ShowWhatIsMissing;
        ShowWhatIsMissing(default);
        foreach (var reward in missing)
        {
            _instantiator.Instantiate<UIRewardDisplay>(_rewardDisplayPrefab, CurrencyItemParent).Display(reward.GetPreview());
        }
    }

    protected override void OnHideStart() => _diamonds.OnAmountChanged -= ShowWhatIsMissing;

    protected override void OnDestroyed()
    {
        // Covers a panel destroyed without being hidden. After a normal hide it runs a second
        // time, and removing a handler that is already gone does nothing.
        OnHideStart();
        base.OnDestroyed();
    }

    protected override void OnHideEnd() => _panelData?.OnClose?.Invoke();

    void ShowWhatIsMissing(long change)
    {
        _missingText.Object.SetActive(MissingDiamonds > 0);
        _missingText.SetKey("exchange.diamonds", MissingDiamonds);
    }

    void BUTTON_Buy()
    {
        if (IsOpened()) _diamondCost?.TryPurchase(OnPurchaseResult, Placement);
    }

    void OnPurchaseResult(PurchaseResult result)
    {
        if (!result.HasSucceeded)
        {
            // This panel stays open underneath, so the player can press buy again once the
            // diamonds have come.
            _panelService.Open<IDiamondsExchangePanel>(new DiamondsExchangePanelData((long)MissingDiamonds));
            return;
        }

        // The payment has just lowered what is there.
        _missingText.Object.SetActive(false);
        // SelectMany is lazy: nothing is claimed until the spread in the next statement walks the
        // query. Walk it only once, as each pass would claim the rewards again.
        var bought = _panelData.DeficitCurrencyRewards.SelectMany(reward => reward.Claim(Placement, EAnalyticsRewardSourceType.gameplay));
        var data = new UIRewardPanelData([.. bought]);
        Close();
        _panelService.Open<IRewardPanel>(data);
    }
}
