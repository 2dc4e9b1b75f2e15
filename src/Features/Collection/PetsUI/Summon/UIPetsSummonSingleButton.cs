/*
 * Sells one summon type for eggs; UpdateSummonTypes sets the type and may change it at any time. A
 * press asks for the cost afresh and either goes to the base's Summon or opens the exchange panel
 * with the shortfall. Price, badge and dimming are redrawn on enabling, on a new type and on a
 * change of the eggs.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>Hatches for eggs; with too few it offers the missing ones for diamonds.</summary>
public sealed class UIPetsSummonSingleButton : AUIPetsSummonButton
{
    EPetsSummonType _eggSummonType;
    Text _priceText;
    IPanelService _panels;
    IPetEggsService _eggs;
    IRewardsService _rewards;

    /// <summary>Raised at the start of every press.</summary>
    public event Action? OnClick;

    void Construct(IPanelService panels, IPetEggsService eggs, IRewardsService rewards) =>
        (_panels, _eggs, _rewards) = (panels, eggs, rewards);

    public void UpdateSummonTypes(EPetsSummonType eggSummonType)
    {
        _eggSummonType = eggSummonType;
        UpdateVisuals();
    }

    protected override void OnEnabled()
    {
        _eggs.OnAmountChanged += UpdateVisuals;
        // A change of the eggs while disabled isn't heard, so the look is brought up to date here.
        UpdateVisuals();
    }

    protected override void OnDisabled() => _eggs.OnAmountChanged -= UpdateVisuals;

    protected override void OnButtonClicked()
    {
        // Comes before the cost is checked, so listeners hear of presses that lead to the exchange
        // panel as well.
        OnClick?.Invoke();
        var cost = _summons.GetSummonCost(_eggSummonType);
        if (cost?.IsAffordable() == true)
        {
            Summon(_eggSummonType);
            return;
        }

        List<IReward> missing = [];
        missing.AddShortfall(cost, _rewards.CreatePetEggsReward);
        _panels.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData(missing));
    }

    void UpdateVisuals()
    {
        var cost = _summons.GetSummonCost(_eggSummonType);
        _notification.SetActive(cost?.IsAffordable() == true);
        // Comparing with false leaves a type without a cost undimmed, since null equals neither
        // true nor false; its badge stays off for the same reason.
        GetComponent<UIButton>()!.Dimmed = cost?.IsAffordable() == false;
        // Without a cost the price and the amount keep their former texts.
        if (cost == null) return;
        _priceText.Value = NumberFormatter.Format(cost.GetRequiredAmount());
        _priceText.Color = cost.IsAffordable() ? Color.White : _unaffordableCostColor;
        ShowAmount(_eggSummonType);
    }
}
